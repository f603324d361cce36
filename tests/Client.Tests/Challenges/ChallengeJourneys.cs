/*
 * Plays the three kinds of challenge battle through the client: the trials, the special with its
 * daily rules, and the daily levels. The tests of this class work on _game, a player with 6 levels
 * passed, and reach the screens from Main. The usual path is to open the page, start from a card
 * or panel, end the battle by a shortcut, return home and compare chests, tries and goods with
 * what the tables promise. The private helpers look the open screens up anew at each call, so they
 * stay right after a restart.
 */
using Gloamfield.Client.Screens.Battles.Hud;
using Gloamfield.Client.Screens.Battles.Offers;
using Gloamfield.Client.Screens.Battles.Results;
using Gloamfield.Client.Screens.Events;
using Gloamfield.Client.Screens.Hub;
using Gloamfield.Client.Tests.Platform;

namespace Gloamfield.Client.Tests.Challenges;

public sealed class ChallengeJourneys : IDisposable
{
    /// <summary>
    /// xUnit makes a new instance of the class for each test case, so no case sees another's
    /// player; Dispose ends the game afterwards.
    /// </summary>
    private readonly TestGame _game = new(passed: 6);

    /// <summary>
    /// Null until the main screen exists, so use it only at home and not during a battle.
    /// </summary>
    private static UIMain Main => UIMain.Current!;

    private long Diamonds => _game.Global.GetOwned(ItemIds.Diamonds);

    [Fact]
    public void A_trial_says_in_the_fight_how_long_it_lasts()
    {
        // The last entry of the wave times, in seconds, is the goal: 600 would have to read
        // "Survive 10:00".
        var lastWave = TimeSpan.FromSeconds(Utils.Table.Load<DRLevel>(1001)!.WavesTime[^1]);
        _game.Click(Main.FindButton("ChallengeBtn")!);
        _game.Click(Card(1).enter);
        _game.Click(_game.WaitFor<UIChallengeInfor>().start);
        _game.WaitForBattle();

        var goal = _game.All<UIBattlePass>().Single();
        Assert.Equal($@"Survive {lastWave:mm\:ss}", goal.progress.Text);
        // The goal must not be covered by a film button, so the areas of the two are compared on
        // the screen.
        Assert.DoesNotContain(_game.All<UIBattleADBtn>(), film => ((UiRect)film.Transform).WorldArea.Overlaps(goal.root.WorldArea));
    }

    [Fact]
    [Opens("UIChallengeInfor")]
    public void A_trial_is_fought_under_its_rules_and_its_chests_open_once()
    {
        var trial = Utils.Table.Load<DRLevel>(1002)!;
        var (energy, gold) = (_game.Global._Wallet.Energe, _game.Global.GetOwned(ItemIds.Gold));
        _game.Click(Main.FindButton("ChallengeBtn")!);
        _game.Click(Card(2).enter);
        _game.Click(_game.WaitFor<UIChallengeInfor>().start);
        Assert.Equal(trial.Term, RulesInBattle());
        _game.Click(_game.EndBattle().OkBtn);
        _game.ReturnHome();

        Assert.Equal(UIMain.PageType.Challenge, Main.curPage);
        Assert.True(_game.Global._Wallet.Energe >= energy);
        // At least the victory reward, not exactly it, because the battle itself may bring more
        // gold.
        Assert.True(_game.Global.GetOwned(ItemIds.Gold) >= gold + trial.VictoryReward[ItemIds.Gold]);
        Assert.True(Card(2).FinishLabel.Active);

        var diamonds = Diamonds;
        // The dot is checked before each chest is opened: it has to last as long as one is due and
        // go out only after the last.
        foreach (var chest in Card(2).ItemList)
        {
            Assert.True(HasDot("ChallengeBtn"));
            _game.Click(chest.cell.Get<UILogicButton>()!);
            _game.WaitFor<UIAward>();
            _game.ClosePopUps();
        }

        Assert.False(HasDot("ChallengeBtn"));
        _game.Restart();
        _game.ClosePopUps();
        _game.Click(Main.FindButton("ChallengeBtn")!);
        Assert.All(Card(2).ItemList, static chest => Assert.Equal(RewardState.Claimed, chest.curState));
        // Compared after the restart, so it also shows that the diamonds of the first chest were
        // saved and paid just once.
        Assert.Equal(diamonds + trial.ChallengeRewardBox1[ItemIds.Diamonds], Diamonds);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)] // the game ends before the server has heard of the victory
    public void All_that_a_won_trial_brings_home_from_the_field_is_paid_and_shown(bool isCutOff)
    {
        _game.Click(Main.FindButton("ChallengeBtn")!);
        _game.Click(Card(2).enter);
        _game.Click(_game.WaitFor<UIChallengeInfor>().start);
        var battle = _game.WaitForBattle();
        var items = Utils.Table.LoadAll<DRItem>().Select(static item => item.Id).ToList();
        // Drops one of each item in the table close to the hero, so that the harvest is not left
        // to chance; the short run that follows lets the hero pick them up.
        foreach (var item in items)
            battle.DropItem(item, battle.controlHero!.WPosition + new System.Numerics.Vector2(0, 9), default);
        _game.Run(seconds: 0.1f);
        // Taken while the battle is still on, before anything from it has been paid.
        var (owned, level) = (items.ToDictionary(item => item, item => _game.Global.GetOwned(item)), _game.Global._Wallet.Level);

        if (isCutOff)
        {
            _game.MoveClock(TimeSpan.FromHours(1));
            // The level is passed without waiting for the result to be settled; the restart below
            // is what has to bring the goods home.
            battle.PassLevel();
        }
        else
        {
            _game.EndBattle();
        }

        var (found, won) = (battle.Harvest(), battle.Level.VictoryReward);
        if (isCutOff)
            _game.Restart();
        // Levels gained through the battle pay awards of their own, which must be counted in: from
        // level 6 to 8 these are the rows 7 and 8.
        var levelUps = Utils.Table.LoadAll<DRPlayerLevel>().Where(row => row.Id > level && row.Id <= _game.Global._Wallet.Level);
        // For each thing found, the sum must be exact: 100 owned, 5 found, 20 for the victory and
        // 10 for new levels would make 135.
        Assert.All(found, thing => Assert.Equal(
            owned[thing.Key] + thing.Value + won.GetValueOrDefault(thing.Key)
                + levelUps.Sum(row => row.Award.GetValueOrDefault(thing.Key)),
            _game.Global.GetOwned(thing.Key)));
        // Makes sure that the diamonds shown below were really found, and that the check above had
        // something to compare.
        Assert.True(found[ItemIds.Diamonds] > 0);
        var shown = ItemCommonPrefab.CountText(found[ItemIds.Diamonds] + won.GetValueOrDefault(ItemIds.Diamonds));
        if (!isCutOff)
            Assert.Contains(_game.All<ItemCommonPrefab>(), icon => icon.Count.Text == shown);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    [Trait("Category", "Slow")]
    public void A_win_that_is_really_fought_reaches_all_three_chests(bool isSpecial)
    {
        _game.Click(Main.FindButton(isSpecial ? "Special" : "ChallengeBtn")!);
        // The special greets the player with its rules, which would otherwise lie over the panel.
        _game.ClosePopUps();
        _game.Click(isSpecial ? Panel().normalBtn.button : Card(1).enter);
        if (!isSpecial)
            _game.Click(_game.WaitFor<UIChallengeInfor>().start);
        var battle = _game.WaitForBattle();
        battle.GM_God = true;
        // With the weapons off and the hero unable to die, enemies fall only to the blows dealt
        // below, once a second.
        battle.controlHero!.weaponControl.equWeapons.ForEach(static weapon => weapon.GM_Disable = true);
        var enemies = new List<Client.Battles.Actors.Enemy>();
        // Ends with the battle, or after 900 seconds of play if the battle does not end; the wait
        // for the victory screen then fails.
        for (var second = 0; second < 900 && !battle.GameOver; second++)
        {
            _game.Fight(seconds: 1);
            enemies.Clear();
            _game.Stage.FindAll(enemies);
            enemies.FindAll(static enemy => !enemy.IsDead).ForEach(static enemy => enemy.BombActor(int.MaxValue));
        }

        _game.WaitFor<UILevelVictory>();
        // The special keeps its records with the day's data, a trial keeps them under its level;
        // 1001 is the level behind Card(1).
        var records = isSpecial ? _game.Global._DailyInfo.ChallengeData : _game.Global._ChallengeInfo.Data[1001];
        Assert.All(RecordChest.Of(battle.Level, records), static chest => Assert.Equal(RewardState.Due, chest.State));
    }

    [Fact]
    public void The_list_ends_with_the_trial_of_the_level_that_is_still_to_pass()
    {
        _game.Click(Main.FindButton("ChallengeBtn")!);
        var list = _game.All<ChallenglePage>().Single().List;

        // Six trials are open for the six levels passed, and just one locked one follows them.
        Assert.Equal([.. Enumerable.Repeat(false, 6), true], list.Data.Cast<ChallengePrefabModel>().Select(static trial => trial.IsLocked));
        // Scrolls by index, so 6 is the seventh trial; Card(7) can be found only once the list has
        // built its row.
        list.ScrollTo(6);
        _game.Run(seconds: 0.2f);
        Assert.Equal((false, "Clear level 7 to unlock"), (Card(7).enter.Object.Active, Card(7).LockText.Text));
    }

    [Fact]
    [Opens("DailyChallengeDouble", "UIAward", "UIBuffInfo", "UICommonInfo")]
    public void The_special_is_fought_under_the_days_rules_and_a_film_doubles_a_chest()
    {
        _game.Click(Main.FindButton("Special")!);
        _game.WaitFor<UIBuffInfo>();
        _game.ClosePopUps();
        // Kept as the panel shows them, to be compared with the rules that the battle really
        // applies.
        var shown = RulesOnPanel();
        _game.Click(Panel().normalBtn.button);
        Assert.Equal(shown, RulesInBattle());
        Client.Battles.Battle.Instance.GM_God = true;
        // Long enough to earn the first chest, though the battle is then lost; the third stays out
        // of reach and only shows its contents when clicked.
        _game.Fight(seconds: 121);
        _game.Click(_game.EndBattle(isVictory: false).OkBtn);
        _game.ReturnHome();
        Assert.Equal("2 left today", Panel().tips.Text);

        _game.Click(Chest(2));
        Assert.Equal(1, _game.WaitFor<UICommonInfo>().contents.Count);
        _game.Back();

        var diamonds = Diamonds;
        _game.Click(Chest(0));
        _game.Click(_game.WaitFor<DailyChallengeDouble>().film);
        _game.WatchFilm();
        _game.WaitFor<UIAward>();
        // The film doubles the whole chest, so the expected gain is twice the table's amount.
        Assert.Equal(diamonds + 2 * Utils.Table.Load<DRLevel>(2001)!.ChallengeRewardBox1[ItemIds.Diamonds], Diamonds);

        _game.Restart();
        _game.ClosePopUps();
        _game.Click(Main.FindButton("Special")!);
        _game.Click(Chest(0));
        Assert.IsType<UIMain>(_game.Top); // neither the rules again, nor the chest
    }

    [Fact]
    public void A_specials_chests_open_also_when_its_result_comes_late()
    {
        ChallengeSamples.FightSpecials(_game, times: 0);
        _game.Click(Main.FindButton("Special")!);
        _game.Click(Panel().normalBtn.button);
        _game.WaitForBattle().GM_God = true;
        _game.Fight(seconds: 121);
        _game.Global.ReConnectBind(_game.LoseUnheard());
        _game.Errors.Clear();

        // The late result has to be settled before the chest is touched. That the click then leads
        // to the film offer, and not to a mere list of contents, shows that the chest counts as
        // reached.
        Assert.True(_game.Wait(_game.Global.SendLeftSettlement())); // as before the next battle
        _game.Click(Chest(0));

        _game.WaitFor<DailyChallengeDouble>();
    }

    [Fact]
    public void The_way_back_from_the_special_leads_to_the_levels_own_island()
    {
        ChallengeSamples.FightSpecials(_game, times: 0);
        _game.Click(Main.FindButton("Special")!);
        _game.Click(Panel().returnBtn);

        // With 6 levels passed, the island must show the picture of level 7, the next to play.
        Assert.Equal(_game.Stage.Pictures.Find(Utils.Table.Load<DRLevel>(7)!.Icon), _game.All<LevelIsland>().Single().levelicon.Picture);
    }

    [Fact]
    public void A_try_can_be_bought_and_midnight_brings_new_rules_and_tries_to_the_open_panel()
    {
        ChallengeSamples.FightSpecials(_game, times: 3);
        // 29 diamonds fall short of the price. What is given afterwards brings the purse to it
        // exactly, so the purchase leaves 0.
        _game.Set(ItemIds.Diamonds, 29);
        _game.Click(Main.FindButton("Special")!);
        _game.Click(Panel().buyBtn.button);
        Assert.Equal("DiamondNotEnough_Title", _game.Tips[^1]);

        _game.Give(ItemIds.Diamonds);
        _game.Click(Panel().buyBtn.button);
        _game.Click(_game.WaitFor<UIMessageBox>().OkBtn);
        Assert.Equal((0, "1 left today", true), (Diamonds, Panel().tips.Text, Panel().normalBtn.Object.Active));

        // Read before midnight, because the open panel changes its rules in place.
        var yesterday = RulesOnPanel();
        _game.NextDay();
        _game.ClosePopUps();
        Assert.Equal("3 left today", Panel().tips.Text);
        Assert.NotEqual(yesterday, RulesOnPanel());
        Assert.False(Chest(0).Get<BoxTrackStop>()!.glow.Active);
    }

    [Theory]
    [InlineData(3001, ItemIds.Gold)]
    [InlineData(5001, ItemIds.PetFood)]
    [Opens("UIEverydayActivities")]
    public void A_daily_level_pays_returns_to_its_card_and_has_new_tries_after_midnight(int level, int prize)
    {
        var before = _game.Global.GetOwned(prize);
        _game.Click(Main.FindButton("DailyLevels")!);
        // Each round plays one battle and must come back to the same screen, whose card then
        // counts from 2 to 1.
        for (var left = 2; left > 0; left--)
        {
            Assert.Equal($"{left} left today", DailyCard().LevelNum.Text);
            _game.Click(DailyCard().start);
            _game.PlayBattle();
        }

        _game.Click(DailyCard().start);
        Assert.Equal("Tips_CountNotEnough", _game.Tips[^1]);
        // Two victories pay twice the table's reward; up to 200 more is accepted on top, but
        // nothing less.
        Assert.InRange(_game.Global.GetOwned(prize) - before - 2 * Utils.Table.Load<DRLevel>(level)!.VictoryReward[prize], 0, 200);

        _game.NextDay();
        Assert.Equal("2 left today", DailyCard().LevelNum.Text);
        _game.Click(DailyCard().start);
        // Lost on purpose and at once, so that there is nothing to pay and the result has no
        // reward to double.
        _game.WaitForBattle().PassFail();
        var defeat = _game.WaitFor<UILevelFail>();
        Assert.Equal((true, false), (defeat.noRewards.Active, defeat.DoubleReward.DoubleBtn.Object.Active)); // twice nothing is no offer

        // Looks the card up at each call, since a battle lies between the calls; 3001 is the
        // garden's level and the other case falls to the island.
        EverydayActivitiesPrefab DailyCard() =>
            level == 3001 ? _game.WaitFor<UIEverydayActivities>().garden : _game.WaitFor<UIEverydayActivities>().island;
    }

    [Fact]
    public void A_defeat_tells_of_the_diamonds_that_a_chest_has_paid_at_once()
    {
        _game.Click(Main.FindButton("DailyLevels")!);
        _game.Click(_game.WaitFor<UIEverydayActivities>().garden.start);
        var battle = _game.WaitForBattle();
        // Stands for diamonds already paid during the battle: the result has to list them, but
        // must not offer to double them.
        battle.DiamondsPaid = 21;
        battle.PassFail();

        var defeat = _game.WaitFor<UILevelFail>();

        Assert.Equal("×21", _game.All<ItemCommonPrefab>().Single().Count.Text);
        Assert.Equal((false, false), (defeat.noRewards.Active, defeat.DoubleReward.DoubleBtn.Object.Active)); // no film pays them again
    }

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// Finds a trial by the number it displays, counted from 1. Exactly one such card must be
    /// built, so the page has to be open and the row in sight, or Single throws.
    /// </summary>
    private ChallengePrefab Card(int number) => _game.All<ChallengePrefab>().Single(card => card.number.Text == $"{number}");

    private DailyChallengeInfo Panel() => _game.All<DailyChallengeInfo>().Single();

    /// <summary>
    /// Counts the chests along the panel's track from 0 and needs the special's panel to be open.
    /// </summary>
    private UILogicButton Chest(int index) => Panel().track.BoxAt(index).Object.Get<UILogicButton>()!;

    /// <summary>
    /// Keeps the order of the cards, which matters because the lists are compared item by item with
    /// RulesInBattle.
    /// </summary>
    private List<int> RulesOnPanel() => _game.All<DailyRuleCard>().ConvertAll(static card => card.Rule.Id);

    /// <summary>
    /// Waits for the battle first, so it can be called right after the click that starts one.
    /// </summary>
    private List<int> RulesInBattle() => [.. _game.WaitForBattle().levelBuff.Datas.Select(static rule => rule.ID)];
}
