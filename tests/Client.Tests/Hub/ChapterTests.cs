/*
 * Follows the player through what surrounds a level: choosing one, opening its chests, and
 * collecting from the patrol. Each test starts with a given number of passed levels, which decides
 * what is open, and works through the controls of the main screen and the screens they lead to.
 * Results are read from the wallet, the texts, the tips and the red dots. Where waiting matters,
 * the clock is moved by hand instead of letting the time pass.
 */
using Gloamfield.Client.Screens.Hub;
using Gloamfield.Client.Tests.Platform;

namespace Gloamfield.Client.Tests.Hub;

/// <summary>Choosing a level, its chests, and the patrol.</summary>
public class ChapterTests
{
    [Fact]
    [Opens("UIChapter")]
    public void A_passed_level_can_be_chosen_and_fought_but_none_beyond_the_next()
    {
        using var game = new TestGame(passed: 2);
        game.Click(game.WaitFor<UIMain>().BattlePage.Island);
        var chapters = game.WaitFor<UIChapter>();

        // With two levels passed the screen starts at level 3. One step on is level 4, which is
        // locked; two steps back from there lead to level 2, which can be chosen.
        game.Click(chapters.next);
        game.Run(seconds: 1);
        Assert.Equal("Clear level 3 first", chapters.condition.Text);
        Assert.False(chapters.SelectBtn.IsUsable);
        game.Click(chapters.previous);
        game.Click(chapters.previous);
        game.Click(chapters.SelectBtn);

        Assert.StartsWith("2.", game.WaitFor<UIMain>().BattlePage.levelname.Text);
        game.Restart();
        game.ClosePopUps();
        Assert.Equal(2, game.StartBattle().Level.Id);
    }

    [Fact]
    [Opens("UIChapterBox")]
    public void Chests_come_in_order_until_a_goal_is_not_reached_and_a_film_doubles_one()
    {
        using var game = new TestGame(passed: 1);
        // ToList reads the three amounts now, before anything is claimed; without it the query
        // would run only when the sums are compared.
        var (gold, chests) = (game.Global._Wallet.Gold, game.Global.chapterList.Take(3).Select(box => box.Reward[ItemIds.Gold]).ToList());
        game.Click(game.WaitFor<UIMain>().BattlePage.Chests);
        var screen = game.WaitFor<UIChapterBox>();

        // This takes the first chest by way of the film, so the loop below has only the second and
        // third left to claim.
        game.Click(screen.adLimit.Get<UILogicButton>()!);
        game.WatchFilm();
        game.CollectAward();
        for (var i = 0; i < 2; i++)
        {
            game.Collect(screen.claim);
        }

        // The first chest counts twice because of the film, the others once: chests[0] +
        // (chests[0] + chests[1] + chests[2]).
        Assert.Equal(gold + chests[0] + chests.Sum(), game.Global._Wallet.Gold);
        Assert.False(screen.claim.IsUsable);
        Assert.StartsWith("To open it: Survive", screen.condition.Text);
        game.Restart();
        Assert.False(MainRedDotFunction.Instance.IsChapterBox());
    }

    [Fact]
    public void The_track_names_the_chests_ahead_while_another_level_is_chosen()
    {
        using var game = new TestGame(passed: 1);
        var note = UIMain.Current!.Object.GetBelow<ChapterTrack>()!.otherLevel;
        Assert.False(note.Object.Parent!.Active); // those of level 1 only wait to be opened

        game.Click(UIMain.Current.BattlePage.Chests);
        var screen = game.WaitFor<UIChapterBox>();
        // Emptying the chests of level 1 moves the track on to those of level 2.
        for (var chest = 0; chest < LevelGoals.Chests; chest++)
            game.Collect(screen.claim);
        game.Back();
        game.Click(UIMain.Current.BattlePage.Island);
        var chapters = game.WaitFor<UIChapter>();
        // One step back from level 2 chooses level 1, so the chosen level and the one whose chests
        // come next differ, which is when the note appears.
        game.Click(chapters.previous);
        game.Click(chapters.SelectBtn);

        Assert.Equal((true, "Next chests: Level 2"), (note.Object.Parent.Active, note.Text));
    }

    [Fact]
    public void The_patrol_pays_counts_down_to_its_next_round_and_has_a_dot_after_an_hour()
    {
        using var game = new TestGame(passed: 3);
        game.MoveClock(TimeSpan.FromMinutes(1)); // or a round could end between two clicks
        var entry = game.WaitFor<UIMain>().FindButton("Patrol")!;
        var (gold, dot) = (game.Global._Wallet.Gold, entry.Get<Entry>()!.redDotItem.reddotObj);
        Assert.True(dot.Active);
        game.Click(entry);
        var patrol = game.WaitFor<UIPatrol>();
        Assert.False(patrol.quick.IsUsable);

        game.Collect(patrol.rewardBtn);
        // The first click has taken everything, so this one pays nothing and only adds the tip
        // that is read below as the latest.
        game.Click(patrol.rewardBtn);

        Assert.InRange(game.Global._Wallet.Gold - gold, 210, 2 * 210);
        Assert.Equal("NoPatrolEarning", game.Tips[^1]);
        Assert.Matches(@"^\d\d:\d\d$", patrol.rewardBtn.textLabel!.Text);
        Assert.False(dot.Active);
        game.MoveClock(TimeSpan.FromMinutes(10));
        Assert.Equal(2, patrol.List.Data.Count);
        game.Back();
        // Together with the 10 minutes above this makes the hour after which the dot returns.
        game.MoveClock(TimeSpan.FromMinutes(50));
        game.WaitUntil(() => dot.Active);
    }

    [Fact]
    public void A_quick_patrol_costs_energy_or_the_one_film_of_the_day()
    {
        using var game = new TestGame(passed: 4);
        // Enough for one quick patrol but not for a second, which the last click relies on to
        // bring the tip about missing energy.
        game.Set(ItemIds.Energy, 12);
        game.Click(game.WaitFor<UIMain>().FindButton("Patrol")!);
        var (patrol, gold) = (game.WaitFor<UIPatrol>(), game.Global._Wallet.Gold);

        game.Click(patrol.quick);
        game.Click(patrol.FastObj.AdBtn.button);
        game.WatchFilm();
        game.CollectAward();
        game.Click(patrol.quick);
        Assert.False(patrol.FastObj.AdBtn.button.IsUsable || MainRedDotFunction.Instance.IsPatrolRedDot(1));
        game.Click(patrol.FastObj.energyBtn.button); // where the film was: he is told first
        Assert.Equal(12, game.Global._Wallet.Energe);
        // The click just before was not charged; after a second the same button accepts one that
        // is.
        game.Run(seconds: 1);
        game.Collect(patrol.FastObj.energyBtn.button);
        game.Click(patrol.quick);
        game.Click(patrol.FastObj.energyBtn.button);

        // Two quick patrols were paid out, one for the film and one for energy, at 480 gold or
        // more each.
        Assert.True(game.Global._Wallet.Gold >= gold + 2 * 480, "a new player level may bring more");
        Assert.Equal("PowerNotEnough_Title", game.Tips[^1]);
        Assert.Equal("2 left today", patrol.FastObj.CountLimitLabel.Text);
    }
}
