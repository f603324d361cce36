/*
 * Plays daily tasks, achievements and the first week from the click on a row to the reward, and
 * follows the buttons of unfinished tasks to the place where they are done. Most steps go through
 * the screens, while the clock, restarts and direct battles bring about the states that would take
 * days. Rows are found by task id in the open list, so the right tab has to be clicked first. One
 * test needs no screen and works on a TaskModel alone.
 */
using Gloamfield.Client.Screens.Events;
using Gloamfield.Client.Screens.Hub;
using Gloamfield.Client.Screens.Shop;
using Gloamfield.Client.Tests.Platform;
using Gloamfield.Reserve.Tasks;
using static Gloamfield.Client.Tests.Events.EventPlay;
using TaskType = Gloamfield.Shared.Tables.TableDefine.TaskType;

namespace Gloamfield.Client.Tests.Events;

public class TaskJourneyTests
{
    /// <summary>
    /// Ids of table rows. The tests add 1 to the last two to reach the next step of a chain, so
    /// those steps must keep neighbouring ids.
    /// </summary>
    private const int Login = 101, TwoLevels = 102, ClearLevel1 = 310, WearGreen = 350;

    [Fact]
    public void Tasks_pay_fill_a_box_and_stay_claimed_until_midnight()
    {
        using var game = new TestGame(passed: 3);
        var gold = game.Global._Wallet.Gold;
        var tasks = game.Enter<UITask>("Tasks");
        // A box that isn't full yet shows its contents when clicked, here a single entry of 400.
        game.Click(tasks.medalinfo.Box(0));
        Assert.Equal(400, game.WaitFor<UICommonInfo>().DisplayData.infolist.Single().count);
        game.Back();

        game.Click(game.TaskRow(Login).claim.button);
        game.Click(game.TaskRow(TwoLevels).claim.button);
        game.Collect(tasks.medalinfo.Box(0));
        game.Click(tasks.medalinfo.Box(0));
        // Two tasks pay 100 each and the box 400, 600 in all. The second click on the box adds
        // only the tip.
        Assert.Equal((gold + 100 + 100 + 400, "Btn_Task_Taken"), (game.Global._Wallet.Gold, game.Tips.Single()));

        game.Restart();
        game.ClosePopUps();
        tasks = game.Enter<UITask>("Tasks");
        Assert.Equal(TaskType.Achievement, tasks.curtype); // the first page on which something waits
        game.Click(tasks.group[0]);
        Assert.Equal((true, "30"), (game.TaskRow(Login).claim.claimed.Active, tasks.medalinfo.track.points.Text));

        // Midnight passes with the screen open. The login task is due again at once, and the 30
        // points are back at 0.
        game.NextDay();
        Assert.Equal((true, "0"), (game.TaskRow(Login).claim.redDot.Active, tasks.medalinfo.track.points.Text));
    }

    [Fact]
    [Opens("UIDoubleAward", "UITask")]
    public void Achievements_raise_a_level_whose_reward_a_film_doubles()
    {
        using var game = new TestGame(passed: 3);
        var tasks = game.Enter<UITask>("Tasks");
        game.Click(tasks.group[2]);
        game.Click(game.TaskRow(ClearLevel1).claim.button);
        game.Click(game.TaskRow(ClearLevel1 + 1).claim.button);
        // Read after both achievements are claimed, so their own rewards stay out of the 30
        // counted at the end.
        var diamonds = game.Global._Wallet.Gem;

        game.Click(tasks.information);
        Assert.True(tasks.achlvdesc.Object.Active);
        game.Back();
        // Uses up the films of this round, so that the offer opens with its countdown running.
        for (var films = 0; films < Const.GetTableConst(ConstType.AchLevelAdTimesLimit); films++)
            game.Global.AddAchLevelAdTimes();
        game.Click(tasks.achiLevel.button);
        var offer = game.WaitFor<UIDoubleAward>();
        game.Click(offer.film);
        // The offer is still on top, so the click started no film.
        Assert.Equal((offer, true), (game.Top, offer.film.Get<AdWatchLimit>()!.countdown.CountDown)); // it waits for the next round
        game.MoveClock(TimeSpan.FromMinutes(Const.GetTableConst(ConstType.AchLevelAdCd)));
        game.Click(offer.film);
        game.WatchFilm();
        game.CollectAward();

        Assert.Equal((diamonds + 30, "5/25"), (game.Global._Wallet.Gem, tasks.achiLevel.progress.Text));
        Assert.Contains("+10", tasks.achiLevel.itemNum.Text);
    }

    [Fact]
    public void Wearing_a_quality_is_reached_or_not()
    {
        using var game = new TestGame(passed: 3);
        game.Wear(id: 340202); // a green coat
        var tasks = game.Enter<UITask>("Tasks");
        game.Click(tasks.group[2]);
        Assert.Equal("1/1", game.TaskRow(WearGreen).progress.Text);

        game.Click(game.TaskRow(WearGreen).claim.button);

        // The coat's quality must not be taken for a count: the next step asks for one piece of a
        // higher quality and has none, so it reads 0 of 1.
        Assert.Equal("0/1", game.TaskRow(WearGreen + 1).progress.Text); // blue is not "2/3" there
    }

    [Fact]
    public void A_task_that_counts_by_itself_goes_on_to_the_next_of_its_chain()
    {
        using var game = new TestGame();
        // Made straight from table row 310, so the step to the next task is the model's own work.
        var task = new TaskModel(Utils.Table.Load<DRTask>(ClearLevel1)!);
        task.UpdateProgress(1);

        task.UpdateStatue(isClaimed: true);

        // Claiming moves the model on to row 311 with progress 0 and nothing claimed. The progress
        // of 1 isn't carried over.
        Assert.Equal((ClearLevel1 + 1, 0, false), (task.Table!.Id, task.Progress, task.ReceiveStatue));
    }

    [Fact]
    [Opens("UISevenDayChallenge")]
    public void The_first_week_is_there_after_its_level_and_ends_without_a_word()
    {
        using var game = new TestGame(passed: 2);
        Assert.False(IsShown("FirstWeek"));
        game.ClickStart();
        game.PlayBattle();
        game.ClosePopUps();
        Assert.True(HasDot("FirstWeek"));
        var gold = game.Global._Wallet.Gold;

        var week = game.Enter<UISevenDayChallenge>("FirstWeek");
        // The tuple compares two values with the hub's countdown, so the screen, the hub and the
        // global state must all name the same end.
        Assert.Equal((week.countdown.endTime, game.Global.FirstWeek.TaskEnd), (EndOnHub(), EndOnHub()));
        game.Collect(game.TaskRow(11).claim.button);
        game.Click(week.togglelist[1]);
        // The second day can't be opened yet: the click leaves curdays at 1. After the night
        // below, the same toggle leads to task 21.
        Assert.Equal((gold + 500, "5", 1), (game.Global._Wallet.Gold, week.medalinfo.track.points.Text, week.curdays));

        game.NextDay();
        game.Click(week.togglelist[1]);
        game.Collect(game.TaskRow(21).claim.button);

        game.Restart(away: TimeSpan.FromDays(7));
        game.ClosePopUps();
        week = game.Enter<UISevenDayChallenge>("FirstWeek");
        // Seven days on, the tasks are over but the rewards are not, so the countdown now runs to
        // RewardEnd.
        Assert.Equal((week.countdown.endTime, game.Global.FirstWeek.RewardEnd), (EndOnHub(), EndOnHub()));
        Assert.True(week.curdays > 1); // it opens where something waits
        game.Click(week.togglelist[0]);
        Assert.True(game.TaskRow(11).claim.claimed.Active);
        // Task 14 was left undone. It can't be done any more, so the click brings a tip and leaves
        // the screen open.
        game.Click(game.TaskRow(14).claim.button);
        Assert.Equal(("Tips_ActivityEnd", week), (game.Tips[^1], game.Top));

        // Counted before the long absence, to prove that the end of the event adds no tip.
        var tips = game.Tips.Count;
        game.Restart(away: TimeSpan.FromDays(40));
        game.ClosePopUps();
        Assert.Equal((false, tips), (IsShown("FirstWeek"), game.Tips.Count));

        // Looks the button up anew at each call, because the hub is another one after a restart.
        static long EndOnHub() => UIMain.Current!.FindButton("FirstWeek")!.Get<Entry>()!.countdown.endTime;
    }

    [Fact]
    public void The_first_weeks_medals_open_a_box()
    {
        using var game = new TestGame(passed: 4);
        game.Give(ItemIds.Energy, 50);
        for (var battles = 0; battles < 7; battles++)
            game.Beat(enemies: 24_000); // no more can be beaten in one
        // Three days open the fourth toggle, which task 44 needs.
        game.MoveClock(TimeSpan.FromDays(3));
        var week = game.Enter<UISevenDayChallenge>("FirstWeek");
        foreach (var task in new[] { 11, 12, 21, 24, 44 })
        {
            // The tens digit of the id is the day, and toggles count from 0: 24 / 10 - 1 is 1, the
            // second day.
            game.Click(week.togglelist[task / 10 - 1]);
            game.Collect(game.TaskRow(task).claim.button);
        }

        var gold = game.Global.GetOwned(ItemIds.Gold);
        game.Collect(week.medalinfo.Box(0));

        Assert.Equal(gold + 3000, game.Global.GetOwned(ItemIds.Gold));
        Assert.True(week.medalinfo.Box(0).Get<BoxTrackStop>()!.tick.Active);
    }

    [Fact]
    public void Go_leads_to_where_the_task_is_done()
    {
        (int Tab, int Task, UIMain.PageType Page, string Screen)[] ways =
        [
            (0, 103, UIMain.PageType.Battle, nameof(UIMain)),
            (0, 104, UIMain.PageType.Battle, "UIPatrol"),
            (0, 108, UIMain.PageType.Battle, "UIPatrol"),
            (0, 105, UIMain.PageType.Equip, nameof(UIMain)),
            (0, 106, UIMain.PageType.Shop, nameof(UIMain)),
            (0, 107, UIMain.PageType.Shop, nameof(UIMain)),
            (1, 207, UIMain.PageType.Challenge, nameof(UIMain)),
            (1, 208, UIMain.PageType.Battle, "UIEverydayActivities"),
            (2, 380, UIMain.PageType.Talent, nameof(UIMain)),
        ];
        using var game = new TestGame(passed: 6);

        foreach (var way in ways)
        {
            game.Click(game.Enter<UITask>("Tasks").group[way.Tab]);
            game.Click(game.TaskRow(way.Task).claim.button);
            game.Run(seconds: 1);
            // Only the page and the screen are replaced by what was found. A failure then shows
            // the tab and the task as well.
            Assert.Equal(way, way with { Page = UIMain.Current!.curPage, Screen = game.Top!.GetType().Name });
            game.Back();
        }
    }

    [Fact]
    public void Go_scrolls_the_shop_to_the_shelf_where_the_task_is_done()
    {
        using var game = new TestGame(passed: 8);
        var shop = (ShopPage)UIMain.Current!.pages[(int)UIMain.PageType.Shop];
        (int Task, Func<PriceButton> Price)[] ways = [(106, () => shop.normalBox[0].Price), (107, () => shop.dailyshop[5].price)];

        // Each price is a function, so the button is looked up only after the shop has been
        // reached and scrolled.
        foreach (var (task, price) in ways)
        {
            game.Click(game.Enter<UITask>("Tasks").group[0]);
            game.Click(game.TaskRow(task).claim.button);
            game.Run(seconds: 1);
            Assert.True(shop.scroll.Rect.Contains(price().Rect.WorldArea.Center), $"task {task}");
            game.Back();
        }
    }
}
