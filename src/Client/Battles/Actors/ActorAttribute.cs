namespace Gloamfield.Client.Battles.Actors;

/// <summary>What can be raised in an actor. Rates are fractions, chances are in 1000; the numbers stand in the tables.</summary>
public enum ActorAttribute
{
    Ap = 1,
    MaxHp = 2,

    /// <summary>Points off every hit.</summary>
    ApReduce = 3,

    HpRecoverValue_Meat = 4,
    HpRecoverPercent_Meat = 5,

    /// <summary>Above 0: the battle begins with a weapon choice.</summary>
    Talent = 6,

    EntityMoveSpeed = 7,

    /// <summary>Health that a new level gives back.</summary>
    HpRecoverPercent_LevelUp = 8,

    /// <summary>Deadly blows that leave one hit point.</summary>
    DyingInvincible = 9,

    /// <summary>Free rerolls of the weapon choice.</summary>
    Reselect = 10,

    // Every so many kills drop something special
    MonsterHunter = 11,
    MonsterDevourer = 12,
    MonsterPredator = 13,
    MonsterResearcher = 14,

    CritProb = 15,
    CritValuePlus = 16,
    SuperCritProb = 17,

    /// <summary>Seconds off every cool-down.</summary>
    CdTimeRateReduce = 18,

    EquipmentPercent_BaseValue = 19,
    DarkView = 20,
    ApRate = 21,
    MaxHpRate = 22,

    /// <summary>Kills a common enemy at once.</summary>
    SeckillProb = 23,

    ApFinalAdditionPercent_BossElite = 24,
    AllRecoverUp = 25,
    BulletShapeRate = 26,
    BulletSpeedRate = 27,
    ApFinalPercent = 28,
    CdTimeRate = 29,
    EntityMoveSpeedRate = 30,
    ExpRate = 31,

    /// <summary>Seconds that weapons last longer.</summary>
    Duration = 32,

    PetHpRate = 33,
    PetAtkRate = 34,
    DiamondBoxCount = 35,
    ADBombCount = 36,
    ShopFreeGoldCount = 37,
    ADMagnetCount = 38,
    ShopFreeDiamondCount = 39,
    ADResurrectionCount = 40,
    ADSkillTurnTableCount = 41,
    NormalBoxADTime = 42,
    AdvancedBoxADTime = 43,

    /// <summary>Seconds.</summary>
    ResurrectionInvincible = 44,

    AddPatrolIncome = 45,
    AddBattleSetttleGold = 46,

    Count = 47,
}
