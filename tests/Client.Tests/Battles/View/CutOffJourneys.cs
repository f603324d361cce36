/*
 * Restarts the game in the middle of a battle, lets the battle go on, and checks that the hero,
 * his gains and the films he has watched are as they should be. Reach, Gain and PlayUntil bring a
 * battle to a moment worth cutting; Resume restarts, accepts the message box and waits for
 * UIBattle. The tests share the _game field and the static Battle.Instance, which is read anew at
 * each use, so after Resume they speak to the battle that is running then.
 */
using Gloamfield.Client.Battles;
using Gloamfield.Client.Battles.Drops;
using Gloamfield.Client.Screens.Battles.Hud;
using Gloamfield.Client.Screens.Battles.Offers;
using Gloamfield.Client.Screens.Battles.Turntable;

namespace Gloamfield.Client.Tests.Battles.View;

/// <summary>The game ends in the middle of a battle, which then goes on: nothing earned is lost, and nothing comes twice.</summary>
public sealed class CutOffJourneys : IDisposable
{
    private const int MoreHealth = 101;
    private const int WeaponChest = 216001;

    /// <summary>
    /// Not readonly, as one test disposes of this game and puts another in its place; Dispose then
    /// ends whichever is held last.
    /// </summary>
    private TestGame _game = new(passed: 3);

    public enum Moment { WeaponChoice, Turntable, BossEntrance, ReviveQuestion }

    /// <summary>
    /// Shares its name with its type: Battle.Gold goes to the running instance, while Battle.ADType
    /// still names the nested type.
    /// </summary>
    private static Battle Battle => Battle.Instance;

    /// <summary>All that the player would miss.</summary>
    private static string Standing => string.Join(' ',
    [
        $"wave {Battle.CurWave}, level {Battle.controlHero!.Level}+{Battle.controlHero.Exp}, {Battle.controlHero.Hp} health,",
        $"{Battle.Gold} gold, {Battle.KillAmount} kills;",
        .. Battle.controlHero.weaponControl.equWeapons.Select(static weapon => $"{weapon.ID}:{weapon.Level}"),
        .. Battle.controlHero.weaponControl.PassiveWeapons.Select(static passive => $"{passive.ID}:{passive.Level}"),
    ]);

    [Theory]
    [InlineData(Moment.WeaponChoice, 1)]
    [InlineData(Moment.Turntable, 1)]
    [InlineData(Moment.BossEntrance, 11)] // of twelve waves before the boss
    [InlineData(Moment.ReviveQuestion, 1)]
    public void It_goes_on_as_its_wave_began(Moment moment, int wave)
    {
        _game.StartBattle();
        // Gains made before the snapshot give it something to lose. Those made inside the loop
        // come after the snapshot and must be gone again after Resume.
        Gain();
        PlayUntil(() => Battle.CurWave == wave);
        var began = Standing;

        // The second round shows that a battle already resumed once can be cut off again and still
        // returns to the same start of the wave.
        for (var times = 0; times < 2; times++)
        {
            Gain();
            Reach(moment);
            // Without this difference, the equality after Resume would prove nothing.
            Assert.NotEqual(began, Standing);
            Resume();
            Assert.Equal(began, Standing);
        }

        // No Reach follows the last Resume, so the question has to come up by itself in the battle
        // that goes on.
        if (moment == Moment.ReviveQuestion)
            _game.WaitUntil(() => _game.Get<UIBattle>().resurrectionPage.Object.Active);
    }

    [Fact]
    public void A_way_back_to_the_title_may_begin_at_the_revive_question()
    {
        _game.StartBattle();
        Reach(Moment.ReviveQuestion);

        // Goes back through the game's own front instead of _game.Restart, with the revive
        // question still open. The way to the title must leave no error in the log.
        ClientEntry.initController.Front.Restart();
        _game.WaitUntil(static () => ClientEntry.Procedure.CurrentProcedure is ProcedureMain, atMost: 600);

        Assert.Empty(_game.Errors);
    }

    [Fact]
    public void Covering_fire_is_given_once_and_whole()
    {
        // The game made by the field initializer has too few levels passed for the offer, so it is
        // disposed of before another takes its place.
        _game.Dispose();
        _game = new TestGame(passed: 7); // where it is first offered
        _game.ClickStart();
        _game.Click(_game.WaitFor<UISuppressingFire>().FilmBtn);
        Battle.ChooseWeapon(Utils.Table.Load<DRWeapon>(MoreHealth)!);
        Choose();

        Resume();
        _game.WaitUntil(() => _game.Get<UIBattle>().LvUpPage.Object.Active);
        // Two choices were made before the cut and two are left, one on the open page and one
        // waiting. The two picks below therefore take the levels from 3 to 5.
        Assert.Equal((1, 3), (Battle.WaitingWeaponChoices, Levels()));
        Choose();
        Assert.False(_game.Get<UIBattle>().LvUpPage.ADGetAllBtn.Object.Active);
        Choose();
        _game.Run(seconds: 1);
        Assert.True(_game.Top is UIBattle { LvUpPage.Object.Active: false });

        // A second restart with all choices used up must not hand out the gift again: still 5
        // levels, none waiting and a count of 1.
        Resume();
        _game.Run(seconds: 1);
        Assert.Equal((0, 5, 1), (Battle.WaitingWeaponChoices, Levels(), _game.Global.SuppressingFireCount));
        Assert.Equal(Battle.controlHero!.MaxHp, Battle.controlHero.Hp);
        Assert.Single(Lying<TreasureChest>()); // the level's own
        Assert.NotEmpty(Lying<ExpGem>());
    }

    [Fact]
    public void What_a_film_has_brought_is_there_again()
    {
        _game.StartBattle();
        _game.Click(_game.WaitFor<UIBattle>().TryPetButton);
        _game.WaitUntil(static () => Battle.pet != null);
        // TryOtherEquip takes no argument, so the weapon to try is set beforehand.
        Battle.TryWeaponID = 310305;
        Battle.TryOtherEquip();
        var tried = Trial();
        Assert.True(tried.Heals > 0); // as the sickle on offer says

        Resume();

        // Tuples compare by value, so this one line covers the weapon, the equipment, the attack
        // and the healing.
        Assert.Equal(tried, Trial());
        Assert.True(Battle is { IsTryWeapon: true, pet.TryPet: true });
    }

    [Fact]
    public void A_film_to_take_all_counts_for_the_choice_that_comes_again()
    {
        _game.StartBattle();
        Resume(); // or a first gem might have raised him since the wave began
        var before = Levels();
        for (var times = 0; times < 3; times++)
        {
            // Gives just the experience the next level needs, which opens the choice.
            Battle.PickExpGem(Battle.controlHero!.ExpNeeded);
            _game.WaitUntil(() => _game.Get<UIBattle>().LvUpPage.Object.Active);
            _game.Click(_game.Get<UIBattle>().LvUpPage.ADGetAllBtn);
            _game.WaitUntil(() => !_game.Get<UIBattle>().LvUpPage.Object.Active);
            // The film count stays at 1 through all three rounds, so only the first take-all costs
            // a film. The three levels are gained anew each time, as Resume takes them back.
            Assert.Equal((before + 3, 1, 0), (Levels(), _game.Global.storageData.TodayADCount, Battle.TakeAllsLeft));
            Resume();
            Assert.Equal(before, Levels());
        }
    }

    [Fact]
    public void A_film_to_draw_again_counts_for_the_choice_that_comes_again()
    {
        _game.StartBattle();
        for (var times = 0; times < 3; times++)
        {
            Battle.PickExpGem(Battle.controlHero!.ExpNeeded);
            _game.WaitUntil(() => _game.Get<UIBattle>().LvUpPage.Object.Active);
            // Read in each round, because Resume must give back the reroll just used: from left to
            // left - 1 and back to left.
            var left = Battle.FilmRerollsLeft;
            _game.Click(_game.Get<UIBattle>().LvUpPage.ADRefreshBtn);
            _game.WaitUntil(() => Battle.FilmRerollsLeft == left - 1);
            Assert.Equal(1, _game.Global.storageData.TodayADCount);
            Resume();
            Assert.Equal(left, Battle.FilmRerollsLeft);
        }
    }

    [Fact]
    public void A_bomb_whose_wave_begins_anew_needs_no_other_film()
    {
        _game.StartBattle();
        UseBomb();
        // The first bomb has a film before it, so its explosion is waited for. Later uses are
        // asserted right after the click, which would fail if another film came in between.
        _game.WaitUntil(HasExploded);

        for (var times = 0; times < 2; times++)
        {
            Resume();
            Assert.False(HasExploded());
            UseBomb();
            Assert.True(HasExploded());
        }

        Assert.Equal(0, Film.SparedAt($"{Battle.ADType.Bomb}")); // one film, one bomb

        _game.Restart();
        // CancelBtn gives the battle up, where OkBtn in Resume goes on with it.
        _game.Click(_game.WaitFor<Client.Ui.UIMessageBox>().CancelBtn);
        _game.ClosePopUps();
        _game.StartBattle();
        UseBomb();
        Assert.True(HasExploded()); // in another battle, as he has given up the first
        Assert.Equal(1, _game.Global.storageData.TodayADCount);

        void UseBomb()
        {
            Battle.GM_FixedLv = true; // the choice of a new level would lie over the button
            _game.Click(_game.All<UIBattleADBtn>().Find(static film => film.curType == Battle.ADType.Bomb)!.Button);
        }

        // Exactly one, so a bomb counted twice would fail here as well.
        static bool HasExploded() => Battle.GetADCount(Battle.ADType.Bomb) == 1;
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)] // the game ends between the server's answer and its own note
    public void Diamonds_are_paid_at_once_and_their_chest_does_not_come_again(bool isNoted)
    {
        _game.StartBattle();
        _game.MoveClock(TimeSpan.FromMinutes(1)); // nobody opens it at once
        var diamonds = _game.Global.Diamond;
        // The first way lets the client call the server and note the payment itself; the second
        // only sends the server its message, as if the game had ended before the note. Both must
        // end with 20 more diamonds and no chest.
        Assert.True(_game.Wait(isNoted
            ? _game.Global.RpcLevelDiamondTurntable(20)
            : _game.Global.Tell(GlobalComponent.C_SMsg.RpcLevelDiamondTurntable, 20)));

        Resume();
        _game.Run(seconds: 1);

        Assert.Equal(diamonds + 20, _game.Global.Diamond);
        Assert.Empty(Lying<TreasureChest>());
    }

    public void Dispose() => _game.Dispose();

    /// <summary>Something of everything.</summary>
    private static void Gain()
    {
        // The four calls after Disarm move figures that Standing reads: 10 less health, another
        // MoreHealth, 10 more gold and 3 more experience.
        Battle.GM_God = true;
        Disarm();
        Battle.controlHero!.SetHp(Battle.controlHero.Hp - 10);
        Battle.controlHero.weaponControl.UpdateWeapon(Utils.Table.Load<DRWeapon>(MoreHealth), countLimit: true);
        Battle.AddGold(10);
        Battle.controlHero.AddExp(3);
    }

    private static (int Weapon, int Equip, int Attack, float Heals) Trial()
    {
        var hero = Battle.controlHero!;
        var weapon = hero.weaponControl.equWeapons.Find(static weapon => weapon.mainWeapon)!;
        return (weapon.ID, hero.EquipID, hero.Atk, weapon.EffectLifeRecovery);
    }

    private static int Levels() => Battle.controlHero!.weaponControl.LevelsInAll();

    private List<T> Lying<T>()
        where T : DropBase
    {
        var found = new List<T>();
        _game.Stage.FindAll(found);
        return found;
    }

    private void PlayUntil(Func<bool> holds)
    {
        // Speed and fixed level are set back after the wait, so a level can bring a choice again;
        // the drop setting stays at 0.
        Battle.ChangeFightTimeSpeed(10);
        Battle.GM_FixedLv = true; // the choice of a new level would halt the battle
        Battle.GM_ModifyDrop(0); // a gem that flies to him as the wave begins is saved, but not yet in his standing
        _game.WaitUntil(holds, atMost: 100);
        Battle.GM_FixedLv = false;
        Battle.ChangeFightTimeSpeed(1);
    }

    private void Reach(Moment moment)
    {
        switch (moment)
        {
            case Moment.WeaponChoice:
                Battle.PickExpGem(Battle.controlHero!.ExpNeeded);
                _game.WaitUntil(() => _game.Get<UIBattle>().LvUpPage.Object.Active);
                break;
            case Moment.Turntable:
                Battle.DropItem(WeaponChest, Battle.controlHero!.WPosition, BattleDropType.Elite);
                _game.WaitFor<UIMarquee>().OnClickGoBtn();
                _game.WaitUntil(() => _game.Get<UIMarquee>().InforObj.Object.Active);
                break;
            case Moment.BossEntrance:
                PlayUntil(static () => Battle.BossEnemys.Exists(static boss => boss.IsArriving));
                break;
            case Moment.ReviveQuestion:
                // Gain has made the hero immortal, so this is undone before he is killed.
                Battle.GM_God = false;
                Battle.controlHero!.KillSelf();
                _game.WaitUntil(() => _game.Get<UIBattle>().resurrectionPage.Object.Active);
                break;
        }
    }

    private void Choose()
    {
        var choice = _game.WaitFor<UIBattle>().LvUpPage;
        // UIBattle can be on top without the choice being open, so the page itself is waited for
        // as well.
        _game.WaitUntil(() => choice.Object.Active);
        _game.Click(choice.selectList[0].Button);
    }

    private static void Disarm() => Battle.controlHero!.weaponControl.equWeapons.ForEach(static weapon => weapon.GM_Disable = true);

    /// <summary>
    /// Stands for a player who ends the game and accepts the offer to go on. Objects fetched before
    /// it belong to the game that has ended, so fetch them again afterwards.
    /// </summary>
    private void Resume()
    {
        _game.Restart();
        _game.Click(_game.WaitFor<Client.Ui.UIMessageBox>().OkBtn);
        _game.WaitFor<UIBattle>();
    }
}
