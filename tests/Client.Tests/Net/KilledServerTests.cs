/*
 * Kills the server process again and again while twenty players earn gold, and then compares each
 * player's answered calls with the gold in the account. LogInAsync makes the players, EarnAsync
 * keeps each one calling until the token is cancelled, and KillUnderLoad kills and restarts
 * meanwhile. The sums agree only if no answered call is lost and none counts twice.
 */
using System.Text.Json;
using Gloamfield.Client.Net;

namespace Gloamfield.Client.Tests.Net;

public class KilledServerTests
{
    private const string Gold = "204001";

    [Fact]
    public Task Every_answered_call_counts_once() => KillUnderLoad(kills: 3);

    [Fact]
    [Trait("Category", "Slow")]
    public Task Every_answered_call_counts_once_over_100_kills() => KillUnderLoad(kills: 100);

    private static async Task KillUnderLoad(int kills)
    {
        using var server = new ServerProcess();
        server.Start();
        var players = await Task.WhenAll(Enumerable.Range(0, 20).Select(i => Player.LogInAsync(server, i)));
        using var over = new CancellationTokenSource();
        var earning = Task.WhenAll(players.Select(player => player.EarnAsync(over.Token)));

        // A fixed seed repeats the same pauses on every run.
        var random = new Random(1);
        for (var i = 0; i < kills; i++)
        {
            var answered = players.Sum(player => player.Answered);
            // Waits for at least one new answer, so that each kill strikes a server at work. It
            // also stops when the earning has ended early, as after an unexpected error, which the
            // await below then throws.
            while (players.Sum(player => player.Answered) == answered && !earning.IsCompleted)
                await Task.Delay(5); // at work again
            await Task.Delay(random.Next(200));
            server.Kill();
            server.Start();
        }

        over.Cancel();
        // The calls still under way have to finish before counting, or gold and answers could
        // differ by one.
        await earning;
        foreach (var player in players)
        {
            Assert.True(player.Answered > 0);
            Assert.Equal(player.Answered, await player.CountGoldAsync());
            player.Client.Dispose();
        }
    }

    private sealed record Player(GameClient Client, GameSession Session)
    {
        public long Answered { get; private set; }

        public static async Task<Player> LogInAsync(ServerProcess server, int number)
        {
            var client = server.NewClient();
            return new Player(client, await client.LogInByDeviceAsync($"device id of player {number}", create: true));
        }

        /// <summary>Earns one gold a call. What he is told has failed, he does not count.</summary>
        public async Task EarnAsync(CancellationToken over)
        {
            // The token is looked at between calls only, so a call once sent is still counted when
            // it is answered.
            while (!over.IsCancellationRequested)
            {
                try
                {
                    await Client.CallAsync(Session, "rpc_add_money", $$"""{"{{Gold}}":1}""");
                    Answered++;
                }
                catch (GameClientException e) when (e.InnerException?.Message == GameClientException.Unreachable)
                {
                    // Waits without the token, as a cancelled delay would throw and fail the test.
                    await Task.Delay(20, CancellationToken.None);
                }
            }
        }

        public async Task<long> CountGoldAsync()
        {
            var wallet = JsonDocument.Parse((await Client.ReadAccountAsync(Session)).Wallet).RootElement;
            return wallet.GetProperty(Gold).GetInt64();
        }
    }
}
