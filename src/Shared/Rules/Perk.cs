namespace Gloamfield.Shared.Rules;

/// <summary>What the track of watched films can add for good. The numbers are those of the hero's attributes.</summary>
public enum Perk
{
    DiamondBoxCount = 35,
    ADBombCount = 36,
    ShopFreeGoldCount = 37,
    ADMagnetCount = 38,
    ShopFreeDiamondCount = 39,
    ADResurrectionCount = 40,
    ADSkillTurnTableCount = 41,
    NormalBoxADTime = 42,
    AdvancedBoxADTime = 43,
    ResurrectionInvincible = 44,
    AddPatrolIncome = 45,
    AddBattleSetttleGold = 46,
}
