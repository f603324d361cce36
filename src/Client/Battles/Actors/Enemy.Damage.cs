/*
 * Carries an enemy through biting, being hit and dying. Attack passes a touch on to the hero's
 * TakeDamage, while the enemy's own TakeDamage adds the attacker's bonuses before the base class
 * takes the health. OnDead reports the death, sets off last skills and books the return to the
 * pool; DeadAnimation picks how the body goes. FlyOut and OnDead share _leavesIn, which has to be
 * written before the return is booked and is cleared by ResetLife for the next life.
 */
using Gloamfield.Client.Battles.View;
using Gloamfield.Client.Battles.Weapons;
using Gloamfield.Engine.Motion;
using static Gloamfield.Shared.Tables.TableDefine.Audio;

namespace Gloamfield.Client.Battles.Actors;

// How an enemy bites, is hurt and dies.
public sealed partial class Enemy
{
    private const int CertainDeath = 9999999;
    private const float BurstSeconds = 0.12f;
    private const float Flight = 11; // units
    private const float FlightSeconds = 0.5f;
    private const float WaveSpeed = 16; // units a second, of the wave that throws them
    private const int AlarmedOneIn = 3;

    private static readonly Vector2 BurstScale = new(1.2f, 1.1f);

    private float _leavesIn; // seconds from its death, when it does not burst on the spot

    /// <summary>What of it turns: not its shadow.</summary>
    private Transform? Body => artSprite?.Transform ?? SkeletalAnim?.Transform;

    /// <summary>The hero touches it: it bites as often as it may.</summary>
    public void Attack()
    {
        if (IsDead || _god || !Battle.Instance.CheckHeroVaild || _atkTime.Invalid())
            return;
        var hero = Battle.Instance.controlHero;
        if (!hero.CollisionInjury)
            return;
        // With Atk 20 and _collisionAtkUp 0.5 the bite is 30. The hero returns 0 while out of
        // reach, and then there is no sound.
        if (hero.TakeDamage(this, hero.CollisionDeath ? CertainDeath : (int)(Atk + _collisionAtkUp * Atk), null) > 0)
            Utils.Sound.PlaySound(AudioIDType.HitHero);
    }

    public override int TakeDamage(ActorBase attacker, int damage, BaseWeapon? weapon)
    {
        if (tableData is null || _god || IsDead)
            return 0;
        // Skips the bonuses below and the base class's reckoning; elites and bosses still take an
        // ordinary hit.
        if (attacker.GodKill && GetActorType is ActorType.EnemyNormal or ActorType.EnemySummon)
            return DieAtOnce(weapon);

        // The bonus grows with the health left before this hit: at full health, with perHp 10 and
        // healthRate 5, it is 5 * 10 = 50 percent, so 100 becomes 150. Both must be above 0, as
        // perHp is a divisor.
        var healthRate = attacker.HitDmgUpByHpValue(out var perHp);
        if (healthRate > 0 && perHp > 0)
            damage = (int)((1 + healthRate * (_hp * 100f / MaxHp / perHp) * 0.01f) * damage);
        // Full health is tested once, before the extra hits, so the first of them does not stop
        // the rest. Share 50 and count 2 turn a hit of 100 into 50, 50 and then 100. They call the
        // base method directly, which keeps them from earning bonuses again.
        if (_hp >= MaxHp)
        {
            var share = attacker.AdditionalDamage(out var count);
            for (; count > 0 && share > 0; count--)
                base.TakeDamage(attacker, (int)(share * damage * 0.01f), weapon);
        }

        return base.TakeDamage(attacker, damage, weapon);
    }

    public override void Hurt(int damage, int attackerAttack)
    {
        if (!_god)
            base.Hurt(damage, attackerAttack);
    }

    public override void BombActor(int damage)
    {
        if (!_god)
            base.BombActor(damage);
    }

    /// <summary>What does not hurt it in its entrance does not set it on fire either.</summary>
    public override bool CanAddBuff(BuffType type) => !_god;

    public override void OnDead(KillType killType, BaseWeapon? weapon)
    {
        if (IsDead)
            return;
        // The return time further down reads _leavesIn, so the death animation has to be started
        // before that line.
        base.OnDead(killType, weapon);
        Battle.Instance.EnemyDead(this, DeadDrops, killType, WPosition, weapon?.DoubleExp == true);
        EnableCollider(false);
        if (killType != KillType.Bomb)
            UseLastSkills();
        if (weapon is { DeadKnockback: > 0 } && GetActorType == ActorType.EnemyNormal)
            ActorRepel(weapon.DeadKnockback, weapon.TF.Position);
        // Waits for the longer of the two ends: with destoryTime 0.5 a burst enemy goes back after
        // 0.6 seconds, one with _leavesIn 2 after 2.1. The delegate is kept, so later lives reuse
        // it.
        SchedulerTrigger(MathF.Max(destoryTime, _leavesIn) + BodyOutlives, _leave ??= _ => BattleEntityPool.Release(this));
    }

    protected override void UpdateHeadBar() => LogicRoot?.ChangeHpBar(_hp, MaxHp);

    protected override void HurtAnimation()
    {
        // The interval is HurtScaleTime plus 0.01 seconds, so one squash has run out before the
        // next begins.
        if (ArtScaleRoot == null || _hurtAnimTime.Invalid())
            return;
        ArtScaleRoot.LocalScale = HurtScale;
        AutoKillTweener(Stage.Tweens.Scale(ArtScaleRoot, Vector2.One, HurtScaleTime).Ease(Ease.OutBounce));
    }

    /// <summary>It swells and bursts, and only a puff is left.</summary>
    protected override void DeadAnimation()
    {
        if (ArtScaleRoot == null)
            return;
        // A squash still running would pull the scale back to one against the animation chosen
        // below.
        ClearTweener();
        if (_show != null)
            _show.Fall(ArtScaleRoot);
        else if (Battle.Instance.bossEntrance is { IsFalling: true } entrance)
            FlyOut(ArtScaleRoot, entrance);
        else
            AutoKillTweener(Stage.Tweens.Scale(ArtScaleRoot, BurstScale, BurstSeconds).OnDone(this, static enemy => enemy.Vanish()));
    }

    /// <summary>It sees a boss come down, and as he lands it is thrown out of the picture, turning over once.</summary>
    private void FlyOut(Transform art, BossEntrance entrance)
    {
        if (EntityId % AlarmedOneIn == 0)
            SimplePlayEffect("Alarmed", HeadPos);
        // An enemy exactly on the landing place has no direction, and normalizing a zero vector
        // gives NaN, so it flies to the right.
        var way = WPosition - entrance.Place;
        way = way == Vector2.Zero ? Vector2.UnitX : Vector2.Normalize(way);
        // The wave starts at the landing and needs time to arrive: landing in 1 second and 8 units
        // away gives 1 + 8 / 16 = 1.5, and _leavesIn becomes 2.
        var after = entrance.TimeToLand + Vector2.Distance(WPosition, entrance.Place) / WaveSpeed;
        _leavesIn = after + FlightSeconds;
        var flight = Stage.Tweens.MoveLocal(art, way * Flight, FlightSeconds).Delay(after);
        AutoKillTweener(flight.OnDone(this, static enemy => enemy.ShowArtRoot(false)));
        if (Body is { } body)
            AutoKillTweener(Stage.Tweens.Rotate(body, way.X < 0 ? 360 : -360, FlightSeconds).Delay(after));
    }

    /// <summary>
    /// Undoes what burst, flight and turning left on the art, since the same object is used for the
    /// next life.
    /// </summary>
    private void ResetArt(Transform art)
    {
        (art.LocalScale, art.LocalPosition) = (Vector2.One, Vector2.Zero);
        if (Body is { } body)
            body.LocalRotation = 0;
    }

    private void Vanish()
    {
        ShowArtRoot(false);
        SimplePlayEffect("Puff", WPosition);
    }

    /// <summary>
    /// The returned number is a fixed one, not the health that was lost.
    /// </summary>
    private int DieAtOnce(BaseWeapon? weapon)
    {
        const int toldDamage = 999999;
        _hp = 0;
        HpClear(weapon);
        return toldDamage;
    }

    private void UseLastSkills()
    {
        foreach (var id in tableData.DeadSkill)
            UseLastSkill(id);
        if (_levelBuffDeadSkill > 0)
            UseLastSkill(_levelBuffDeadSkill);
    }

    /// <summary>
    /// Monsters without skills have no controller until now; once made, it stays for their later
    /// lives.
    /// </summary>
    private void UseLastSkill(int id) => (Weapon ??= CreateWeaponControler()).ManualTriggerWeapon(id);
}
