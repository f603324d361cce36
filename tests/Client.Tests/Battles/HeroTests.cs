/*
 * Follows the hero through a battle: gaining levels, living under a level's rules, keeping health
 * in proportion, dying and being revived. A rule is switched on by its number in the Term cell of
 * level 1, and a LeveBuff row can set its strength. Cases that need a revive first add
 * Function.Resurrection to the global list of open functions, since a death otherwise leads
 * straight to the settlement. The battle is moved on by Run between cause and check wherever a
 * rule depends on time.
 */
using Gloamfield.Client.Screens.Battles.Hud;

namespace Gloamfield.Client.Tests.Battles;

using Gloamfield.Client.Battles;
using Gloamfield.Client.Battles.Actors;
using static Gloamfield.Client.Battles.Actors.AttriOriginType;

public sealed class HeroTests
{
    private const int HealthPassive = 101;

    [Fact]
    public void A_gem_can_be_worth_several_levels_and_the_last_level_only_gathers()
    {
        using var test = new TestBattle(TestBattle.EmptyField);
        var levelsTold = 0;
        test.Battle.OnHeroLvUpEvent = () => levelsTold++;

        test.Battle.PickExpGem(500 + 1000 + 300); // levels 1 and 2, and a bit
        // The first two levels cost 500 and 1000, so 300 of the 1800 remain. One gem must still
        // announce both levels and leave two weapon choices waiting.
        Assert.Equal((3, 300, 2, 2), (test.Hero.Level, test.Hero.Exp, levelsTold, test.Battle.WaitingWeaponChoices));

        test.Battle.PickExpGem(100_000_000);
        // The first huge gem already carries the hero through the levels, so this one tests
        // gathering where no level may be left to gain.
        test.Battle.PickExpGem(100_000_000);
        Assert.Empty(test.Errors);
        Assert.True(test.Hero.Level > 30);
    }

    [Theory]
    [InlineData(1, LevelBuffType.Strong, 1300, 130)] // 30 % more of both
    [InlineData(9, LevelBuffType.GoForwardBravely, 1000, 0)]
    [InlineData(10, LevelBuffType.Brainwave, 1000, 100)]
    public void Rules_of_the_level_change_the_hero(int rule, LevelBuffType type, int health, int attack)
    {
        using var test = new TestBattle([.. TestBattle.EmptyField, new Row("Level", 1, ("Term", $"{rule}"))]);
        var found = Assert.Single(test.Battle.levelBuff.Datas);

        Assert.Equal(type, found.type);
        Assert.Equal(health, test.Hero.MaxHp);
        // An attack of 0 in the data means that the expected value comes from the rule's own
        // Param1, added to the base of 100.
        Assert.Equal(attack == 0 ? (int)(100 + found.Param1) : attack, test.Hero.Atk);
    }

    [Theory]
    [InlineData(18, 0.8f)] // quick hands
    [InlineData(106, 1.2f)] // tied ones
    public void Rules_quicken_and_slow_the_weapons(int rule, float factor)
    {
        using var plain = new TestBattle(TestBattle.EmptyField);
        var usual = plain.Hero.weaponControl.equWeapons[0].cooldown;
        // Both rules get the same 0.2, and the rule's number decides the direction: one shortens
        // the cooldown to 0.8 of the usual, the other stretches it to 1.2.
        using var test = new TestBattle(
            [.. TestBattle.EmptyField, new Row("Level", 1, ("Term", $"{rule}")), new Row("LeveBuff", rule, ("Param1", "0.2"))]);

        Assert.Equal(usual * factor, test.Hero.weaponControl.equWeapons[0].cooldown, tolerance: 0.001f);
    }

    [Fact]
    public void Whoever_stands_before_the_hero_is_hurt_more_even_before_his_first_step()
    {
        using var test = new TestBattle(
            [.. TestBattle.EmptyField, new Row("Enemy", 101, ("Hp", "100000")), new Row("Level", 1, ("Term", "13"))]);
        test.Disarm();

        // No time has passed, so his direction is the one he is created with. Both enemies are
        // equally far away, which leaves the side as the only difference.
        Assert.True(Hit(from: 100) > Hit(from: -100)); // he looks to the right

        int Hit(float from) => test.AddEnemy(101, new Vector2(from, 0)).TakeDamage(test.Hero, test.Hero.weaponControl.equWeapons[0]);
    }

    [Fact]
    public void The_bar_is_full_when_the_level_comes_also_for_those_who_learn_slowly()
    {
        using var test = new TestBattle([.. TestBattle.EmptyField, new Row("Level", 1, ("Term", "116"))]);
        Utils.UI.OpenUI(Const.Path.PrefabUI.UIBattle);
        var hud = (UIBattle)Utils.UI.FindUI(Const.Path.PrefabUI.UIBattle)!;

        // This would be exactly one level without the rule. With it the hero gets less, so he
        // stays at level 1 and the bar has to show the reduced gain, neither full nor stuck.
        test.Battle.PickExpGem(test.Hero.FullExp);
        Assert.Equal(1, test.Hero.Level);
        Assert.InRange(hud.expSlider.Amount, 0.5f, 0.95f);
    }

    [Fact]
    public void An_unknown_rule_does_not_hide_those_behind_it()
    {
        using var test = new TestBattle([.. TestBattle.EmptyField, new Row("Level", 1, ("Term", "9999;2"))]);

        // Term is a list separated by semicolons; the number without a rule is skipped and rule 2
        // is still read.
        Assert.Equal(LevelBuffType.Shield, Assert.Single(test.Battle.levelBuff.Datas).type);
        Assert.True(test.Hero.ShieldAmount > 0);
    }

    [Fact]
    public void Health_from_a_passive_outlasts_every_other_change()
    {
        using var test = new TestBattle(TestBattle.EmptyField);
        test.Hero.SetHp(500);

        test.Hero.weaponControl.SetEquipWeapon(HealthPassive, level: 1);
        test.Hero.UpdateHeroData(resetHp: false);

        // 1000 becomes 1120 and then 1254. He had half of his health and must keep that share, so
        // about 627 is expected, with a little room for rounding.
        Assert.Equal(1254, test.Hero.MaxHp); // 12 % twice
        Assert.InRange(test.Hero.Hp, 625, 627);
    }

    [Fact]
    public void The_bar_over_his_head_stays_full_when_a_full_hero_gains_health()
    {
        using var test = new TestBattle(TestBattle.EmptyField);

        test.Hero.weaponControl.SetEquipWeapon(HealthPassive, level: 1);

        // The scale is the share of health shown; if only the maximum grew, it would fall below 1.
        Assert.Equal(1, test.Hero.HpBar!.bar.LocalScale.X, tolerance: 0.001f);
    }

    [Fact]
    public void Hot_ground_burns_who_stays_and_not_who_has_just_got_up()
    {
        using var test = new TestBattle([.. TestBattle.EmptyField, new Row("Level", 1, ("Term", "107"))]);
        ClientEntry.Global.OpenFuncList.Add(Function.Resurrection);
        test.Hero.KillSelf();
        test.Run(seconds: 3);

        test.Battle.Resurrection(ResurrectionType.AD);
        // He must still be unhurt 1.5 seconds after getting up, but hurt after 3.5, so the ground
        // spares him for a while and not for good.
        test.Run(seconds: 1.5f);
        Assert.Equal(test.Hero.MaxHp, test.Hero.Hp);

        test.Run(seconds: 2);
        Assert.True(test.Hero.Hp < test.Hero.MaxHp);
    }

    [Fact]
    public void The_last_stand_saves_the_hero_so_often_and_no_more()
    {
        using var test = new TestBattle(TestBattle.EmptyField);
        // The value is the number of deaths that can be survived. The first leaves him with 1
        // health and untouchable; after 2.1 seconds that has passed and the next death counts.
        test.Hero.SetData(ActorAttribute.DyingInvincible, Type.Base, 1);

        test.Hero.KillSelf();
        Assert.Equal((1, false, true), (test.Hero.Hp, test.Hero.IsDead, test.Hero.God));
        test.Run(seconds: 2.1f);
        test.Hero.KillSelf();

        Assert.True(test.Hero.IsDead);
    }

    [Theory]
    [InlineData(false, false, 0, false)] // too early for somebody who has not seen revives yet
    [InlineData(true, false, 0, true)] // by a video
    [InlineData(true, true, 0, false)] // none left today, and no money
    [InlineData(true, true, 30, true)]
    public void A_dead_hero_is_offered_a_revive_while_there_is_one(bool isOpen, bool areVideosUsed, int diamonds, bool isOffered)
    {
        using var test = new TestBattle(TestBattle.EmptyField);
        var global = ClientEntry.Global;
        if (isOpen)
            global.OpenFuncList.Add(Function.Resurrection);
        // A count of 100 stands for having used up the day's videos, which leaves diamonds as the
        // other way to pay.
        global._LevelRevive.ReviveToday = areVideosUsed ? 100 : 0;
        global._Wallet.Gem = diamonds;
        var wasOffered = false;
        test.Battle.OnOpenResurrectionEvent = () => wasOffered = true;

        test.Hero.KillSelf();

        Assert.Equal(isOffered, wasOffered);
        // GameOver is set by the death in each case; only Settlement tells whether the battle is
        // finished or still waits for an answer.
        Assert.Equal((true, !isOffered), (test.Battle.GameOver, test.Battle.Settlement));
    }

    [Fact]
    public void A_revive_throws_enemies_back_and_the_battle_goes_on()
    {
        using var test = new TestBattle([.. TestBattle.EmptyField, new Row("Enemy", 101, ("Hp", "100000"))]);
        ClientEntry.Global.OpenFuncList.Add(Function.Resurrection);
        test.Run(seconds: 0.1f);
        var enemy = test.AddEnemy(101, new Vector2(1, 0));
        test.Hero.KillSelf();
        test.Run(seconds: 1);
        // The enemy stands 1 unit from the hero for a whole second without moving, so what pushes
        // it past 1.5 below can only come after the revive.
        Assert.Equal(1, enemy.WPosition.X, tolerance: 0.1f); // everybody waits

        test.Battle.Resurrection(ResurrectionType.AD);
        test.Run(seconds: 0.3f);

        Assert.Equal((false, false, test.Hero.MaxHp), (test.Battle.GameOver, test.Hero.IsDead, test.Hero.Hp));
        Assert.True(enemy.WPosition.X > 1.5f);
        Assert.True(enemy.Hp < enemy.MaxHp); // the blast that comes with it
    }

    [Fact]
    public void A_boss_calls_nobody_while_a_fallen_hero_may_rise_again()
    {
        const int bossWithHelpers = 304;
        using var test = new TestBattle(TestBattle.EmptyField);
        ClientEntry.Global.OpenFuncList.Add(Function.Resurrection);
        test.AddEnemy(bossWithHelpers, new Vector2(3, 0), ActorType.EnemyBoss);
        test.Hero.KillSelf();

        // Long enough for this boss to have called its helpers, had the battle not been waiting.
        test.Run(seconds: 40);

        Assert.True(test.Battle.IsReviveOpen);
        Assert.Single(test.Enemies);
    }

    [Fact]
    public void Quiet_seconds_make_the_hero_stronger_until_something_hurts()
    {
        using var test = new TestBattle(
            [.. TestBattle.EmptyField, new Row("Level", 1, ("Term", "7")), new Row("LeveBuff", 7, ("Param1", "0.1"), ("Param2", "3"))]);

        test.Run(seconds: 3.2f);
        // The steps add up: after three quiet seconds the gain is 0.1 + 0.2 + 0.3 = 0.6 of the
        // base attack of 100. A single hit takes back all of it.
        Assert.Equal(160, test.Hero.Atk); // 0.1, 0.2 and 0.3 more

        test.Hero.TakeDamage(test.AddEnemy(101, new Vector2(5, 0)), 10, null);
        Assert.Equal(100, test.Hero.Atk);
    }

    [Fact]
    public void Kills_and_food_feed_the_hero()
    {
        using var test =
            new TestBattle([.. TestBattle.EmptyField, new Row("Level", 1, ("Term", "20;12")), new Row("LeveBuff", 20, ("Param1", "1"))]);
        test.Hero.SetHp(500);

        test.AddEnemy(101, new Vector2(5, 0)).BombActor(int.MaxValue);
        // One percent of 1000 is 10, doubled to 20. The bottle gives 10 percent, so 100, doubled
        // to 200.
        Assert.Equal(520, test.Hero.Hp); // a hundredth, and all healing counts twice

        test.Battle.PickBottleHp(10);
        Assert.Equal(720, test.Hero.Hp);
    }

    [Fact]
    public void A_battle_left_on_the_revive_page_opens_it_again()
    {
        using var test = new TestBattle(TestBattle.EmptyField);
        ClientEntry.Global.OpenFuncList.Add(Function.Resurrection);
        test.Run(seconds: 1);
        // The save is made while he is alive and he dies only afterwards. The battle that starts
        // from it shows him alive at first and lets him fall again within 1.6 seconds, so the
        // check needs both moments.
        ClientEntry.Global.SaveNewWave();
        test.Hero.KillSelf();

        test.StartAgain();
        Assert.False(test.Hero.IsDead);
        test.Run(seconds: 1.6f);

        Assert.True(test.Hero.IsDead);
    }
}
