using System.Collections.Concurrent;
using System.Net;
using System.Net.Sockets;
using System.Text;
using Gloamfield.Client.Net;
using Gloamfield.Shared.Schema.Protocol;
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
        using var line = LogInOverBadLine(game);

        line.LosesAnswersTo = ["/"];
        var purchase = ClientEntry.Global.Ask(C_SMsg.rpc_buy_energe, "ad");
        Assert.True(SpinWait.SpinUntil(() => line.Lost > 8, TimeSpan.FromMinutes(1))); // more than any one request is tried
        if (triesAgain)
            Assert.Null(game.Wait(ClientEntry.Global.Ask(C_SMsg.rpc_buy_energe, "ad")));
        line.LosesAnswersTo = [];

        Assert.Equal(1, game.Wait(purchase)!.TimesAd);
        Assert.True(ClientEntry.Global._Wallet.Energe > 0); // its news have come with it
        Assert.Equal(1, game.Wait(ClientEntry.Global.Ask(C_SMsg.rpc_get_energe_info))!.TimesAd);
    }

    [Fact]
    public void The_way_back_after_a_loss_does_not_drop_the_purchase_that_still_waits()
    {
        using var game = new ConnectedGame();
        using var line = LogInOverBadLine(game);
        var isRefreshGivenUp = false;
        game.Stage.Log.Written += (_, text, _) => isRefreshGivenUp |= text.StartsWith("Not connected again");

        line.LosesAnswersTo = [ServerProtocol.Call, ServerProtocol.Refresh, ServerProtocol.Pushes]; // a new login would come through
        var purchase = ClientEntry.Global.Ask(C_SMsg.rpc_buy_energe, "ad");
        line.HangUp();
        game.RunUntil(() => isRefreshGivenUp || purchase.IsCompleted);
        line.LosesAnswersTo = [];

        Assert.Equal(1, game.Wait(purchase)?.TimesAd);
    }

    [Fact]
    public void The_shortest_break_of_the_socket_has_the_game_catch_up()
    {
        using var game = new ConnectedGame();
        using var line = LogInOverBadLine(game);
        var catchUps = 0;
        ClientEntry.initController.Reconnected += () => catchUps++;

        line.HangUp();

        game.RunUntil(() => catchUps > 0);
        Assert.Equal((1, true, false), (catchUps, ClientEntry.Global._connection!.Socket!.IsConnected, game.IsLocked));
    }

    private static BadLine LogInOverBadLine(ConnectedGame game)
    {
        var line = new BadLine(GameConstants.ServerPort);
        GameConstants.SetServer("127.0.0.1", line.Port);
        var socket = game.LogIn().Socket!;
        game.RunUntil(() => socket.IsConnected);
        return line;
    }

    /// <summary>Passes every request on to the server, but may hang up where its answer would come.</summary>
    private sealed class BadLine : IDisposable
    {
        private readonly TcpListener _listener = new(IPAddress.Loopback, 0);
        private readonly ConcurrentBag<TcpClient> _clients = [];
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

        /// <summary>The beginnings of addresses.</summary>
        public string[] LosesAnswersTo { get; set; } = [];

        public int Lost => Volatile.Read(ref _lost);

        public void HangUp()
        {
            while (_clients.TryTake(out var client))
                client.Dispose();
        }

        public void Dispose() => _listener.Dispose();

        private async Task CarryAsync(TcpClient accepted, int serverPort)
        {
            using var client = accepted;
            using var server = new TcpClient("127.0.0.1", serverPort);
            _clients.Add(client);
            var address = "";
            _ = PassRequestsAsync();
            var answer = new byte[64 * 1024];
            while (await server.GetStream().ReadAsync(answer) is > 0 and var length)
            {
                if (LosesAnswersTo.Any(address.StartsWith))
                {
                    Interlocked.Increment(ref _lost);
                    return;
                }

                await client.GetStream().WriteAsync(answer.AsMemory(0, length));
            }

            async Task PassRequestsAsync()
            {
                var request = new byte[64 * 1024];
                while (await client.GetStream().ReadAsync(request) is > 0 and var length)
                {
                    if (Encoding.ASCII.GetString(request, 0, length).Split(' ') is ["GET" or "POST", var asked, ..])
                        address = asked;
                    await server.GetStream().WriteAsync(request.AsMemory(0, length));
                }
            }
        }
    }
}
