/*
 * Checks how buffs stack, run out, change attributes and are taken away. The constructor's battle
 * replaces rows of the Buff table with small round numbers, from which the expected values can be
 * worked out by hand. Tests add buffs by row id to the hero or to one enemy, let time pass, and
 * compare health, speed or attack with the value read beforehand.
 */
using Gloamfield.Reserve.Field;

namespace Gloamfield.Client.Tests.Battles;

using Gloamfield.Client.Battles.Actors;
using static Gloamfield.Client.Battles.Actors.AttriOriginType;

public sealed class BuffTests : IDisposable
{
    // Kinds: slow 1, burn 3, dizzy 4, recovery 100, stronger 101, weaker 102, invincible 103. Ends: time 0, hurt 1, taken away 2.
    private readonly TestBattle _test = new([
        .. TestBattle.EmptyField,
        new Row("Enemy", 101, ("Hp", "100000")),
        Buff(1, kind: 3, ("Time", "2"), ("TriggerTime", "0.5"), ("OverlayTimes", "3"), ("Damage", "10"), ("DamageRatio", "0")),
        Buff(2, kind: 1, ("Time", "1")),
        Buff(4, kind: 4, ("Time", "1")),
        Buff(7, kind: 100, ("OverType", "2"), ("TriggerTime", "1"), ("DamageRatio", "0.1")),
        Buff(8, kind: 101, ("Time", "2"), ("FixedPowerChange", "1_30"), ("PowerChange", "1_0.2")),
        Buff(9, kind: 101, ("Time", "10"), ("FixedPowerChange", "1_5"), ("PowerChange", ""), ("OverlayTimes", "2")),
        Buff(11, kind: 102, ("Time", "10"), ("FixedPowerChange", "1_8"), ("PowerChange", "")),
        Buff(12, kind: 103, ("OverType", "1")),
    ]);

    /// <summary>
    /// Stands 6 away from the hero, who is disarmed, so that in the burn test its losses come from
    /// the burn alone.
    /// </summary>
    private readonly Enemy _enemy;

    public BuffTests()
    {
        _test.Disarm();
        _enemy = _test.AddEnemy(101, new Vector2(6, 0));
    }

    [Fact]
    public void Burns_stack_up_and_fade_one_by_one()
    {
        for (var i = 0; i < 4; i++)
            _enemy.AddBuff(1, _test.Hero);
        var lost = new List<int>();

        for (var steps = 0; steps < 8 * 60; steps++)
        {
            var before = _enemy.Hp;
            // Going step by step gives each burn its own entry, where a longer run would merge
            // several into one loss.
            _test.Stage.Step();
            if (_enemy.Hp < before)
                lost.Add(before - _enemy.Hp);
        }

        // Four burns are given, but OverlayTimes caps them at 3. A stack lasts 2 s and hurts each
        // 0.5 s, with none at its end, so it ticks three times: 3 x 10, then 2 x 10, then 10, over
        // 6 of the 8 seconds.
        Assert.Equal([30, 30, 30, 20, 20, 20, 10, 10, 10], lost); // none at the end of a stack
        Assert.Empty(_enemy.buff.Buffs);
    }

    [Fact]
    public void The_dizzy_stand_still_even_when_they_are_slowed()
    {
        var speed = _enemy.Speed;

        _enemy.AddBuff(2, null);
        Assert.Equal(speed / 2, _enemy.Speed);
        _enemy.AddBuff(4, null);
        Assert.Equal(0, _enemy.Speed);

        _test.Run(seconds: 1.6f);
        // Both buffs last 1 s, so after 1.6 s the speed must be back exactly, with neither the
        // halving nor the zero left behind.
        Assert.Equal(speed, _enemy.Speed);
    }

    [Fact]
    public void What_changes_one_attribute_adds_up_and_each_takes_only_its_own_away()
    {
        var hero = _test.Hero;
        hero.SetData(ActorAttribute.Ap, Type.Base, 100);
        var attack = hero.Atk;

        hero.AddBuff(8, null); // 30 and a fifth of 100
        hero.AddBuff(9, null);
        hero.AddBuff(9, null);
        hero.AddBuff(9, null); // twice at most
        hero.AddBuff(11, null);
        // Buff 8 gives 30 + 0.2 x 100 = 50, buff 9 counts twice for 5 each, and buff 11 takes 8.
        // Gains and losses are kept as separate sums, 60 and 8, so that ending one buff leaves the
        // others whole. After 3 s buff 8 has run out and 10 - 8 remains.
        Assert.Equal(attack + 50 + 10 - 8, hero.Atk);
        Assert.Equal((60, 8), (hero.buff.GetUpData(ActorAttribute.Ap), hero.buff.GetDownData(ActorAttribute.Ap)));

        _test.Run(seconds: 3);
        Assert.Equal(attack + 10 - 8, hero.Atk);
        hero.DeleteBuff(11);
        Assert.Equal(attack + 10, hero.Atk);
    }

    [Fact]
    public void Some_last_until_their_carrier_is_hurt_and_some_until_they_are_taken_away()
    {
        var hero = _test.Hero;
        hero.AddBuff(12, null);
        Assert.Equal(0, hero.TakeDamage(_enemy, 10, null));
        // BeHurt is called directly and ends the buff whose OverType is 1. The same hit then does
        // its full 10.
        hero.buff.BeHurt();
        Assert.Equal(10, hero.TakeDamage(_enemy, 10, null));

        hero.SetHp(100);
        hero.AddBuff(7, null);
        _test.Run(seconds: 5);
        // One trigger a second for 5 s lifts 100 to between 500 and 600, which leaves room for
        // four or five heals of 100. The buff is still there because it does not end by time.
        Assert.InRange(hero.Hp, 500, 600);
        Assert.Single(hero.buff.Buffs);
    }

    [Fact]
    public void The_dead_lose_their_buffs_and_their_next_life_can_have_new_ones()
    {
        _enemy.AddBuff(8, null);
        _enemy.BombActor(int.MaxValue);
        Assert.Empty(_enemy.buff.Buffs);
        _test.Run(seconds: 1);

        var next = _test.AddEnemy(101, new Vector2(6, 0));
        var attack = next.Atk;
        next.AddBuff(8, null);

        // The pool hands out the same object again, so a buff that death had not cleared would
        // still count in its attack.
        Assert.Same(_enemy, next);
        Assert.Equal(attack + 30, next.Atk);
        Assert.Empty(_test.Errors);
    }

    [Fact]
    public void Buffs_come_and_go_without_garbage()
    {
        ClientEntry.Global.FightDamageText = false; // each number leaves some when it is first used
        // The first round creates what later rounds take up again. Without it and the 11 s that
        // follow, the measurement would count one-time allocations.
        GiveAll();
        _test.Run(seconds: 11); // all that the battle does now and then has been done once

        Assert.Equal(0, Garbage.Of(rounds: 1, GiveAll));

        void GiveAll()
        {
            for (var id = 1; id <= 9; id++)
                _enemy.AddBuff(id, _test.Hero);
            _test.Run(seconds: 3);
            _enemy.buff.Clear();
        }
    }

    public void Dispose() => _test.Dispose();

    private static Row Buff(int id, int kind, params (string, string)[] cells) => new("Buff", id, [("BuffType", $"{kind}"), .. cells]);
}
