/*
 * Plays short fights against the battle HUD and checks what a player would meet: when panels open,
 * what stops the clock, and where arrows and focus go. The constructor lays out an almost empty
 * field, opens the HUD and lets a second pass. A test then acts through keys, mouse and gamepad or
 * calls the battle directly, moves time on with Run or RunUntil, and reads fightUIState, the clock
 * and the widgets. Nothing happens between two runs, so the order of acting and running is part of
 * what is tested. Disposal at the end also fails a test that left errors behind.
 */
using Gloamfield.Client.Screens.Battles.Choice;
using Gloamfield.Client.Screens.Battles.Hud;
using Gloamfield.Client.Screens.Battles.Offers;
using Gloamfield.Engine.Input;
using static Gloamfield.Client.Util.Utils.UI;

namespace Gloamfield.Client.Tests.Battles.View;

public sealed class HudTests : IDisposable
{
    private readonly TestBattle _test;
    private readonly UIBattle _hud;

    public HudTests()
    {
        // The rows added to the empty field give monster 101 so many Hp that a crowd of them
        // outlasts a long run. They also tie victory to boss 301, which is why the tests about
        // winning bring exactly that boss.
        _test = new TestBattle(
        [
            .. TestBattle.EmptyField,
            new Row("Enemy", 101, ("Hp", "100000000")),
            new Row("Level", 1, ("PassType", "2"), ("PassTypeParam", "301")), // won when that boss is dead
        ]);
        OpenUI(Const.Path.PrefabUI.UIBattle);
        _hud = (UIBattle)FindUI(Const.Path.PrefabUI.UIBattle)!;
        _test.Run(seconds: 1);
    }

    [Fact]
    public void Ten_levels_at_once_give_ten_choices_with_a_second_of_fight_between_two()
    {
        // The title shrinks to its bare argument, so the label can be compared with a number in
        // whatever language is set.
        ClientEntry.Localization.AddRawString("Choice_Title", "{0}");
        var before = Levels();
        // The gems are picked before any time runs, so all ten choices are waiting when the first
        // panel opens. FullExp is read anew in each round because the need may differ from level
        // to level.
        while (_test.Hero.Level < 11)
            _test.Battle.PickExpGem(_test.Hero.FullExp);

        // The gap is measured from the game time just after a card was taken. Negative infinity
        // lets the first choice come at once; after that the panel must appear no sooner than 1
        // second and, by the limit of RunUntil, no later than about 1.3. Choice 1 belongs to the
        // step from level 1 to 2, so its title reads "2", and the tenth reads "11".
        for (var (choice, closed) = (1, double.NegativeInfinity); choice <= 10; choice++, closed = _test.Stage.Clock.GameTime)
        {
            _test.RunUntil(() => fightUIState == FightUIState.SelectWeapon, atMost: 1.3f);
            Assert.InRange(_test.Stage.Clock.GameTime - closed, 1, double.PositiveInfinity);
            _test.Run(seconds: 0.5f); // until a key takes a card
            Assert.Equal($"{choice + 1}", _test.Stage.Find<GetWeaponSelect>()!.titleLabel.Text);
            Strike(Key.D1);
        }

        _test.Run(seconds: 0.8f);
        Assert.Equal(FightUIState.Normal, fightUIState);
        Assert.Equal(before + 10, Levels());
        Assert.Equal("11", _hud.LevelLabel.Text);
    }

    [Fact]
    public void A_key_takes_no_card_that_has_only_just_come()
    {
        _test.Battle.AddWeaponChoices(1);
        _test.RunUntil(() => _hud.LvUpPage.Object.Active, atMost: 1);

        // This strike falls within the first tenth of a second of the panel and has to be ignored.
        // The same key half a second later takes the card, which shows that only the time made the
        // difference.
        Strike(Key.D1);
        Assert.True(_hud.LvUpPage.Object.Active);
        _test.Run(seconds: 0.5f);
        Strike(Key.D1);

        Assert.False(_hud.LvUpPage.Object.Active);
    }

    [Fact]
    public void The_edge_of_the_screen_is_red_for_as_long_as_the_hero_is_near_death()
    {
        var edge = _test.Stage.Find<DangerPulse>()!.edge.Object;
        Assert.False(edge.Active);

        // Damage of four fifths of the full Hp is enough for the red edge, and the bottle below
        // heals enough to take it away again. Half a second passes after both, so that the edge
        // can react.
        _test.Hero.Hurt(_test.Hero.MaxHp * 8 / 10, 0);
        _test.Run(seconds: 0.5f);
        Assert.True(edge.Active);

        _test.Battle.PickBottleHp(50);
        _test.Run(seconds: 0.5f);
        Assert.False(edge.Active);
    }

    [Fact]
    public void The_shake_switch_lasts()
    {
        Strike(Key.Escape);
        _test.Run(seconds: 0.5f);

        Click(_hud.pausePage.VibrateToggle);

        // A missing entry would be read as true, so false proves that the click has written the
        // setting and not just turned the toggle.
        Assert.False(Utils.Setting.GetBool(Const.LocalSettingKey.Vibrate, otherwise: true));
    }

    [Fact]
    public void The_fight_stands_still_while_a_panel_is_open()
    {
        Strike(Key.Escape);
        Assert.Equal(FightUIState.PauseMenu, fightUIState);
        var time = _test.Stage.Clock.GameTime;
        // The level is gained while the pause menu is open. It must neither replace the menu nor
        // get lost: the choice shows up only after Escape has closed the menu.
        _test.Battle.PickExpGem(_test.Hero.FullExp);
        _test.Run(seconds: 1);
        Assert.Equal(time, _test.Stage.Clock.GameTime);

        Strike(Key.Escape);
        _test.Run(seconds: 0.5f);
        Assert.Equal(FightUIState.SelectWeapon, fightUIState); // it has waited
        Strike(Key.Escape);
        Assert.Equal(FightUIState.SelectWeapon, fightUIState); // a choice can't be missed
        Strike(Key.D2);

        Assert.Equal(FightUIState.Normal, fightUIState);
        Assert.Equal(1, _test.Stage.Clock.Scale);
    }

    [Fact]
    public void A_level_with_rules_waits_until_they_are_read()
    {
        // The HUD of the constructor is closed first, so that the rule is already in force when
        // the HUD opens again and decides whether there is something to read.
        _hud.CloseSelf();
        _test.Battle.levelBuff.AddLevelBuff(1);
        OpenUI(Const.Path.PrefabUI.UIBattle);
        _test.Run(seconds: 1);
        Assert.Equal(0, _test.Stage.Clock.Scale);

        Click(((UIBuffInfo)FindUI(Const.Path.PrefabUI.UIBuffInfo)!).CloseBtn);
        _test.Run(seconds: 0.5f);

        Assert.Equal((FightUIState.Normal, 1f), (fightUIState, _test.Stage.Clock.Scale));

        // At this second opening the rule has been read before. The panel still appears, but goes
        // by itself within three seconds and sets the clock going again.
        FindUI(Const.Path.PrefabUI.UIBattle)!.CloseSelf();
        OpenUI(Const.Path.PrefabUI.UIBattle);
        Assert.Equal(FightUIState.BuffInfo, fightUIState);
        _test.Run(seconds: 3); // whoever knows them needs no click
        Assert.Equal((FightUIState.Normal, 1f), (fightUIState, _test.Stage.Clock.Scale));
    }

    [Fact]
    public void Nobody_loses_a_fight_that_he_does_not_see()
    {
        // Once the input has left, the pause menu must come without a key, and the fight goes on
        // only when the player continues it.
        _test.Stage.Input.Leave();
        _test.Run(seconds: 0.8f);
        Assert.Equal(FightUIState.PauseMenu, fightUIState);

        Click(_hud.pausePage.ContinueBtn);
        Assert.Equal(FightUIState.Normal, fightUIState);
    }

    [Fact]
    public void The_fight_waits_behind_the_question_of_a_dead_line()
    {
        ClientEntry.initController.Reconnect("Socket Close");
        _test.RunUntil(static () => IsOpen(Const.Path.PrefabUI.UIMessageBox), atMost: 60);
        _test.Run(seconds: 0.5f);
        Assert.Equal((FightUIState.PauseMenu, 0f), (fightUIState, _test.Stage.Clock.Scale));

        // Answering the question does not resume the fight. The pause menu lay beneath it, and its
        // own button has to be clicked before the clock runs at scale 1 again.
        Click(((UIMessageBox)FindUI(Const.Path.PrefabUI.UIMessageBox)!).OkBtn);
        _test.Run(seconds: 0.5f);
        Click(_hud.pausePage.ContinueBtn);
        Assert.Equal((FightUIState.Normal, 1f), (fightUIState, _test.Stage.Clock.Scale));
    }

    [Fact]
    public void Arrow_keys_lead_the_hero_and_then_the_cards()
    {
        var start = _test.Hero.WPosition.X;
        _test.Stage.Input.Press(Key.Right);
        _test.Run(seconds: 0.8f);
        Assert.True(_test.Hero.WPosition.X > start + 0.5f);
        Assert.False(_test.Stage.Ui.Focus.IsVisible);

        // Both arrows are held while the cards open and are let go one after the other. Neither
        // the held keys nor the one that remains for a moment may move the focus into the cards;
        // only the fresh strike of Down does that, and Enter then takes the focused card.
        _test.Stage.Input.Press(Key.Up);
        _test.Battle.PickExpGem(_test.Hero.FullExp);
        _test.Run(seconds: 2); // he still runs when the cards come
        _test.Stage.Input.Release(Key.Right); // no two fingers leave at once
        _test.Run(seconds: 0.1f);
        _test.Stage.Input.Release(Key.Up);
        _test.Run(seconds: 0.1f);
        Assert.False(_test.Stage.Ui.Focus.IsVisible);
        Strike(Key.Down);
        Assert.Equal(FightUIState.SelectWeapon, fightUIState);
        Assert.NotNull(_test.Stage.Ui.Focus.Current!.Object.Get<WeaponSelectItem>());
        Strike(Key.Enter);
        Assert.Equal(FightUIState.Normal, fightUIState);
    }

    [Fact]
    public void A_gamepad_alone_is_enough()
    {
        var pad = _test.Stage.Input.Gamepad;
        var start = _test.Hero.WPosition.X;
        // The stick stays pushed until after the cards have come. The unchanged sum of levels
        // below shows that this push took none of them, before the buttons choose one on purpose.
        pad.MoveSticks(Vector2.UnitX, Vector2.Zero);
        _test.Run(seconds: 0.5f);
        Assert.True(_test.Hero.WPosition.X > start + 0.5f);

        var before = Levels();
        _test.Battle.PickExpGem(_test.Hero.FullExp);
        _test.Run(seconds: 0.8f); // the thumb still leads the hero
        pad.MoveSticks(Vector2.Zero, Vector2.Zero);
        _test.Run(seconds: 0.1f);
        Assert.Equal((FightUIState.SelectWeapon, before), (fightUIState, Levels()));
        Strike(GamepadButton.Down);
        Assert.NotNull(_test.Stage.Ui.Focus.Current!.Object.Get<WeaponSelectItem>());
        Strike(GamepadButton.South);
        Assert.Equal((FightUIState.Normal, before + 1), (fightUIState, Levels()));

        Strike(GamepadButton.Start);
        Assert.Equal(FightUIState.PauseMenu, fightUIState);
        Strike(GamepadButton.Start);
        Assert.Equal(FightUIState.Normal, fightUIState);

        _test.Run(seconds: 0.5f);
        Strike(GamepadButton.LeftShoulder); // to what a film brings, while the fight goes on
        Strike(GamepadButton.LeftShoulder);
        Assert.Equal(Client.Battles.Battle.ADType.Bomb, _test.Stage.Ui.Focus.Current!.Object.Get<UIBattleADBtn>()?.curType);
        Strike(GamepadButton.South);
        // The count went from 0 to 1, so South has used the focused button although no panel was
        // open and the stick had just led the hero.
        Assert.Equal(1, _test.Battle.GetADCount(Client.Battles.Battle.ADType.Bomb));

        // The hero must not fall before this time is over, because the page that offers to raise
        // him is expected only after it. The other tests that open this page wait in the same way.
        _test.Run(seconds: Const.GetTableConst(Shared.Tables.TableDefine.ConstType.LockResurrectionTime));
        _test.Hero.KillSelf();
        _test.RunUntil(() => _hud.resurrectionPage.Object.Active, atMost: 3);
        _test.Run(seconds: 2);
        Strike(GamepadButton.Down); // shows where it points
        Strike(GamepadButton.South);
        _test.Run(seconds: 5);
        Assert.True(_test.Battle is { GameOver: false, CheckHeroVaild: true });
    }

    [Fact]
    public void The_stick_comes_to_the_pointer_and_goes_home()
    {
        var mouse = _test.Stage.Input.Mouse;
        var stick = _hud.Object.GetBelow<Client.Battles.View.GameJoystick>()!;
        var home = stick.background.Position;
        var start = _test.Hero.WPosition;

        // The press puts the stick's background under the pointer, and the later move by 300
        // upwards only steers: the background stays at the place of the press while the hero walks
        // up.
        mouse.MoveTo(new(-100, 200));
        mouse.Press();
        _test.Run(seconds: 0.1f);
        mouse.MoveTo(new(-100, 500));
        _test.Run(seconds: 0.5f);
        Assert.Equal(new(-100, 200), stick.background.Position);
        Assert.True(_test.Hero.WPosition.Y > start.Y + 0.5f);

        mouse.Release();
        _test.Run(seconds: 0.1f);
        // His place is taken a tenth of a second after the release and compared half a second
        // later, so a hero who kept walking would be noticed.
        var end = _test.Hero.WPosition;
        _test.Run(seconds: 0.5f);
        Assert.Equal(end, _test.Hero.WPosition);
        Assert.Equal(home, stick.background.Position);
    }

    [Fact]
    public void A_hero_who_dies_while_a_boss_is_announced_can_get_up_and_fight_on()
    {
        _test.Run(seconds: Const.GetTableConst(Shared.Tables.TableDefine.ConstType.LockResurrectionTime));
        // The alert is raised by hand, without a boss on the field, and the hero dies in the same
        // moment. The announcement and the page for the fallen hero therefore compete, and the
        // page has to come through.
        _test.Battle.OnAlertsEvent!(Shared.Tables.TableDefine.EventAlerts.Boss);
        _test.Hero.KillSelf();
        _test.Run(seconds: 5);
        Assert.True(_hud.resurrectionPage.Object.Active);

        Click(_hud.resurrectionPage.FilmBtn.Button);
        _test.Run(seconds: 5);

        Assert.False(_test.Battle.GameOver);
        Assert.True(_test.Battle.CheckHeroVaild);
        Assert.False(_hud.resurrectionPage.Object.Active);
    }

    [Fact]
    public void Neither_Escape_nor_a_late_arrow_gives_the_battle_up_when_the_hero_has_fallen()
    {
        _test.Run(seconds: Const.GetTableConst(Shared.Tables.TableDefine.ConstType.LockResurrectionTime));
        _test.Hero.KillSelf();
        _test.RunUntil(() => _hud.resurrectionPage.Object.Active, atMost: 3);

        Strike(Key.Escape);
        // The key is never released in this test. Held for over three seconds, it must not wake
        // the focus on the page, or a later confirmation could hit a button that nobody chose.
        _test.Stage.Input.Press(Key.Down); // meant for the hero, as long as he is seen falling
        _test.Run(seconds: 2);
        Strike(Key.Escape);
        _test.Run(seconds: 1);

        Assert.False(_test.Stage.Ui.Focus.IsVisible);
        Assert.True(_hud.resurrectionPage.Object.Active);
        Assert.False(_hud.pausePage.Object.Active || _test.Battle.Settlement);
    }

    [Fact]
    public void An_arrow_shows_a_boss_that_is_out_of_view_for_as_long_as_it_lives()
    {
        var boss = _test.AddEnemy(301, new(9, 0), Shared.Tables.TableDefine.ActorType.EnemyBoss);
        _test.Run(seconds: 0.5f);

        var arrow = _hud.Object.GetBelow<ArrowItem>()!;
        Assert.Equal((true, "small/bosses/t-rex"), (arrow.Root.Active, arrow.Icon.Picture!.Name));

        // The blow waits until he has arrived. After his death the whole arrow object must go, not
        // just its visible root.
        _test.RunUntil(() => !boss.IsArriving, atMost: 5);
        boss.BombActor(int.MaxValue);
        _test.Run(seconds: 0.1f);
        Assert.False(arrow.Object.Active);
    }

    [Theory]
    [InlineData(5, true)]
    [InlineData(7, false)] // beyond his walls
    public void While_a_boss_fights_an_arrow_shows_a_chest_that_can_be_fetched(float x, bool isShown)
    {
        _test.Battle.BattleWalls("ThornHedge");
        // The flag is set without a boss, so the arrow found below can only belong to the chest.
        // Its distance counts from FencePos: at 5 it can still be reached within the hedge, at 7
        // it can't and gets no arrow.
        _test.Battle.Spawn.BossFighting = true;
        _test.Battle.DropItem(217001, _test.Battle.FencePos + new System.Numerics.Vector2(x, 0), Client.Battles.BattleDropType.Elite);

        _test.Run(seconds: 0.5f);

        Assert.Equal(isShown, _hud.Object.GetBelow<ArrowItem>()!.Root.Active);
    }

    [Fact]
    public void Slots_are_as_large_as_ever_after_two_evolutions_in_a_row()
    {
        foreach (var weapon in new[] { 1, 8 }.Select(Utils.Table.Load<Shared.Tables.DRWeapon>))
        {
            // Each weapon is chosen as often as it has levels, and then its partner from Compose
            // once. That makes both ready to evolve before the first evolution is chosen.
            foreach (var id in Enumerable.Repeat(weapon!.Id, Const.MaxWeaponLevel).Append(weapon.Compose[0]))
                _test.Battle.ChooseWeapon(Utils.Table.Load<Shared.Tables.DRWeapon>(id)!);
        }

        // ToList fixes the two weapons beforehand, because the choices in the loop change what the
        // slots hold.
        foreach (var weapon in _hud.Weapons.Take(2).Select(static slot => slot.table!).ToList())
        {
            _test.Battle.ChooseWeapon(_test.Battle.WeaponOffers.ShownAs(weapon));
            // Only 0.3 seconds lie between the evolutions, so the second can start while slots are
            // still moving from the first. A scale taken from a slot in motion would stay wrong,
            // which the last line checks for all slots.
            _test.Run(seconds: 0.3f);
        }

        _test.Run(seconds: 1);
        Assert.Equal(2, _hud.Weapons.Count(static slot => slot.table != null && slot.crown.Active));
        Assert.All(_hud.Weapons, static slot => Assert.Equal(1, slot.Transform.LocalScale.X, tolerance: 0.001f));
    }

    [Fact]
    public void Who_has_won_is_not_asked_for_a_weapon()
    {
        var boss = _test.AddEnemy(301, new System.Numerics.Vector2(0, 9), Shared.Tables.TableDefine.ActorType.EnemyBoss);
        // The boss is the level's goal, so his death decides the fight just before the choice is
        // added. That the choice is still waiting at the victory proves that no panel opened in
        // between.
        boss.HpClear(null);
        _test.Battle.AddWeaponChoices(1);
        _test.RunUntil(() => _test.Battle.IsVictory, atMost: 3);

        Assert.Equal(1, _test.Battle.WaitingWeaponChoices);
    }

    [Fact]
    public void A_boss_who_burns_to_death_beside_the_fallen_hero_is_beaten()
    {
        _test.Run(seconds: Const.GetTableConst(Shared.Tables.TableDefine.ConstType.LockResurrectionTime));
        var boss = _test.AddEnemy(301, new System.Numerics.Vector2(0, 9), Shared.Tables.TableDefine.ActorType.EnemyBoss);
        _test.Hero.KillSelf();
        _test.RunUntil(() => _hud.resurrectionPage.Object.Active, atMost: 3);

        // Victory must count even though the hero is down, and it has to close the open question
        // about raising him.
        boss.HpClear(null);
        _test.Run(seconds: 0.1f);

        Assert.Equal((true, false), (_test.Battle.IsVictory, _hud.resurrectionPage.Object.Active));
    }

    [Fact]
    public void No_choice_hides_how_a_boss_arrives()
    {
        _test.AddEnemy(301, new System.Numerics.Vector2(0, 9), Shared.Tables.TableDefine.ActorType.EnemyBoss);
        _test.Battle.AddWeaponChoices(1);

        // The choice is held back while the boss arrives, so it still counts as waiting after 0.7
        // seconds. By 3.4 seconds the panel has to be there: it is delayed, not dropped.
        _test.Run(seconds: 0.7f);
        Assert.Equal(1, _test.Battle.WaitingWeaponChoices);
        _test.Run(seconds: 2.7f);

        Assert.True(_hud.LvUpPage.Object.Active);
    }

    [Fact]
    public void Who_has_learnt_everything_takes_food_or_gold()
    {
        // Raising the weapons of these three types to the top, past the usual limit on their
        // number, leaves nothing to learn. The choice then shows its item cards instead, and the
        // second of them pays gold.
        foreach (var row in Utils.Table.LoadAll<Shared.Tables.DRWeapon>().Where(static row => row.Type is 1 or 2 or 3))
        {
            for (var level = 0; level < Const.MaxWeaponLevel; level++)
                _test.Hero.weaponControl.UpdateWeapon(row, countLimit: false);
        }

        var gold = _test.Battle.Gold;
        _test.Battle.AddWeaponChoices(1);
        _test.Run(seconds: 0.8f);
        Assert.True(_hud.LvUpPage.ItemSelRoot.Active);
        Strike(Key.D2);

        Assert.True(_test.Battle.Gold > gold);
        Assert.Equal(FightUIState.Normal, fightUIState);
    }

    [Fact]
    public void A_film_bomb_is_there_as_often_as_the_level_says()
    {
        var button = _hud.Object.GetBelow<UIBattleADBtn>()!;
        Assert.Equal(Client.Battles.Battle.ADType.Bomb, button.curType);

        var boss = _test.AddEnemy(301, new(0, 6), ActorType.EnemyBoss);
        // A click while the boss is still arriving uses nothing up, so the count stays 0. The next
        // one, after his arrival, counts 1 and makes the button vanish, as this level grants a
        // single bomb.
        Click(button.Button);
        Assert.Equal((true, 0), (boss.IsArriving, _test.Battle.GetADCount(Client.Battles.Battle.ADType.Bomb)));
        _test.RunUntil(() => !boss.IsArriving, atMost: 5);
        Click(button.Button);

        Assert.Equal(1, _test.Battle.GetADCount(Client.Battles.Battle.ADType.Bomb));
        Assert.False(button.Object.Active);
    }

    /// <summary>
    /// x and y lead from the hero to the find, atX and atY are the place on the screen, and turn is
    /// in degrees with 0 pointing up and positive turning left. For (20, -20) the direction lies 45
    /// degrees below the right, so turn is -90 - 45 = -135, and the arrow stands at x 238 instead
    /// of 320 to keep clear of the buttons.
    /// </summary>
    [Theory]
    [InlineData(20, 0, 320, 0, -90)] // right of the hero: at the right edge, pointing right
    [InlineData(0, 30, 0, 457, 0)] // below the head of the screen
    [InlineData(-20, -0.1f, -320, 0, 90)]
    [InlineData(20, -20, 238, -320, -135)] // beside the buttons there
    public void An_arrow_at_the_edge_points_at_far_finds_until_they_are_gone(float x, float y, float atX, float atY, float turn)
    {
        var find = new Engine.Scenes.SceneObject(_test.Stage, "find");
        find.Transform.Position = _test.Hero.WPosition + new System.Numerics.Vector2(x, y);
        _test.Battle.AddDropItemArrow(find.Transform);
        _test.Run(seconds: 1);

        var arrow = _hud.Object.GetBelow<ArrowItem>()!;
        Assert.True(arrow.Root.Active);
        Assert.InRange(arrow.TF.Position.X, atX - 12, atX + 12);
        Assert.InRange(arrow.TF.Position.Y, atY - 12, atY + 12);
        Assert.InRange(arrow.ArrowRoot.LocalRotation, turn - 2, turn + 2);

        // One step away the find is in view, so only the root is hidden and the arrow can return.
        // Destroying the find afterwards switches off the arrow's whole object.
        find.Transform.Position = _test.Hero.WPosition + System.Numerics.Vector2.One;
        _test.Run(seconds: 0.1f);
        Assert.False(arrow.Root.Active);

        find.Destroy();
        _test.Run(seconds: 0.1f);
        Assert.False(arrow.Object.Active);
    }

    /// <summary>
    /// Four finds of three kinds lie at one spot, so at most three arrows are due: the two of kind
    /// 207001 share one. Straight above, the three kinds have to make do with a single arrow.
    /// </summary>
    [Theory]
    [InlineData(20, 0, 3)]
    [InlineData(-1, 20, 1)] // above there is never a row
    [InlineData(20, -20, 3)] // beside the buttons
    [InlineData(-20, -36, 3)] // into a corner
    public void Arrows_to_different_finds_on_one_way_stand_side_by_side_and_still(float x, float y, int seen)
    {
        foreach (var find in new[] { 207001, 208001, 216001, 207001 }) // one is enough for things alike
            _test.Battle.DropItem(find, _test.Hero.WPosition + new System.Numerics.Vector2(x, y), Client.Battles.BattleDropType.Elite);
        _test.Run(seconds: 1);

        var arrows = new List<ArrowItem>();
        _hud.Object.GetAllBelow(arrows);
        // Arrows with a hidden root are found as well and would spoil the count.
        arrows.RemoveAll(static arrow => !arrow.Root.Active);
        var places = arrows.ConvertAll(static arrow => arrow.TF.Position);
        Assert.Equal(seen, places.Count);
        // A place is nearer than 60 to itself, so exactly one match means that no other arrow
        // stands closer than that.
        Assert.All(places, place => Assert.Single(places, other => System.Numerics.Vector2.Distance(place, other) < 60));
        Assert.All(places, static place => Assert.False(place is { X: > 245, Y: < -230 and > -410 }, "on the buttons"));

        _test.Run(seconds: 0.1f);
        // Arrows that push each other aside could tremble without end; none may move by more than
        // 1 in a tenth of a second.
        Assert.All(arrows.Zip(places), static pair => Assert.InRange((pair.First.TF.Position - pair.Second).Length(), 0, 1));
    }

    [Fact]
    public void The_HUD_leaves_no_garbage_in_a_warm_fight()
    {
        // The hero can't die, so no page interrupts the fight. The 60 monsters stand in six rows
        // of ten, with x from -5 to 4 and y from -8 to -3.
        _test.Battle.GM_God = true;
        for (var i = 0; i < 60; i++)
            _test.AddEnemy(101, new(i % 10 - 5, i / 10 - 8));
        _test.Run(seconds: 62); // each second of a minute has been shown

        Assert.Equal(0, Garbage.Of(600, _test.Stage.Step));
        Assert.Equal(FightUIState.Normal, fightUIState);
    }

    /// <summary>
    /// The errors are read after the battle is disposed, so those raised while it shuts down count
    /// too.
    /// </summary>
    public void Dispose()
    {
        _test.Dispose();
        Assert.Empty(_test.Errors);
    }

    /// <summary>
    /// Tests compare this number before and after, because the hero may begin with weapons; a card
    /// taken adds 1.
    /// </summary>
    private int Levels() => _test.Hero.weaponControl.LevelsInAll();

    /// <summary>
    /// Time has to run while the key is down, or no step would see it, and again after the release,
    /// so that the next strike is a new one. A strike thus costs 0.1 seconds, which counts where a
    /// test measures time.
    /// </summary>
    private void Strike(Key key)
    {
        _test.Stage.Input.Press(key);
        _test.Run(seconds: 0.05f);
        _test.Stage.Input.Release(key);
        _test.Run(seconds: 0.05f);
    }

    private void Strike(GamepadButton button)
    {
        _test.Stage.Input.Gamepad.Press(button);
        _test.Run(seconds: 0.05f);
        _test.Stage.Input.Gamepad.Release(button);
        _test.Run(seconds: 0.05f);
    }

    /// <summary>
    /// Moves the real pointer to the middle of the thing instead of calling its handler, so the way
    /// from the mouse to the button is tested along with the button.
    /// </summary>
    private void Click(Touchable thing)
    {
        _test.Stage.Input.Mouse.MoveTo(thing.Rect.WorldArea.Center);
        _test.Stage.Input.Mouse.Press();
        _test.Run(seconds: 0.05f);
        _test.Stage.Input.Mouse.Release();
        _test.Run(seconds: 0.05f);
    }
}
