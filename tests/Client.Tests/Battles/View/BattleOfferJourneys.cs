/*
 * Plays the offers of a battle as a player meets them: it clicks through the real screens of a
 * TestGame and then checks the running battle, the HUD and the saved counts. Several offers depend
 * on what happened in an earlier battle, so those tests lose once and return home before they
 * start again. Die, Lose and RaiseMainWeapon bring about these states. Battle.Instance is the
 * battle now running, so it must be read afresh after each start.
 */
using Gloamfield.Client.Battles;
using Gloamfield.Client.Screens.Battles.Hud;
using Gloamfield.Client.Screens.Battles.Offers;
using Gloamfield.Client.Screens.Shop;
using Gloamfield.Client.Tests.Cards;

namespace Gloamfield.Client.Tests.Battles.View;

/// <summary>What a battle offers for a film, each to what it does in the fight.</summary>
public sealed class BattleOfferJourneys
{
    [Fact]
    [Opens("UIBattle", "UISuppressingFire")]
    public void Covering_fire_brings_three_choices_of_which_none_can_be_taken_whole()
    {
        using var game = new TestGame(passed: 7);
        game.ClickStart();

        game.Click(game.WaitFor<UISuppressingFire>().FilmBtn);

        var choice = game.WaitFor<UIBattle>().LvUpPage;
        // The count is of choices still to come behind the one shown, hence 2, 1, 0. The page
        // closes and opens between them, so each round waits for it before it clicks.
        for (var left = 2; left >= 0; left--)
        {
            game.WaitUntil(() => choice.Object.Active);
            Assert.Equal((left, false), (Battle.Instance.WaitingWeaponChoices, choice.ADGetAllBtn.Object.Active));
            game.Click(choice.selectList[0].Button);
        }

        // One level from the start and one from each of the three choices make four.
        Assert.Equal((4, 1), (Levels(), game.Global.SuppressingFireCount));
    }

    [Fact]
    public void Covering_fire_that_is_switched_off_comes_again_the_next_day()
    {
        using var game = new TestGame(passed: 7);
        game.ClickStart();
        var offer = game.WaitFor<UISuppressingFire>();
        // The box has to be ticked before the offer is declined, as declining closes the screen.
        game.Click(offer.todayTipsToggle);
        game.Click(offer.GiveUpBtn);
        Lose(game);

        game.ClickStart();
        game.WaitFor<UIBattle>();
        // Gives the offer time to appear, so that finding the HUD on top means it has stayed away.
        game.Run(seconds: 1);
        Assert.IsType<UIBattle>(game.Top);
        Lose(game);

        game.NextDay();
        // Whatever the new day has opened would lie over the start button.
        game.ClosePopUps();
        game.ClickStart();
        game.WaitFor<UISuppressingFire>();
    }

    [Fact]
    public void A_guest_pet_joins_the_fight_and_a_skipped_film_brings_none()
    {
        using var game = new TestGame();
        var battle = game.StartBattle();
        var hud = game.WaitFor<UIBattle>();

        game.Click(hud.TryPetButton);
        game.Click(game.WaitFor<UIPracticeFilm>().SkipBtn);
        // Two seconds of fighting give a pet time to turn up, were the skipped film to count. The
        // button must still be there afterwards, for it is clicked again.
        game.Fight(seconds: 2);
        Assert.Null(battle.pet);
        game.Click(hud.TryPetButton);
        game.WaitUntil(() => battle.pet != null);
        game.Fight(seconds: 0.1f);

        Assert.Equal(Const.GetTableConst(ConstType.TryPetID), battle.pet!.PetTable.Id);
        Assert.False(hud.TryPetButton.Object.Active);
    }

    [Fact]
    [Opens("UITryWeapon")]
    public void Who_tries_his_newest_level_again_may_try_an_evolved_weapon()
    {
        using var game = new TestGame(passed: 1);
        game.StartBattle();
        // Raised at the first attempt too, so that the number of the attempt is all that differs
        // between the battle without the offer and the one with it.
        RaiseMainWeapon();
        game.Run(seconds: 0.5f);
        Assert.IsType<UIBattle>(game.Top); // not at the first attempt
        Lose(game);

        var battle = game.StartBattle();
        RaiseMainWeapon();
        game.Click(game.WaitFor<UITryWeapon>().FilmBtn);
        game.WaitUntil(() => battle.IsTryWeapon);

        // TryWeaponID names a piece of equipment, not a weapon. Its row leads to the plain weapon,
        // and the first composite result of that is the evolved one the hero should now hold.
        var evolved = Utils.Table.Load<DRWeapon>(Utils.Table.Load<DREquipment>(battle.TryWeaponID)!.WeaponID)!.CompositeResults[0];
        Assert.Equal(evolved, battle.controlHero!.weaponControl.GetMainWeaponID());
        Assert.Contains(game.WaitFor<UIBattle>().Weapons, slot => slot.tableID == evolved && slot.crown.Active);
        // The fight must go on at normal speed once the offer is closed.
        Assert.Equal(1, game.Stage.Clock.Scale);
    }

    [Fact]
    public void Every_second_death_offers_to_get_up_stronger()
    {
        using var game = new TestGame(passed: 1);
        game.Wear(310101);
        // The component is found even while its offer is hidden, so the first death can be checked
        // for showing none.
        Assert.False(Die(game).Offer.Active);
        game.Click(game.WaitFor<UIBattle>().resurrectionPage.CloseBtn);
        game.Click(game.WaitFor<Screens.Battles.Results.UILevelResult>().OkBtn);
        game.ReturnHome();

        var offer = Die(game);
        // Read while he is down, to compare with his attack after he has got up.
        var attack = Battle.Instance.controlHero!.Atk;
        game.Click(offer.TryBtn);
        game.WaitUntil(() => Battle.Instance.CheckHeroVaild);

        Assert.True(Battle.Instance.controlHero.Atk > attack);
        Assert.Equal((true, 1), (Battle.Instance.IsTryWeapon, game.Global._LevelRevive.ReviveAdvert));
    }

    [Fact]
    public void Who_got_up_stronger_is_still_so_after_a_restart()
    {
        using var game = new TestGame(passed: 1);
        game.Wear(310101);
        // The first death brings no offer; it is there to make the next one the second.
        Die(game);
        game.Click(game.WaitFor<UIBattle>().resurrectionPage.CloseBtn);
        game.Click(game.WaitFor<Screens.Battles.Results.UILevelResult>().OkBtn);
        game.ReturnHome();
        game.Click(Die(game).TryBtn);
        game.WaitUntil(() => Battle.Instance.CheckHeroVaild);
        var (attack, tried) = (Battle.Instance.controlHero!.Atk, Battle.Instance.TryWeaponID);
        // Saves the battle with the stronger hero in it. The restart goes back to this, so what
        // isn't saved would be missing from the comparison below.
        game.Global.SaveNewWave();

        game.Restart();
        game.Click(game.WaitFor<Client.Ui.UIMessageBox>().OkBtn);
        var battle = game.WaitForBattle();

        Assert.Equal((attack, tried, true), (battle.controlHero!.Atk, battle.TryWeaponID, battle.IsTryWeapon));
        Assert.Equal(1, battle.controlHero.EquipID); // it is still the bat that he fights with
    }

    [Fact]
    public void Films_draw_again_and_take_all_as_often_as_a_battle_allows()
    {
        using var game = new TestGame(passed: 1);
        var battle = game.StartBattle();
        var choice = game.WaitFor<UIBattle>().LvUpPage;
        var before = Levels();
        // Two choices, so that a second one is left to show what the page still offers after the
        // first is taken whole.
        battle.AddWeaponChoices(2);
        game.WaitUntil(() => choice.Object.Active);

        for (var draws = 0; draws < Const.GetTableConst(ConstType.FightRefresh_Limit); draws++)
        {
            game.Click(choice.ADRefreshBtn);
            // The film counts some time after the click. In the first round the count must pass 0,
            // in the next 1, and so on up to the limit.
            game.WaitUntil(() => battle.ADRefreshWeaponCount > draws);
            // The battle stands still as long as the page is open.
            Assert.Equal(0, game.Stage.Clock.Scale);
        }

        game.Click(choice.ADGetAllBtn);
        // Taking all closes the first choice and the second opens after it. Both conditions are
        // needed, or the buttons would be checked on a page that isn't showing.
        game.WaitUntil(() => battle.ADGetAllWeaponCount == 1 && choice.Object.Active);

        // The first choice gave all three of its cards, and nothing has been taken from the second
        // yet.
        Assert.Equal(before + 3, Levels());
        Assert.False(choice.ADRefreshBtn.Object.Active || choice.ADGetAllBtn.Object.Active);
    }

    /// <summary>
    /// Three clicks each. Without the right to it the speed stays at 1; with --GM it goes from 2 to
    /// 10 and back to 1.
    /// </summary>
    [Theory]
    [InlineData("--SkipGuide", new[] { 1, 1, 1 })]
    [InlineData("--GM", new[] { 2, 10, 1 })]
    public void The_speed_button_hurries_the_clock_of_those_who_may_and_covers_nothing(string setting, int[] speeds)
    {
        using var game = new TestGame(passed: 0, setting);
        game.StartBattle();
        var hud = game.WaitFor<UIBattle>();

        foreach (var speed in speeds)
        {
            game.Click(hud.SpedBtn);
            Assert.Equal((speed, hud), (Battle.Instance.fightTimeSpeed, game.Top));
        }

        // The tip must come when the first click has changed nothing, and must be missing when it
        // has.
        Assert.Equal(speeds[0] == 1, game.Tips.Contains("Tips_AccelerateLocked"));
    }

    [Fact]
    public void A_month_card_lets_the_waves_come_twice_as_fast()
    {
        using var game = new TestGame(CardSteps.AllOpen);
        game.Pay(game.Enter<UIMonthlyPass>("MonthCards").info[0].price.button);
        game.ClosePopUps();
        var battle = game.StartBattle();
        var hud = game.WaitFor<UIBattle>();

        game.Click(hud.SpedBtn);
        var began = battle.FightTime;
        game.Fight(seconds: 3);
        // Three seconds at double speed are six of the battle's own time, with a little room
        // above.
        Assert.InRange(battle.FightTime - began, 6, 7);

        game.Click(hud.SpedBtn);
        // With the card the second click leads back to normal, with no step to ten.
        Assert.Equal((1, "1X"), (battle.fightTimeSpeed, hud.SpedBtn.textLabel!.Text));
    }

    /// <summary>
    /// Starts a new battle, so the game must be at home when this is called. It returns the offer
    /// on the revival page whether or not it is shown; callers look at Offer.Active.
    /// </summary>
    private static DeadTryWeapon Die(TestGame game)
    {
        game.StartBattle().controlHero!.KillSelf();
        var page = game.WaitFor<UIBattle>().resurrectionPage;
        game.WaitUntil(() => page.Object.Active);
        return page.Object.GetBelow<DeadTryWeapon>()!;
    }

    /// <summary>
    /// Ends at home, from where the next battle can be started.
    /// </summary>
    private static void Lose(TestGame game)
    {
        game.Fight(seconds: 2);
        game.Click(game.EndBattle(isVictory: false).OkBtn);
        game.ReturnHome();
    }

    /// <summary>
    /// Takes the weapon from its first level to the last, one choice at a time, so it should be
    /// called early in a battle. The id is asked for anew each time.
    /// </summary>
    private static void RaiseMainWeapon()
    {
        var weapons = Battle.Instance.controlHero!.weaponControl;
        for (var level = 1; level < Const.MaxWeaponLevel; level++)
            Battle.Instance.ChooseWeapon(Utils.Table.Load<DRWeapon>(weapons.GetMainWeaponID())!);
    }

    /// <summary>
    /// The sum over all weapons, so a test needn't know which cards chance has dealt.
    /// </summary>
    private static int Levels() => Battle.Instance.controlHero!.weaponControl.LevelsInAll();
}
