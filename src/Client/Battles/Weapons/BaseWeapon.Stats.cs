using Gloamfield.Client.Battles.Actors;

namespace Gloamfield.Client.Battles.Weapons;

// What the weapon can do now. It is worked out at each question, so that whatever the hero gains helps at once.
public abstract partial class BaseWeapon
{
    private const float MostCooldownRate = 0.8f;
    private const float LeastCooldown = 0.001f;

    // Of the level
    private float _dmgParam;
    private int _damage = 100;
    private float _useTime;
    private float _cooldown = 2;
    private float _duration = 1;
    private float _range = 1;
    private float _speed = 1;

    // Special effects change these; they last, whatever the level

    protected int EffectAmount { get; set; }

    public int EffectpassthroughAmout { get; protected set; }

    protected float EffectDestoryDistance { get; set; }

    protected float effectExistTime { get; set; }

    protected float speedModify { get; set; } = 1;

    protected float damageModify { get; set; } = 1;

    protected float Effect_rangeModify { get; set; } = 1;

    /// <summary>Seconds off the cool-down.</summary>
    protected float cooldownModify { get; set; }

    /// <summary>Percentage points off the cool-down.</summary>
    protected float cooldownModifyRate { get; set; }

    /// <summary>The share of the owner's health that a hit gives back.</summary>
    public float EffectLifeRecovery { get; protected set; }

    /// <summary>Multiplies the knock-back.</summary>
    public float BeatBackPower { get; protected set; } = 1;

    /// <summary>Given to everybody it hits; 0 for none.</summary>
    public int BuffID { get; protected set; }

    // Of the level, set by each kind in GetData

    /// <summary>How many things one emission throws.</summary>
    public int Amount { get; protected set; } = 1;

    /// <summary>How far they fly.</summary>
    public float Distance { get; protected set; } = 20;

    /// <summary>How many targets each passes through.</summary>
    public int Passthrough { get; protected set; }

    /// <summary>How far a hit throws back: as the row says, unless a kind knows better.</summary>
    protected float knockBack { get; set; }

    /// <summary>The damage of one hit.</summary>
    public int damage
    {
        get
        {
            if (Owner.IsHero)
                return (int)MathF.Ceiling(Owner.GetAdditionRatio(ScaledAttack(), PassiveType.DamageUp) * damageModify);
            return BulletWeapon ? (int)MathF.Ceiling(_damage * (1 + Owner.EnemyBulletDmgUp)) : _damage;
        }
    }

    public float range => _range * Enlargement;

    /// <summary>How many times as large as its level says everything is that it brings.</summary>
    protected float Enlargement
    {
        get
        {
            var times = 1 + MathF.Max(0, Owner.GetData(ActorAttribute.BulletShapeRate));
            if (Owner.IsHero)
                times = Owner.GetAdditionRatio(times, PassiveType.Range, RangeRateModify) * Effect_rangeModify;
            return times * GM_SizeRate;
        }
    }

    public float speed
    {
        get
        {
            if (!Owner.IsHero)
                return _speed * speedModify;
            var raised = _speed * (1 + MathF.Max(0, Owner.GetData(ActorAttribute.BulletSpeedRate)));
            return Owner.GetAdditionRatio(raised, PassiveType.ProjectileSpeed) * speedModify;
        }
    }

    public float duration
    {
        get
        {
            var value = _duration;
            if (Owner.IsHero)
                value = Owner.GetAdditionRatio(value, PassiveType.Duration, DurationRateModify) + Owner.GetData(ActorAttribute.Duration);
            return value + effectExistTime;
        }
    }

    public virtual float cooldown
    {
        get
        {
            if (!Owner.IsHero)
                return _cooldown;
            var seconds = _cooldown - cooldownModify - Owner.GetData(ActorAttribute.CdTimeRateReduce);
            var rate = (Owner.GetAddtionData(PassiveType.Cooldown) + cooldownModifyRate) / 100 + Owner.GetData(ActorAttribute.CdTimeRate);
            seconds *= 1 - MathF.Min(rate, MostCooldownRate);
            return seconds < 0 ? LeastCooldown : seconds;
        }
    }

    /// <summary>Seconds from shot to shot.</summary>
    public float RealCoolDown => cooldown + _useTime;

    public float KnockBack => knockBack * (1 + MathF.Max(0, Owner.KnockBackRate));

    /// <summary>How far it throws whom it kills.</summary>
    public float DeadKnockback => TableData.DeadKnockback;

    /// <summary>Its hits count as bullets, which some armour stops.</summary>
    public bool BulletWeapon => GetWeaponType() == WeaponType.EnemyBallistic;

    private int ScaledAttack() => (int)MathF.Ceiling(_dmgParam * Owner.Atk);
}
