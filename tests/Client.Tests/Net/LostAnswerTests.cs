/*
 * Checks that the game loses and doubles nothing when its connection fails. Most tests start a
 * game, put a BadLine between it and the server, name in LosesAnswersTo the requests whose answers
 * shall vanish, and empty that list again to let the line recover. The request under test is begun
 * without waiting, so the game runs on while it hangs, and its result is collected at the end. The
 * order matters: a wait for that result while its answers are still being lost would test
 * something else.
 */
using Gloamfield.Client.Net;
using Gloamfield.Client.Tests.Walks;
using Gloamfield.Shared.Schema;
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
        using var line = BadLine.LogIn(game);

        line.LosesAnswersTo = ["/"];
        var purchase = ClientEntry.Global.Ask(C_SMsg.rpc_buy_energe, "ad");
        // The first purchase is still open here, after more than eight lost answers, so the server
        // may have been asked for it many times over.
        Assert.True(SpinWait.SpinUntil(() => line.Lost > 8, TimeSpan.FromMinutes(1))); // more than any one request is tried
        // The second try is waited for before the line recovers, and so has to end with null,
        // while the first keeps waiting.
        if (triesAgain)
            Assert.Null(game.Wait(ClientEntry.Global.Ask(C_SMsg.rpc_buy_energe, "ad")));
        line.LosesAnswersTo = [];

        Assert.Equal(1, game.Wait(purchase)!.TimesAd);
        Assert.True(ClientEntry.Global._Wallet.Energe > 0); // its news have come with it
        // Asked of the server anew, so the count doesn't rest on the purchase's own answer.
        Assert.Equal(1, game.Wait(ClientEntry.Global.Ask(C_SMsg.rpc_get_energe_info))!.TimesAd);
    }

    [Fact]
    public void The_way_back_after_a_loss_does_not_drop_the_purchase_that_still_waits()
    {
        using var game = new ConnectedGame();
        using var line = BadLine.LogIn(game);
        // Set from the text of a log entry. If that wording changes, the loop below can end only
        // by the purchase being completed.
        var isRefreshGivenUp = false;
        game.Stage.Log.Written += (_, text, _) => isRefreshGivenUp |= text.StartsWith("Not connected again");

        line.LosesAnswersTo = [ServerProtocol.Call, ServerProtocol.Refresh, ServerProtocol.Pushes]; // a new login would come through
        var purchase = ClientEntry.Global.Ask(C_SMsg.rpc_buy_energe, "ad");
        // The purchase must already be under way when the socket breaks, or there would be nothing
        // waiting for the reconnection to drop.
        line.HangUp();
        game.RunUntil(() => isRefreshGivenUp || purchase.IsCompleted);
        line.LosesAnswersTo = [];

        Assert.Equal(1, game.Wait(purchase)?.TimesAd);
    }

    [Fact]
    public void The_shortest_break_of_the_socket_has_the_game_catch_up()
    {
        using var game = new ConnectedGame();
        using var line = BadLine.LogIn(game);
        var catchUps = 0;
        ClientEntry.initController.Reconnected += () => catchUps++;

        line.HangUp();

        game.RunUntil(() => catchUps > 0);
        // One break gives exactly one catch-up, and leaves the socket connected and the screen
        // unlocked.
        Assert.Equal((1, true, false), (catchUps, ClientEntry.Global._connection!.Socket!.IsConnected, game.IsLocked));
    }
    [Fact]
    public void A_day_that_turns_while_the_line_fails_is_read_once_it_is_back()
    {
        using var game = new TestGame(passed: 6);
        using var line = new BadLine(GameConstants.ServerPort);
        GameConstants.SetServer("127.0.0.1", line.Port);
        game.Global.ReConnectBind(game.Wait(ClientEntry.initController.Login(again: true)));

        line.LosesAnswersTo = [ServerProtocol.Account];
        game.NextDay();
        // Proves that the failure took effect: without a difference here, the empty list at the
        // end would show nothing.
        Assert.NotEmpty(BothSides.Differences(game.Global));
        line.LosesAnswersTo = [];
        game.Run(seconds: 3);
        game.Settle();

        Assert.Empty(BothSides.Differences(game.Global));
    }
    [Fact]
    public void Nobody_enters_without_his_gear_because_the_line_has_failed()
    {
        using var game = new ConnectedGame();
        using var line = BadLine.LogIn(game);
        GameStage.LoadTables(game.Stage);
        line.LosesAnswersTo = [ServerProtocol.Storage + nameof(InventoryEquip)];

        StandaloneGame.Instance!.Lock(0.35f); // as the title does
        ClientEntry.Global.LoadData(ClientEntry.Global._connection!);
        // LoadData isn't awaited. Its end is seen by the lock being released, which has to happen
        // on failure too.
        game.RunUntil(() => !game.IsLocked);

        Assert.False(ClientEntry.Global.IsInitGame);
        Assert.Contains(ApiResponseException.NoData, game.Front.Tips);
    }
}
