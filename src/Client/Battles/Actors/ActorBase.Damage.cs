using Gloamfield.Client.Battles.Weapons;
using Gloamfield.Engine.Graphics;
using Gloamfield.Engine.Motion;
using Gloamfield.Engine.Skeletons;

namespace Gloamfield.Client.Battles.Actors;

// How an actor is hit, healed and killed.
public abstract partial class ActorBase
{
    private const float PopDamageInterval = 0.1f; // seconds between two numbers over one actor
    private const float FaceAngle = 30; // degrees to either side that count as straight ahead
    private const float CritFactor = 1.5f;
    private const float SuperCritFactor = 10;

    private readonly IntervalTime _hurtTime = new(0.25f);
    private double _lastPopDamageTime = double.NegativeInfinity;
    private double _nextStayDamage;

    /// <summary>What the hero's hits straight ahead hurt more.</summary>
    protected float FaceAtkUp { get; set; }

    /// <summary>Multiplies all healing.</summary>
    protected float DoubleRecovery { get; set; } = 1;

    /// <summary>Percent that an equipment effect takes off bullets, and what each bullet takes off that.</summary>
    protected (float Rate, float Reduce) BulletDmgEquipEff { get; set; }

    // IAtkable

    public void AddBuffCustom(ActorBase attacker, int buffId) => AddBuff(buffId, attacker);

    public virtual int TakeDamage(ActorBase attacker, BaseWeapon weapon, float share = 1)
    {
        if (IsDead)
            return 0;
        weapon.PlayHitSound();
        var damage = (int)Math.Ceiling((double)share * weapon.damage);
        if (!IsHero && attacker.FaceAtkUp > 0 && attacker.IsFacing(WPosition))
            damage += (int)(attacker.FaceAtkUp * damage);
        if (weapon.BulletWeapon)
            damage = TakeBullet(damage);

        var result = TakeDamage(attacker, damage, weapon);

        if (weapon.BuffID > 0)
            AddBuff(weapon.BuffID, attacker);
        if (!IsDead && !IsHero && !neverRetreat && weapon.KnockBack > 0)
            ActorRepel(weapon.KnockBack * weapon.BeatBackPower, weapon.TF.Position);
        return result;
    }

    public virtual int TakeDamage(ActorBase attacker, int damage, BaseWeapon? weapon)
    {
        if (IsDead || CheckShild())
            return 0;
        var value = CaleDamage(attacker, damage, out var kind);
        if (kind == PopTextType.Seckill)
        {
            _hp = 0;
            Battle.Instance.PopText(kind, value, HeadPos, 0, throttle: false);
            DeadAnimation();
            OnDead(KillType.Hero, weapon);
        }
        else
        {
            ChangeHpDataAndHeadBar(value, kind, attacker.Atk, weapon);
        }

        return value;
    }

    public bool CheckDamageTime(float interval)
    {
        var now = Stage.Clock.GameTime;
        if (now < _nextStayDamage)
            return false;
        _nextStayDamage = now + interval;
        return true;
    }

    public void AddTweener(Tween tween) => AutoKillTweener(_carrier = tween);

    // Other ways to lose and gain health

    /// <summary>A loss that only a shield keeps off.</summary>
    /// <param name="attackerAttack">Sets how large the number is shown.</param>
    public virtual void Hurt(int damage, int attackerAttack)
    {
        if (CheckShild())
            return;
        ChangeHpDataAndHeadBar(damage, PopTextType.NormalDmg, attackerAttack, null);
    }

    /// <summary>The blast of a bomb: no shield, no number.</summary>
    public virtual void BombActor(int damage)
    {
        if (IsDead)
            return;
        LoseHp(damage);
        if (_hp >= 1)
            return;
        DeadAnimation();
        OnDead(KillType.Bomb, null);
    }

    /// <summary>The dead are not healed.</summary>
    public void RecoveryHp(int amount)
    {
        if (IsDead)
            return;
        var healed = (int)((DoubleRecovery + MathF.Max(0, GetData(ActorAttribute.AllRecoverUp))) * amount);
        healed = Math.Min(healed, _maxHp - _hp);
        if (healed <= 0)
            return;
        SetHp(_hp + healed);
        Battle.Instance.PopText(PopTextType.Treatment, healed, HeadPos, 0, throttle: false);
    }

    /// <summary>No health is left.</summary>
    public virtual void HpClear(BaseWeapon? weapon)
    {
        DeadAnimation();
        OnDead(KillType.Hero, weapon);
    }

    public virtual void OnDead(KillType killType, BaseWeapon? weapon)
    {
        IsDead = true;
        ReleaseShild();
        _skillRangeDetect?.ClearCircle();
        buff.Clear();
    }

    /// <summary>Lets a picture grow whiter, by up to 1, over some time.</summary>
    public void TweenFillPhase(Sprite picture, float target, float seconds, Action? done = null)
    {
        var fill = Stage.Tweens.Value(picture, 0, target, seconds, static (picture, white) => picture.Flash = white);
        AutoKillTweener(done == null ? fill : fill.OnDone(done));
    }

    // What the hero and the enemies add

    public virtual void BulletHurtEvent() { }

    /// <summary>It has dealt a critical hit.</summary>
    public virtual void HappenCrit(ActorBase target) { }

    /// <summary>How much more its hits hurt the healthy.</summary>
    /// <param name="perHp">For each so many percent of health.</param>
    public virtual float HitDmgUpByHpValue(out float perHp) => perHp = 0;

    /// <summary>How hard it hits the unhurt once more, in percent.</summary>
    /// <param name="count">So often.</param>
    public virtual float AdditionalDamage(out int count) => count = 0;

    protected virtual void HurtAnimation() { }

    protected virtual void DeadAnimation() { }

    protected virtual void UpdateHeadBar() { }

    protected void ChangeHpDataAndHeadBar(int damage, PopTextType kind, int attackerAttack, BaseWeapon? weapon)
    {
        if (damage == 0 || IsDead)
            return;
        if (!IsHero)
            PopDamage(damage, kind, attackerAttack < 1 ? -1 : (float)damage / attackerAttack, weapon?.HurtsOverTime == true);
        LoseHp(damage);
        if (_hp <= 0)
            HpClear(weapon);
    }

    private void LoseHp(int damage)
    {
        SetHp(Math.Clamp(_hp - damage, 0, MaxHp));
        HurtChangeFillColor();
        HurtAnimation();
    }

    /// <summary>Works out a hit: its kind by chance, its size by what both can do.</summary>
    private int CaleDamage(ActorBase attacker, int weaponDamage, out PopTextType kind)
    {
        var isCommon = GetActorType is ActorType.EnemyNormal or ActorType.EnemySummon;
        if (isCommon && Happens(attacker.SeckillProb))
        {
            kind = PopTextType.Seckill;
            return 0;
        }

        var factor = (attacker.ApFinalPercent + 1) * (1 - ApReducePercent);
        if (GetActorType is ActorType.EnemyElite or ActorType.EnemyEliteEx or ActorType.EnemyBoss)
            factor *= 1 + MathF.Max(0, attacker.ApFinalPercent_BossElite);
        if (Happens(attacker.SuperCritProb))
        {
            kind = PopTextType.SuperCirtDmg;
            factor *= SuperCritFactor;
        }
        else if (Happens(attacker.CritProb))
        {
            kind = PopTextType.CritDmg;
            attacker.HappenCrit(this);
            factor *= attacker.CritValuePlus + CritFactor;
        }
        else
        {
            kind = PopTextType.NormalDmg;
        }

        return Math.Max(1, (int)MathF.Ceiling((weaponDamage - ApReduce) * factor));
    }

    private static bool Happens(int perMille) => perMille > 0 && Utils.Probability(perMille, 1000);

    private int TakeBullet(int damage)
    {
        if (BulletDmgEquipEff.Rate > 0)
            BulletDmgEquipEff = BulletDmgEquipEff with { Rate = MathF.Max(0, BulletDmgEquipEff.Rate - BulletDmgEquipEff.Reduce) };
        BulletHurtEvent();
        return (int)(BulletDmgRate * damage);
    }

    private bool IsFacing(Vector2 target)
    {
        var seen = OrientationRight ? Vector2.UnitX : -Vector2.UnitX;
        var ahead = CurFaceDir == Vector2.Zero ? seen : CurFaceDir; // until the first step
        return MathF.Abs(Utils.Math.VectorAngle(ahead, target - WPosition)) < FaceAngle;
    }

    private void PopDamage(int damage, PopTextType kind, float multiple, bool isLasting)
    {
        var now = Stage.Clock.GameTime;
        if (now - _lastPopDamageTime <= PopDamageInterval)
            return;
        _lastPopDamageTime = now;
        if (Battle.Instance.PopEnemyDamageProbability())
            Battle.Instance.PopText(kind, damage, HeadPos, multiple, throttle: true, isLasting);
    }

    /// <summary>Whoever is hit lights up.</summary>
    private void HurtChangeFillColor()
    {
        if (_hurtTime.Invalid())
            return;
        (artSprite as Hop)?.Hit(Vector2.Zero);
        SkeletalAnim?.Hit();
    }
}
