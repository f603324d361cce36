/*
 * Checks which screens the main screen brings up by itself, in what order and how often: new
 * chapters, level-ups, newly opened functions and offers. The tests cause progress through a
 * battle, through given experience or by filling the waiting lists directly, then let the game run
 * and look at its top screen. Offer is a rule of the tests' own that goes into the queue of
 * pop-ups and records when it was opened. AssertNothingComes proves that a ceremony is over.
 */
using Gloamfield.Client.Screens.Hub;
using Gloamfield.Engine.Input;

namespace Gloamfield.Client.Tests.Hub;

/// <summary>What the main screen shows unasked when the player has got on.</summary>
public sealed class CeremonyTests
{
    [Fact]
    [Opens("UINewChapter", "UINewFuncUnlock", "UIPlayerLevelUp")]
    public void A_victory_brings_the_new_level_then_the_level_up_then_what_has_opened_and_all_only_once()
    {
        using var game = new TestGame();
        // Leaves the player one point short of level 2, so that the experience from the battle
        // lifts him over it.
        game.Give(ItemIds.Experience, ExpOf(level: 1) - 1);
        game.ClickStart();
        game.PlayBattle();

        var chapter = game.WaitFor<UINewChapter>();
        Assert.StartsWith("2. ", chapter.nameLabel.Text);
        Assert.Equal(2, chapter.weaponList.Children.Count); // level 1 brings two weapons
        game.Strike(Key.Escape);
        Assert.Same(chapter, game.Top); // too early
        // The click has to wait for the closing tip, because before it shows the screen ignores
        // attempts to leave, as the Escape above proves.
        game.WaitUntil(() => chapter.CloseTips.Active);
        game.Click(chapter.close!);

        var levelUp = game.WaitFor<UIPlayerLevelUp>();
        Assert.Equal("2", levelUp.level.Text);
        game.Click(levelUp.close!);

        // The order counts: an announcement of Equip before Shop fails at the comparison of ids.
        foreach (var function in (Function[])[Function.Shop, Function.Equip])
        {
            var announcement = game.WaitFor<UINewFuncUnlock>();
            Assert.Equal((int)function, announcement.DisplayData.function.Id);
            game.WaitUntil(() => announcement.IsClosed); // by itself, when its icon has reached the menu
        }

        game.ClosePopUps();
        Assert.StartsWith("2. ", UIMain.Current!.BattlePage.levelname.Text);

        game.Restart();
        // After a restart nothing may be announced again, so what was shown has to be remembered
        // beyond the session.
        AssertNothingComes(game);
    }

    [Fact]
    public void Several_levels_are_shown_one_at_a_time_and_none_beyond_the_players()
    {
        using var game = new TestGame(passed: 2);
        var level = (int)game.Global._Wallet.Level;
        // Each row holds the experience for one step up, so the sum of two rows lifts the player
        // by two levels.
        game.Give(ItemIds.Experience, ExpOf(level) + ExpOf(level + 1));
        game.Global.OpenLevelUp(); // besides the top bar

        var levelUp = game.WaitFor<UIPlayerLevelUp>();
        // One screen serves both levels: the first click on close turns it to the next level, the
        // second ends it.
        foreach (var reached in (int[])[level + 1, level + 2])
        {
            Assert.Equal($"{reached}", levelUp.level.Text);
            Assert.Equal(Utils.Table.Load<DRPlayerLevel>(reached)!.Award.Count, levelUp.itemlist.Count);
            game.Click(levelUp.close!);
        }

        AssertNothingComes(game);
        Assert.Equal(level + 2, game.Global.LastPlayerLevel);
        Assert.Equal($"{level + 2}", UIMain.Current!.top.playerlevel.Text);
    }

    [Fact]
    public void A_function_without_a_button_waits_for_a_click()
    {
        using var game = new TestGame();
        game.Global.WaitShowFuncList.Add(Utils.Table.Load<DRFunctionCfg>((int)Function.SuppressingFire)!);
        var announcement = game.WaitFor<UINewFuncUnlock>();
        game.Run(3);
        Assert.Same(announcement, game.Top);
        game.Strike(Key.Enter);
        AssertNothingComes(game);
    }

    [Fact]
    public void An_offer_comes_after_progress_only_on_the_battle_page_and_one_a_visit()
    {
        using var game = new TestGame(passed: 1);
        var main = UIMain.Current!;
        game.Click(main.FindButton("ShopBtn")!);
        var (first, over, second) = (new Offer(), new Offer { IsOver = true }, new Offer());
        // The offer that is not due goes in first, to show that it is passed over and does not
        // block the one behind it.
        Array.ForEach([over, first, second], main.PushOpenUI);
        game.Run(3);
        Assert.Null(first.OpenedAt);

        game.Global.battleData.NewLevelID = 2;
        main.PushOpenUI(UIMain.PopUI.NewChapter);
        UIMain.Jump(UIMain.PageType.Battle);
        game.Run(3);
        Assert.IsType<UINewChapter>(game.Top);
        Assert.Null(first.OpenedAt);

        game.Back();
        game.Run(3);
        Assert.NotNull(first.OpenedAt);
        // The second offer was due as well, yet stays shut because the first has already been
        // opened on this visit.
        Assert.Equal((null, null), (over.OpenedAt, second.OpenedAt));
    }

    [Fact]
    public void The_day_begins_with_its_gift_and_not_with_a_price()
    {
        using var game = new TestGame();
        var (sale, gift) = (new Offer(UIMain.PopUI.LimitedGift), new Offer(UIMain.PopUI.SignIn));
        // The sale is queued ahead of the gift, so the gift can only win by its kind and not by
        // its place in the queue.
        Array.ForEach([sale, gift], UIMain.Current!.PushOpenUI);
        game.Run(3);
        Assert.NotNull(gift.OpenedAt);
        Assert.Null(sale.OpenedAt);
    }

    [Fact]
    public void Who_was_asked_for_his_opinion_gets_no_offer_on_top()
    {
        using var game = new TestGame();
        var offer = new Offer();
        StandaloneGame.Instance!.StorePageUrl = "https://store.example";
        // Review in the waiting list brings UIPositiveGuidance, and the queued offer must stay
        // shut even after that screen has been left.
        game.Global.WaitShowFuncList.Add(Utils.Table.Load<DRFunctionCfg>((int)Function.Review)!);
        UIMain.Current!.PushOpenUI(offer);
        game.WaitFor<UIPositiveGuidance>();
        game.Back();
        game.Run(3);
        Assert.Null(offer.OpenedAt);
    }

    [Fact]
    public void A_features_own_pop_up_is_found_and_shown()
    {
        using var game = new TestGame(passed: 0, "--Invitation");
        game.Restart();
        game.WaitFor<Screens.Events.UIActivityReward>();
    }

    private static int ExpOf(int level) => Utils.Table.Load<DRPlayerLevel>(level)!.Exp;

    private static void AssertNothingComes(TestGame game)
    {
        // Looks after each single step and not just at the end, since an announcement can close by
        // itself and would otherwise slip through.
        for (var step = 0; step < 180; step++)
        {
            game.Step();
            Assert.False(game.Top is UINewChapter or UIPlayerLevelUp or UINewFuncUnlock, $"{game.Top}");
        }
    }

    /// <summary>
    /// Opens no screen, so several can be queued without covering each other; an OpenedAt of null
    /// means that the rule was never chosen.
    /// </summary>
    private sealed class Offer(UIMain.PopUI kind = UIMain.PopUI.Bank) : PopUpRule
    {
        public bool IsOver { get; init; }

        public double? OpenedAt { get; private set; }

        public override UIMain.PopUI Kind => kind;

        public override bool IsDue => !IsOver;

        public override void Open(UIMain main) => OpenedAt = main.Stage.Clock.GameTime;
    }
}
