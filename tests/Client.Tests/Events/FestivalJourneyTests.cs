/*
 * Plays the festival and the lucky rounds through their screens, from earning a goal to the time
 * when its round has passed. Battles and orders come from the EventPlay helpers, and the clock is
 * moved by days to reach later rounds. Amounts are compared with what was owned just before, so
 * the starting wallet doesn't matter.
 */
using Gloamfield.Client.Screens.Events;
using Gloamfield.Client.Screens.Hub;
using static Gloamfield.Client.State.GlobalComponent;

namespace Gloamfield.Client.Tests.Events;

public class FestivalJourneyTests
{
    [Fact]
    [Opens("UIResidentActivity")]
    public void Each_activity_pays_once_and_starts_over_with_the_round()
    {
        (int Goal, int Item, int Count)[] firstGoals =
            [(1, ItemIds.Gold, 1000), (510, ItemIds.SilverKey, 1), (1, ItemIds.SilverKey, 3), (101, ItemIds.Gold, 4000)];
        using var game = new TestGame(passed: 8);
        game.Beat(enemies: 1000);
        game.TopUp();
        game.Give(ItemIds.Diamonds, -200);
        var festival = game.Enter<UIResidentActivity>("Festival");

        // The place in firstGoals is also the tab to open: the second entry, goal 510 for 1 silver
        // key, is claimed on tab 1. Rows are looked up after the click, because goal 1 stands on
        // two tabs.
        foreach (var (tab, (goal, item, count)) in firstGoals.Index())
        {
            var before = game.Global.GetOwned(item);
            game.Click(festival.group[tab]);
            game.Collect(game.TaskRow(goal).claim.button);
            Assert.Equal(before + count, game.Global.GetOwned(item));
        }

        game.Restart();
        game.ClosePopUps();
        festival = game.Enter<UIResidentActivity>("Festival");
        Assert.Equal(UIResidentActivity.ResidentActivityType.Task, festival.curtype); // the levels played still wait
        game.Click(festival.group[2]);
        Assert.True(game.TaskRow(1).claim.claimed.Active);

        // Forty days on, goal 1 is no longer claimed: its button leads to the shop instead.
        game.MoveClock(TimeSpan.FromDays(40));
        game.Click(game.TaskRow(1).claim.button);
        Assert.Equal(UIMain.PageType.Shop, game.WaitFor<UIMain>().curPage);
        var mail = game.Wait(game.Global.Ask(C_SMsg.rpc_get_mail_info, 0));
        Assert.Contains("FunctionName_ActivityTask", $"{mail}");
    }

    [Fact]
    public void A_tab_is_seen_from_its_start_wherever_the_last_one_was_scrolled_to()
    {
        using var game = new TestGame(passed: 8);
        var festival = game.Enter<UIResidentActivity>("Festival");
        festival.itemlist.ScrollTo(6);
        game.Run(seconds: 0.2f);
        // Without this check the last one could pass on a list that had never moved.
        Assert.True(festival.itemlist.List.Position.Y > 0);

        game.Click(festival.group[1]);
        Assert.Equal(0, festival.itemlist.List.Position.Y);
    }

    [Fact]
    [Opens("UICoiledRecharge")]
    public void A_lucky_round_pays_for_its_own_orders()
    {
        using var game = new TestGame(passed: 14);
        Assert.False(HasDot("LuckyRounds"));
        game.TopUp();
        Assert.True(HasDot("LuckyRounds"));
        // Counted after the order, so that only the claims below can change it.
        var keys = game.Global.GetOwned(ItemIds.SilverKey);
        var lucky = game.Enter<UICoiledRecharge>("LuckyRounds");
        Assert.Equal([false, true, true], lucky.group.tabs.Select(static tab => tab.IsLocked));

        game.MoveClock(TimeSpan.FromDays(3));
        game.Click(game.TaskRow(12).claim.button);
        game.Collect(game.TaskRow(11).claim.button);
        // Single also proves that the two clicks brought just one tip between them.
        Assert.Equal(("Tips_OutDate", keys + 2), (game.Tips.Single(), game.Global.GetOwned(ItemIds.SilverKey)));

        game.Restart();
        game.ClosePopUps();
        Assert.False(HasDot("LuckyRounds"));
        // This tab was locked on the first day. The earlier order doesn't count here: there is no
        // dot, and goal 21 sends the player to the shop.
        game.Click(game.Enter<UICoiledRecharge>("LuckyRounds").group[1]);
        game.Click(game.TaskRow(21).claim.button);
        Assert.Equal(UIMain.PageType.Shop, game.WaitFor<UIMain>().curPage);
    }
}
