/*
 * Plays out whole chest scenarios through the buttons a player clicks, and compares the prize
 * shown on the turntable with what reaches the battle, the wallet or the weapons. PickUp drops a
 * chest at the hero, and WaitForTurntable waits until the fight stands still and the UIMarquee is
 * up. SpinAndTake then presses go, waits for the result panel and returns the sum of the lit
 * slots. These helpers reach the running battle through the static Battle.Instance, so a battle
 * has to be started before they are called.
 */
using Gloamfield.Client.Battles;
using Gloamfield.Client.Battles.Drops;
using Gloamfield.Client.Battles.Turntable;
using Gloamfield.Client.Screens.Battles.Hud;
using Gloamfield.Client.Screens.Battles.Turntable;
using Gloamfield.Server.Levels;

namespace Gloamfield.Client.Tests.Battles.View;

/// <summary>Each kind of chest, from the ground to what it gives.</summary>
public sealed class ChestJourneys
{
    /// <summary>
    /// DropItem takes these ids, and a chest lying on the field carries the same number as its
    /// table.Id, which is how the tests tell one kind from another.
    /// </summary>
    private const int WeaponChest = 216001;
    private const int GoldChest = 217001;
    private const int DiamondChest = 224001;

    [Theory]
    [InlineData(1, false)]
    [InlineData(4, false)]
    [InlineData(5, false)]
    [InlineData(3, true)]
    [InlineData(5, true)]
    public void The_lights_stop_on_the_weapons_that_the_hero_then_has(int prizes, bool skips)
    {
        // The figures to compare are taken once the turntable is open, so whatever the hero gained
        // on the way to it does not count as prize.
        using var game = new TestGame(passed: 2);
        var battle = game.StartBattle();
        battle.ChooseWeapon(Utils.Table.Load<DRWeapon>(8)!);
        var table = PickUp(game, WeaponChest);
        var (levels, gold, time) = (Levels(), battle.Gold, game.Stage.Clock.GameTime);
        // Overrides the drawn number of prizes before the spin, so that each row tests its own
        // count.
        table.Draw.RewardCount = prizes;

        game.Click(table.GoBtn);
        // A click on the background cuts the run of the lights short, which is why the result must
        // then appear within 2 instead of 11.
        if (skips)
            game.Click(table.OnClickBgBtn);
        game.WaitUntil(() => table.InforObj.Object.Active, atMost: skips ? 2 : 11);

        // The slots come out in ascending order, so indexList is sorted to match. A slot drawn
        // twice would stand twice in indexList but once here, and the comparison would fail.
        var marked = Enumerable.Range(0, TurntableDraw.Slots).Where(slot => table.Root.ItemList[slot].HighLight.Active);
        Assert.Equal(table.Draw.indexList.Order(), marked);
        Assert.Equal(time, game.Stage.Clock.GameTime);
        game.Click(table.InforObj.CollectBtn);
        Assert.Equal(levels + prizes, Levels());
        // A weapon chest brings some gold besides the levels, from 30 to 80 with both ends
        // included.
        Assert.InRange(battle.Gold - gold, 30, 80);
        Assert.Equal(1, game.Stage.Clock.Scale);
    }

    [Fact]
    public void A_film_adds_prizes_and_counts_towards_better_odds()
    {
        using var game = new TestGame();
        game.StartBattle().ChooseWeapon(Utils.Table.Load<DRWeapon>(8)!);
        var table = PickUp(game, WeaponChest);
        // Each pass closes the table and picks up a new chest until one offers the film. The
        // assignment in the loop header matters, as the clicks below must go to the table that is
        // open now.
        for (; !table.OnClickADBtn.Object.Active; table = PickUp(game, WeaponChest))
            table.CloseSelf(); // a jackpot leaves nothing to add
        // Read before the film button is clicked: levels now, plus prizes drawn, plus what the
        // film adds. With 4 levels, 1 prize and 2 added, 7 are promised. The levels must be there
        // as soon as the result panel shows, as CollectBtn is not clicked here.
        var promised = Levels() + table.Draw.RewardCount + ((WeaponDraw)table.Draw).adAddCount;

        game.Click(table.OnClickADBtn);
        game.WaitUntil(() => table.InforObj.Object.Active);

        Assert.Equal(promised, Levels());
        Assert.Equal((1, 1), (game.Global.storageData.turntableADCount, game.Global.storageData.turnTableAccAdCount));
    }

    [Theory]
    [InlineData(1)]
    [InlineData(3)]
    public void Gold_goes_to_the_battle_once_or_for_a_film_three_times(int times)
    {
        using var game = new TestGame();
        var battle = game.StartBattle();
        var table = PickUp(game, GoldChest);
        var before = battle.Gold;

        var won = SpinAndTake(game, table, times);

        Assert.Equal(before + times * won, battle.Gold);
        // Integer division turns the row into the expected count of films: 1 / 3 is 0 and 3 / 3 is
        // 1.
        Assert.Equal(times / 3, game.Global.storageData.levelBoxTripleCount);
    }

    [Fact]
    public void Diamonds_wait_at_the_start_of_the_first_battles_of_a_day_and_go_to_the_wallet()
    {
        using var game = new TestGame(passed: 1);
        // Uses up the day's allowance, one chest for each battle. The first is taken threefold and
        // the rest once, so both ways of taking must use it up.
        for (var battles = 0; battles < game.Global.DiamondBoxLimit; battles++)
        {
            var battle = game.StartBattle();
            var (before, times) = (game.Global.Diamond, battles == 0 ? 3 : 1);
            // Nothing is dropped here: the chest already lies on the field, and standing the hero
            // on it opens the turntable.
            battle.controlHero!.SetPosition(Assert.Single(ChestsOnField(game), static chest => chest.table.Id == DiamondChest).TF.Position);

            var won = SpinAndTake(game, WaitForTurntable(game), times);

            Assert.Equal(before + times * won, game.Global.Diamond);
            game.Click(game.EndBattle(isVictory: false).OkBtn);
            game.ReturnHome();
        }

        game.StartBattle();
        Assert.Empty(ChestsOnField(game));
    }

    [Fact]
    public void The_gold_chest_that_a_wave_lays_out_is_paid_with_the_result()
    {
        using var game = new TestGame(passed: 0, "--GM");
        var (wallet, battle) = (game.Global._Wallet.Gold, game.StartBattle());
        // The hero has to live until the chest comes, and no choice of a new level may halt the
        // battle while it runs at speed 30.
        battle.GM_God = battle.GM_FixedLv = true;
        battle.ChangeFightTimeSpeed(30);
        TreasureChest? chest = null;
        game.WaitUntil(() => (chest = ChestsOnField(game).Find(static lying => lying.table.Id == GoldChest)) != null);
        battle.ChangeFightTimeSpeed(1);

        battle.controlHero!.SetPosition(chest!.TF.Position);
        var won = SpinAndTake(game, WaitForTurntable(game), times: 3);
        game.EndBattle(isVictory: false);

        // Two nested bounds: the battle's gold holds at least the tripled prize, and the wallet
        // grows by at least the battle's gold. With 20 won, the battle holds 60 or more and the
        // wallet gains no less than that. The wallet was read before StartBattle, as a tuple is
        // evaluated from left to right.
        Assert.InRange(3 * won, 1, battle.Gold);
        Assert.InRange(battle.Gold, 1, game.Global._Wallet.Gold - wallet);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Diamonds_that_the_server_does_not_give_stay_on_the_table_with_what_the_film_has_added(bool isLeft)
    {
        using var game = new TestGame();
        game.StartBattle();
        var (before, table) = (game.Global.Diamond, PickUp(game, DiamondChest));
        game.Click(table.GoBtn);
        game.WaitUntil(() => table.InforObj.Object.Active);
        // Marking the run as settled on the server makes it refuse the diamonds, so the two clicks
        // that follow each end in a tip and leave the table open.
        game.ChangePlayer(static player => player.Get<Run>().Settled = true);

        game.Click(table.InforObj.CollectBtn);
        game.WaitUntil(() => game.Tips.Count == 1);
        game.Click(table.InforObj.TripleBtn);
        // The second tip alone is not enough: the table must be on top again before its buttons
        // can be clicked.
        game.WaitUntil(() => game.Tips.Count == 2 && game.Top == table);
        Assert.Equal((before, 0), (game.Global.Diamond, game.Global.storageData.levelDiamondBoxCount));
        game.ChangePlayer(static player => player.Get<Run>().Settled = false);
        game.Click(isLeft ? table.forceCloseBtn : table.InforObj.CollectBtn);

        var loot = Battle.Instance.Harvest().GetValueOrDefault(ItemIds.Diamonds); // comes with the victory
        // The film was watched before the refusal, so three times the value is due on either way
        // out. Collecting puts it in the wallet, while leaving by forceCloseBtn puts it in the
        // battle's harvest. With a value of 20, both sums come to before + 60.
        Assert.Equal(before + 3 * ((TreasureDraw)table.Draw).GetResValue, game.Global.Diamond + loot);
        Assert.Equal(isLeft, loot > 0);
        Assert.Equal((true, 1), (table.IsClosed, game.Global.storageData.levelDiamondBoxCount));
    }

    [Fact]
    public void A_chest_that_is_open_when_the_game_ends_costs_none_of_the_day_and_holds_up_no_battle()
    {
        using var game = new TestGame();
        game.StartBattle();
        var (before, table) = (game.Global.Diamond, PickUp(game, DiamondChest));
        game.Click(table.GoBtn);
        game.WaitUntil(() => table.InforObj.Object.Active);

        // The restart comes after the spin but before collecting, so neither the wallet nor the
        // day's count may have moved.
        game.Restart();
        game.Click(game.WaitFor<UIMessageBox>().OkBtn);
        game.WaitForBattle();
        Assert.Equal((before, 0), (game.Global.Diamond, game.Global.storageData.levelDiamondBoxCount));

        // The left argument is evaluated first, so the spin is over by the time the wallet is
        // read.
        Assert.Equal(before + SpinAndTake(game, PickUp(game, DiamondChest), times: 1), game.Global.Diamond);
    }

    [Fact]
    public void A_film_need_not_be_watched_again_for_a_chest_that_comes_again()
    {
        using var game = new TestGame();
        game.StartBattle();
        SpinAndTake(game, PickUp(game, GoldChest), times: 3);

        game.Restart();
        game.Click(game.WaitFor<UIMessageBox>().OkBtn);
        game.WaitForBattle();
        var before = Battle.Instance.Gold;
        // Only CollectBtn is clicked, yet three times the prize must arrive, because the film of
        // the first spin still counts. The chest after it pays once: prizes of 10 and 20 make 30 +
        // 20 = 50.
        var won = SpinAndTake(game, PickUp(game, GoldChest), times: 1);
        Assert.Equal(before + 3 * won, Battle.Instance.Gold);
        won = 3 * won + SpinAndTake(game, PickUp(game, GoldChest), times: 1);

        Assert.Equal((before + won, 1), (Battle.Instance.Gold, game.Global.storageData.levelBoxTripleCount));
    }

    [Fact]
    [Opens("UIMarquee")]
    public void Chests_wait_for_the_choice_and_for_each_other()
    {
        using var game = new TestGame();
        var battle = game.StartBattle();
        battle.AddWeaponChoices(1);
        game.WaitUntil(() => Utils.UI.fightUIState == Utils.UI.FightUIState.SelectWeapon);
        // Both chests are picked up while the weapon choice is open. They must then open one at a
        // time in the order of picking, gold first and the weapon draw second.
        battle.PickTurnTableBox(MarqueeType.Gold, BattleDropType.Elite);
        battle.PickTurnTableBox(MarqueeType.Skill, BattleDropType.Elite);

        game.Click(game.WaitFor<UIBattle>().LvUpPage.selectList[0].Button);
        SpinAndTake(game, game.WaitFor<UIMarquee>(), times: 1);

        Assert.IsType<WeaponDraw>(game.WaitFor<UIMarquee>().Draw);
    }

    [Fact]
    public void The_fight_stands_still_for_a_chest_that_comes_as_a_film_begins()
    {
        using var game = new TestGame();
        var battle = game.StartBattle();
        game.Click(game.WaitFor<UIBattle>().TryPetButton);
        var film = game.WaitFor<UIPracticeFilm>();

        // The chest arrives while the film is on screen, so its table can open only after the film
        // is skipped, and the clock must stand still then.
        battle.PickTurnTableBox(MarqueeType.Gold, BattleDropType.Elite);
        game.Click(film.SkipBtn);

        game.WaitFor<UIMarquee>();
        Assert.Equal(0, game.Stage.Clock.Scale);
    }

    private static UIMarquee PickUp(TestGame game, int chest)
    {
        Battle.Instance.DropItem(chest, Battle.Instance.controlHero!.WPosition, BattleDropType.Elite);
        return WaitForTurntable(game);
    }

    /// <summary>Gems on the way may bring a choice first.</summary>
    private static UIMarquee WaitForTurntable(TestGame game)
    {
        // A still clock means either a weapon choice or a turntable. If UIBattle is on top it is a
        // choice, which is answered before waiting again, as several may come in a row.
        game.WaitUntil(() => game.Stage.Clock.Scale == 0);
        if (game.Top is not UIBattle hud)
            return game.WaitFor<UIMarquee>();
        game.Click(hud.LvUpPage.selectList[0].Button);
        return WaitForTurntable(game);
    }

    /// <returns>What the marked slots show.</returns>
    private static int SpinAndTake(TestGame game, UIMarquee table, int times)
    {
        game.Click(table.GoBtn);
        game.WaitUntil(() => table.InforObj.Object.Active);
        // The prize is read from the slot texts before the table closes. It is returned untripled
        // even when times is 3, so callers multiply it themselves.
        var won = table.Root.ItemList.Where(static slot => slot.HighLight.Active).Sum(static slot => int.Parse(slot.Count.Text));
        game.Click(times == 1 ? table.InforObj.CollectBtn : table.InforObj.TripleBtn);
        game.WaitUntil(() => table.IsClosed);
        Assert.True(won > 0);
        return won;
    }

    private static List<TreasureChest> ChestsOnField(TestGame game)
    {
        var chests = new List<TreasureChest>();
        game.Stage.FindAll(chests);
        return chests;
    }

    private static int Levels() => Battle.Instance.controlHero!.weaponControl.LevelsInAll();
}
