/*
 * Plays through a BadLine that loses the answers to the push address, so that ordinary calls work
 * while the web socket cannot open. The tests check that the game counts as connected and retries
 * ever more rarely, that a stopped server is noticed all the same, and that a battle and a
 * purchase go through.
 */
using Gloamfield.Client.Net;
using Gloamfield.Client.Screens.Hub;
using Gloamfield.Client.Screens.Shop;
using Gloamfield.Shared.Schema.Protocol;
using static Gloamfield.Client.Net.InitController.DisconnectState;

namespace Gloamfield.Client.Tests.Net;

/// <summary>A network that passes every request on but lets no web socket through.</summary>
public sealed class BlockedSocketTests
{
    [Fact]
    public void The_game_stays_connected_and_tries_the_socket_more_and_more_rarely()
    {
        using var game = new ConnectedGame();
        using var line = new BadLine(GameConstants.ServerPort) { LosesAnswersTo = [ServerProtocol.Pushes] };
        GameConstants.SetServer("127.0.0.1", line.Port);
        var connection = game.LogIn();
        var catchUps = 0;
        ClientEntry.initController.Reconnected += () => catchUps++;

        var tries = new List<double>();
        // Failed tries are recognised by their line in the log and dated by the stage's clock, not
        // by the time the test takes.
        game.Stage.Log.Written += (_, text, _) =>
        {
            if (text.StartsWith("Error connecting socket"))
                tries.Add(game.Stage.Clock.RealTime);
        };

        game.RunUntil(() =>
        {
            // Checked on every step, so even a short lock or a passing change of state fails the
            // test.
            Assert.Equal((Normal, false), (ClientEntry.initController.NetState, game.IsLocked));
            return tries.Count == 3;
        });
        // Three tries make two pauses: the first has to last at least 10 seconds, the second at
        // least 20.
        Assert.All(tries.Zip(tries.Skip(1), [10, 20]), static pause => Assert.True(pause.Second - pause.First >= pause.Third));
        Assert.NotNull(game.Wait(ClientEntry.Global.Ask(CallNames.RpcLevelInfo)));

        // From here on the next try can succeed, and it has to raise Reconnected once although the
        // state was Normal all along.
        line.LosesAnswersTo = [];
        game.RunUntil(() => catchUps > 0);
        Assert.Equal((1, true), (catchUps, connection.Socket!.IsConnected));
    }

    [Fact]
    public void A_server_that_goes_away_meanwhile_is_missed()
    {
        using var game = new ConnectedGame();
        using var line = new BadLine(GameConstants.ServerPort) { LosesAnswersTo = [ServerProtocol.Pushes] };
        GameConstants.SetServer("127.0.0.1", line.Port);
        game.LogIn();
        // Wait until a socket has really been refused, so that the loss below has to be noticed
        // without one.
        game.RunUntil(() => line.Lost > 0);

        game.StopServer();
        game.RunUntil(() => ClientEntry.initController.NetState == Reconnect);
        game.StartServer();
        game.RunUntil(() => ClientEntry.initController.NetState == Normal);
    }

    [Fact]
    public void It_can_be_played_from_a_battle_to_the_shop()
    {
        using var game = new TestGame(passed: 1);
        using var line = new BadLine(GameConstants.ServerPort) { LosesAnswersTo = [ServerProtocol.Pushes] };
        GameConstants.UseOnly(new Uri($"http://127.0.0.1:{line.Port}"));
        // The game was already running on its own address, so it has to start again to go through
        // the line; the count of lost answers proves below that it does.
        ClientEntry.initController.Front.Restart();
        game.ReturnHome();
        game.Run(seconds: 5);
        Assert.True(line.Lost > 0);
        var level = game.Global.LevelNow;

        game.ClickStart();
        game.PlayBattle();
        game.ClosePopUps();
        game.Give(ItemIds.Diamonds, 200);
        // Counted after the battle, so that loot does not mix with the one piece from the shop.
        var pieces = game.Global.EquipList.Count;
        game.Click(UIMain.Current!.FindButton("ShopBtn")!);
        game.Click(((ShopPage)UIMain.Current!.pages[(int)UIMain.PageType.Shop]).normalBox[0].Price.button);

        Assert.Equal((level + 1, pieces + 1), (game.Global.LevelNow, game.Global.EquipList.Count));
        Assert.Equal(Normal, ClientEntry.initController.NetState);
    }
}
