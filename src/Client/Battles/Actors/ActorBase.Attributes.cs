using Gloamfield.Client.Battles.Weapons;

namespace Gloamfield.Client.Battles.Actors;

// What an actor can do, from its own values, its attributes and its buffs.
public abstract partial class ActorBase
{
    protected int _hp = 99999;
    protected int _maxHp = 99999;
    protected int _atk = 1;
    protected float _speed = 1;
    protected float _modifySpeed = 1;
    protected float _weight;
    protected float _knockBackRate;
    protected float bulletDmgRate = 1;
    protected float enemyBulletDmgUp;

    protected AttributeTable AttributeData { get; } = new();

    public int Hp => _hp;

    public int MaxHp => _maxHp + (int)buff.GetBuffData(ActorAttribute.MaxHp);

    public virtual int Atk => _atk + (int)buff.GetBuffData(ActorAttribute.Ap);

    public virtual float Speed => _speed * _modifySpeed * speedHold * buff.SpeedSlowDown;

    /// <summary>A factor of the speed that others set.</summary>
    public float ModifySpeed
    {
        set => _modifySpeed = value;
    }

    /// <summary>From 0 to 1: how little a blow moves it.</summary>
    public float Weight => _weight;

    /// <summary>Common enemies die of a single hit.</summary>
    public virtual bool GodKill => false;

    public virtual float KnockBackRate => _knockBackRate;

    /// <summary>The share that bullets hurt.</summary>
    public virtual float BulletDmgRate => bulletDmgRate;

    /// <summary>What its own bullets hurt more.</summary>
    public float EnemyBulletDmgUp => enemyBulletDmgUp;

    public virtual int CritProb => WholeTotal(ActorAttribute.CritProb);

    public virtual float CritValuePlus => Total(ActorAttribute.CritValuePlus);

    public virtual int SuperCritProb => WholeTotal(ActorAttribute.SuperCritProb);

    public virtual int SeckillProb => WholeTotal(ActorAttribute.SeckillProb);

    public virtual float ApReduce => Total(ActorAttribute.ApReduce);

    /// <summary>The share of damage that never arrives.</summary>
    public virtual float ApReducePercent => 0;

    public virtual float ApFinalPercent => Total(ActorAttribute.ApFinalPercent);

    public virtual float ApFinalPercent_BossElite => Total(ActorAttribute.ApFinalAdditionPercent_BossElite);

    /// <summary>Divides what buffs do to it.</summary>
    public virtual float BuffResist => 1;

    /// <summary>Kept by the hero, for weapons that aim at the nearest.</summary>
    public ActorBase? NearestEnemy { get; protected set; }

    public virtual Transform? AtkTarget => null;

    public void SetHp(int hp)
    {
        _hp = hp;
        UpdateHeadBar();
    }

    public float GetData(ActorAttribute attribute, AttriOriginType.Type origin = AttriOriginType.Type.All) =>
        AttributeData.Get(attribute, origin);

    public float GetBaseAttribute(ActorAttribute attribute) => GetData(attribute, AttriOriginType.Type.Base);

    public void SetData(ActorAttribute attribute, AttriOriginType.Type origin, float value) => AttributeData.Set(attribute, origin, value);

    public void UpdateData(ActorAttribute attribute, AttriOriginType.Type origin, float addValue) =>
        AttributeData.Add(attribute, origin, addValue);

    // Passives: the hero has them, and weapons ask their owner

    /// <summary>A passive has reached a level and says what it is worth in all.</summary>
    public virtual void PassiveLvUp(PassiveType type, float addition) { }

    /// <summary>The percentage points of a passive.</summary>
    public virtual float GetAddtionData(PassiveType type, float modify = 1) => 0;

    /// <summary>What a passive adds to a value.</summary>
    public float GetAdditionRatioAdd(float value, PassiveType type, float modify = 1) => value * GetAddtionData(type, modify) / 100;

    /// <summary>A value with what a passive adds to it.</summary>
    public float GetAdditionRatio(float value, PassiveType type, float modify = 1) => value + GetAdditionRatioAdd(value, type, modify);

    /// <summary>Which of a weapon's three special effects its equipment unlocks.</summary>
    public virtual bool[]? GetWeaponSpecialEff(int weaponId) => null;

    /// <summary>With what buffs add.</summary>
    protected float Total(ActorAttribute attribute) => GetData(attribute) + buff.GetBuffData(attribute);

    private int WholeTotal(ActorAttribute attribute) => (int)GetData(attribute) + (int)buff.GetBuffData(attribute);
}
