namespace Gloamfield.Client.Battles.Weapons;

/// <summary>Who carries a weapon.</summary>
public enum WeaponActorType { Hero, Pet, Enemy }

/// <summary>What a row of the weapon table is.</summary>
public enum WeaponGroupType { Normal = 1, Passive, Super, Monster, PetNormal, PetSuper }

/// <summary>When a weapon may be offered: never, always, or once a level is passed.</summary>
public enum WeaponAppearConditions { NoShow, Appear, FuncLock }

/// <summary>What a passive item improves.</summary>
public enum PassiveType
{
    Invalid,
    HpUp,
    ExpUp,
    GoldUp,
    AddHpP5S,
    Duration,
    Range,
    PickRange,
    Speed,
    ProjectileSpeed,
    Cooldown,
    DamageUp,
    ReduceUp,
    Count,
}
