/*
 * Drives the main screen through a TestGame by clicks, key strokes and jumps, and checks which
 * page is in view, which window is on top and what the entries, dots and counters show. Each test
 * builds its own game, sets up its purse, bag or progress, acts, and lets the game run before it
 * looks, since pages slide and windows take time. AssertInView holds the common check of where all
 * the pages stand. The last two tests look at the screen as a whole: its layout in each supported
 * language, and the memory it uses while idle.
 */
using Gloamfield.Client.Screens.Events;
using Gloamfield.Client.Screens.Hub;
using Gloamfield.Client.Tests.Ui;
using Gloamfield.Engine.Input;
using static Gloamfield.Client.Screens.Hub.UIMain;
using static Gloamfield.Client.Util.Utils.Game;

namespace Gloamfield.Client.Tests.Hub;

/// <summary>Pages, gates and entries, the player's way.</summary>
public sealed class MainScreenTests
{
    /// <summary>
    /// Read anew at each use, so it follows the screen when a test closes and reopens it. Without
    /// an open main screen the first member access fails.
    /// </summary>
    private static UIMain Main => Current!;

    [Fact]
    public void Each_button_of_the_menu_brings_its_page_alone_and_escape_leads_back_to_start()
    {
        using var game = new TestGame(passed: 0, "--OpenSys");
        foreach (var page in (PageType[])[PageType.Shop, PageType.Talent, PageType.Equip, PageType.Challenge])
        {
            // The button's name is built from the enum member, PageType.Shop giving "ShopBtn", so
            // renaming either one breaks the lookup.
            game.Click(Main.FindButton($"{page}Btn")!);
            game.Run(0.5f);
            AssertInView(page);
        }

        // Challenge was the last page visited, so the first step back goes to Battle; a second one
        // there must not close the main screen.
        game.Back();
        AssertInView(PageType.Battle);
        game.Back();
        Assert.Same(Main, game.Top);
    }

    [Fact]
    public void A_fault_is_told_and_leaves_it_open()
    {
        using var game = new TestGame();
        var menu = Main.btnGroup;

        // Without its button group the refresh that MarkStale asks for runs into a null. The group
        // is kept in menu and put back before the game is disposed.
        Main.btnGroup = null!;
        Main.MarkStale();
        game.Run(seconds: 0.1f);

        Assert.Contains(nameof(UIMain), Assert.Single(game.Errors));
        game.Errors.Clear();
        Assert.NotNull(Main);
        Main.btnGroup = menu;
    }

    [Fact]
    public void Pages_that_are_turned_while_they_slide_end_up_in_their_places()
    {
        using var game = new TestGame(passed: 0, "--OpenSys");
        // A tenth of a second is less than the half second that a slide is given elsewhere, so
        // each turn cuts into the one before. Shop comes first and last, so it is also called back
        // after being sent away.
        foreach (var page in (PageType[])[PageType.Shop, PageType.Battle, PageType.Talent, PageType.Shop])
        {
            Jump(page);
            game.Run(0.1f);
        }

        game.Run(0.5f);
        AssertInView(PageType.Shop);
    }

    [Fact]
    public void A_closed_page_says_what_opens_it_and_opens_with_that_victory()
    {
        using var game = new TestGame();
        // Two ways lead to the closed shop, the menu button and the gold counter, and each must
        // give its own tip; hence the same text twice.
        game.Click(Main.FindButton("ShopBtn")!);
        game.Click(Main.top.gold.button);
        Assert.Equal(PageType.Battle, Main.curPage);
        Assert.Equal(["Clear level 1 to unlock", "Clear level 1 to unlock"], game.Tips);

        game.Click(Main.BattlePage.Start);
        game.PlayBattle();
        game.ClosePopUps();
        game.Click(Main.top.gold.button);
        Assert.Equal(PageType.Shop, Main.curPage);
        // Several gates may be registered for the shop. Just one of them may sit on a menu button,
        // and it has to be the one of ShopBtn.
        Assert.Same(Main.FindButton("ShopBtn")!.Object, Assert.Single(game.Global.FuncObj[Function.Shop], IsInMenu).Object);

        static bool IsInMenu(CheckFuncOpen gate) => gate.Get<MenuScaleButton>() != null;
    }

    [Theory]
    [InlineData(BattleReturnPage.Challenge, PageType.Challenge)]
    [InlineData(BattleReturnPage.Equip, PageType.Equip)]
    [InlineData(BattleReturnPage.Shop, PageType.Shop)]
    public void After_a_battle_the_player_is_where_he_started_it(BattleReturnPage from, PageType page)
    {
        using var game = new TestGame(passed: 0, "--OpenSys");
        // The order matters: opening UIMain uses ReturnPage and sets it back to Normal, so the
        // value must be in place between the closing and the opening.
        Utils.UI.CloseAll();
        ReturnPage = from;
        Utils.UI.OpenUI(Const.Path.PrefabUI.UIMain);
        Assert.Equal(BattleReturnPage.Normal, ReturnPage);
        game.Run(0.6f);
        AssertInView(page);
    }

    [Fact]
    public void A_jump_closes_what_lies_above_the_page()
    {
        using var game = new TestGame(passed: 1);
        game.Click(Main.top.power.button);
        // The cost window must really be up before the jump, or there would be nothing for the
        // jump to close.
        game.WaitFor<UICostCommon>();
        Jump(PageType.Shop);
        game.Run(0.5f);
        Assert.Same(Main, game.Top);
        AssertInView(PageType.Shop);
    }

    [Theory]
    [InlineData(0, true)]
    [InlineData(1, false)]
    public void Start_needs_the_levels_energy(int missing, bool starts)
    {
        using var game = new TestGame();
        // With 0 missing the purse holds exactly the cost and a start empties it; with 1 missing
        // the cost window comes instead and the energy stays. The last line checks both cases by
        // whether the energy is zero.
        game.Set(ItemIds.Energy, Const.GetTableConst(ConstType.NormalEnergyCost) - missing);
        game.Strike(Key.Enter);
        if (starts)
            game.WaitForBattle();
        else
            game.WaitFor<UICostCommon>();
        Assert.Equal(starts, game.Global._Wallet.Energe == 0);
    }

    [Fact]
    [Opens("UINotice")]
    public void The_side_window_leads_to_the_notice_and_goes_with_a_click_beside_it()
    {
        using var game = new TestGame();
        game.Click(Main.FindButton("Menu")!);
        game.Click(Main.FindButton("Notice")!);
        game.Click(game.WaitFor<UINotice>().ok);
        Assert.False(Main.windom.Object.Active);

        game.Click(Main.FindButton("Menu")!);
        game.Run(seconds: 0.5f);
        // The click goes to a place, not to the button, so it hits whatever lies on top there. It
        // has to close the side window without starting a battle, which is why the main screen
        // must still be on top.
        game.Click(Main.BattlePage.Start.Rect.WorldArea.Center);
        game.Settle();
        Assert.False(Main.windom.Object.Active);
        Assert.Same(Main, game.Top);
    }

    [Theory]
    [InlineData(0, "Menu, FilmRewards")]
    [InlineData(3, "Tasks, Events, Menu, FilmRewards, Patrol")]
    public void What_has_not_opened_yet_takes_no_room(int passed, string shown)
    {
        using var game = new TestGame(passed);
        game.ClosePopUps();

        // The names are joined in the order in which All gives them, so a changed order fails as
        // much as a missing or an extra entry.
        Assert.Equal(shown, string.Join(", ", game.All<Entry>().Select(static entry => entry.Object.Name)));
    }

    [Fact]
    public void Events_share_a_window_that_stays_while_a_gift_waits_and_a_lone_entry_needs_none()
    {
        using var game = new TestGame(passed: 3);
        game.ClosePopUps();
        Assert.Null(Main.FindButton("FilmRewards")!.Object.GetAbove<EntryWindow>()); // the market has no more yet
        Assert.True(Steps.HasDot("Events"));

        // Looking at the gift and leaving without a claim must keep the shared window on the main
        // screen.
        game.Enter<UINewbie>("WelcomeGifts");
        game.Back();
        Assert.True(Main.events.Object.Active);

        // Now everything due is collected: first the gift, then row after row of the first week
        // until its dot goes out. Only then may the window of the events go.
        game.Collect(game.Enter<UINewbie>("WelcomeGifts").foot.claim);
        game.Enter<UISevenDayChallenge>("FirstWeek");
        while (Steps.HasDot("FirstWeek"))
            game.Collect(game.All<GoalRow>()[0].claim.button); // what is due comes first
        game.Back();
        game.WaitUntil(() => !Main.HasWindow); // the rewards fly first
        Assert.False(Steps.HasDot("Events"));
    }

    [Fact]
    public void Impatient_clicks_neither_collect_a_reward_unread_nor_start_a_battle_behind_it()
    {
        using var game = new TestGame(passed: 1);
        // Kept as a point because the reward window will cover the button; clicks at this place
        // then reach the window first.
        var start = Main.BattlePage.Start.Rect.WorldArea.Center;
        Utils.UI.OpenUI(Const.Path.PrefabUI.UIAward, new Utils.UIParameter.UIAward { itemlist = [new(Const.GoldID, 1, 0)] });
        ClickEveryTenth(seconds: 0.4f);
        Assert.IsType<UIAward>(game.Top);

        game.Run(seconds: 1);
        game.Click(game.Get<UIAward>().collect);
        ClickEveryTenth(seconds: 0.4f);
        game.Settle();
        // A battle costs energy, so 60 left in the purse shows that no click got through to the
        // start button.
        Assert.Equal((Main, 60), (UIMain.Current, game.Global._Wallet.Energe));

        void ClickEveryTenth(float seconds)
        {
            // Each round takes 0.1 off, so 0.4 makes about four clicks, however long a round
            // really lasts.
            for (; seconds > 0; seconds -= 0.1f)
            {
                game.Click(start);
                game.Run(seconds: 0.07f);
            }
        }
    }

    [Fact]
    public void The_chests_dot_is_on_while_the_next_chest_can_be_claimed()
    {
        using var game = new TestGame(passed: 1);
        // The buttons are indexed by the value of PageType, so their order in the group must match
        // the enum. The same dot object is watched to the end.
        var dot = Main.btnGroup.buttons[(int)PageType.Battle].redDotItem;
        for (var chest = 0; chest < LevelGoals.Chests; chest++)
        {
            Assert.True(dot.curStatue);
            dot.Object.Active = false; // a dot that was hidden for a while is still kept up to date
            dot.Object.Active = true;
            // Claims one chest, fetches the level's state again and then asks for the chapter dots
            // to be worked out anew. The dot must be on before each claim and off only after the
            // last.
            Assert.True(game.Wait(game.Global.Tell(State.GlobalComponent.C_SMsg.RpcLevelBox, 0)));
            game.Wait(game.Global.RpcLevelInfo());
            RedDotManage.Instance.UpdateRedHot(RedDotType.ChapterBox);
        }

        Assert.False(dot.curStatue);
    }

    [Fact]
    public void A_saved_battle_without_a_level_is_dropped_unasked()
    {
        using var game = new TestGame();
        // The save has none of its fields set. After the restart it must be gone, and no question
        // about it may lie over the main screen.
        game.Global.Restore(new State.SaveFightData());
        game.Restart();
        game.Run(1);
        Assert.False(game.Global.HasFightData);
        Assert.Same(Main, game.Top);
    }

    [Fact]
    public void All_entries_at_once_have_their_place_in_every_language()
    {
        using var game = new TestGame();
        var complaints = new List<string>();
        // The supported languages are matched to Language by name; a name that is missing there
        // makes Enum.Parse throw.
        foreach (var language in Enum.GetNames<LanguageSupport>().Select(Enum.Parse<Language>))
        {
            game.Speak(language);
            // The screen is opened afresh for each language, so what is checked below was built
            // after the change.
            Utils.UI.CloseAll();
            Utils.UI.OpenUI(Const.Path.PrefabUI.UIMain);
            var entries = new List<Entry>();
            Main.Object.GetAllBelow(entries, evenInactive: true);
            foreach (var entry in entries)
            {
                // Every entry is forced into view, whatever its gate would say, with a countdown
                // of 23 * 3600 + 3500 = 86300 seconds, which is 23:58:20 and so has two digits in
                // each place.
                entry.Object.Active = true;
                entry.gate.SetFunction(Function.None);
                entry.EndTime = static () => Utils.TimeHelp.CurTime + 23 * 3600 + 3500;
                entry.Refresh();
            }

            game.Run(0.5f);
            complaints.AddRange(ScreenCheck.Complaints(Main));
            // The layout is checked twice, with the side window closed and then open.
            Main.OpenWindom(true);
            game.Run(0.5f);
            complaints.AddRange(ScreenCheck.Complaints(Main));
        }

        // Complaints are gathered over all languages before the test fails, so one run shows them
        // all.
        Assert.True(complaints.Count == 0, string.Join('\n', complaints));
    }

    [Fact]
    public void The_idle_main_screen_leaves_next_to_no_garbage()
    {
        const int steps = 1200;
        using var game = new TestGame(passed: 8);
        game.Set(ItemIds.Energy, 10); // so that its countdown runs
        var bag = Utils.Table.LoadAll<DRAccessory>().Select(static row => row.Id)
            .Concat(Utils.Table.LoadAll<DREquipment>().Select(static row => row.Id));
        // Two of each accessory and equipment fill the bag. ToDictionary throws on a repeated key,
        // so the two tables must not share an id.
        game.Wait(game.Global.GM_AddAllEquipment(bag.ToDictionary(static id => $"{id}", static _ => 2L)));
        game.ClosePopUps();
        // What is allocated while the screen comes to rest would spoil the measure, so it runs for
        // a while before the counting starts.
        game.Run(12);
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var step = 0; step < steps; step++)
            game.Stage.Step();
        // Only this thread's allocations are counted. The sum is divided by the 1200 steps, so a
        // single costly step may hide in the average, but about 240,000 bytes in all is the limit.
        Assert.InRange((GC.GetAllocatedBytesForCurrentThread() - before) / steps, 0, 200);
    }

    /// <summary>
    /// Checks all pages, not just the wanted one: it must stand at X = 0 and the others at -1580. A
    /// page still on its way is more than 0.01 off and fails.
    /// </summary>
    private static void AssertInView(PageType page)
    {
        Assert.Equal(page, Main.curPage);
        Assert.All(Main.pages, other => Assert.Equal(other.CurPage == page ? 0 : -1580, other.Transform.Position.X, tolerance: 0.01f));
    }
}
