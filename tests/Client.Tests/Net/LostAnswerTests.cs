using System.Net;
using System.Net.Sockets;
using Gloamfield.Client.Framework;
using Gloamfield.Client.Net;
using Gloamfield.Shared.Schema;
using static Gloamfield.Client.State.GlobalComponent;

namespace Gloamfield.Client.Tests.Net;

public sealed class LostAnswerTests
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_purchase_whose_answer_is_lost_counts_once_and_its_result_is_seen(bool triesAgain)
    {
        using var game = new ConnectedGame();
        using var line = new BadLine(GameConstants.ServerPort);
        GameConstants.SetServer("127.0.0.1", line.Port);
        var socket = game.LogIn().Socket!;
        game.RunUntil(() => socket.IsConnected);

        line.LosesAnswers = true;
        var purchase = ClientEntry.Global.Ask<UserEnergeInfo>(C_SMsg.rpc_buy_energe, "ad");
        SpinWait.SpinUntil(() => line.Lost > 8, TimeSpan.FromMinutes(1)); // more than any one request is tried
        if (triesAgain)
            Assert.Null(game.Wait(ClientEntry.Global.Ask<UserEnergeInfo>(C_SMsg.rpc_buy_energe, "ad")));
        line.LosesAnswers = false;

        Assert.Equal(1, game.Wait(purchase)!.TimesAd);
        Assert.True(ClientEntry.Global._Wallet.Energe > 0); // its news have come with it
        Assert.Equal(1, game.Wait(ClientEntry.Global.Ask<UserEnergeInfo>(C_SMsg.rpc_get_energe_info))!.TimesAd);
    }

    /// <summary>Passes every request on to the server, but may hang up where its answer would come.</summary>
    private sealed class BadLine : IDisposable
    {
        private readonly TcpListener _listener = new(IPAddress.Loopback, 0);
        private int _lost;

        public BadLine(int serverPort)
        {
            _listener.Start();
            _ = Task.Run(async () =>
            {
                while (true)
                    _ = CarryAsync(await _listener.AcceptTcpClientAsync(), serverPort);
            });
        }

        public int Port => ((IPEndPoint)_listener.LocalEndpoint).Port;

        public bool LosesAnswers { get; set; }

        public int Lost => Volatile.Read(ref _lost);

        public void Dispose() => _listener.Dispose();

        private async Task CarryAsync(TcpClient accepted, int serverPort)
        {
            using var client = accepted;
            using var server = new TcpClient("127.0.0.1", serverPort);
            _ = client.GetStream().CopyToAsync(server.GetStream());
            var answer = new byte[64 * 1024];
            while (await server.GetStream().ReadAsync(answer) is > 0 and var length)
            {
                if (LosesAnswers)
                {
                    Interlocked.Increment(ref _lost);
                    return;
                }

                await client.GetStream().WriteAsync(answer.AsMemory(0, length));
            }
        }
    }
}
