namespace Gloamfield.Shared.Schema.Protocol;

/// <summary>What can be ordered in the store.</summary>
public enum OrderType
{
    Diamond = 1,
    ChaptersGift = 2,
    MonthCard = 3,
    DailyGift = 4,
    Fund = 5,
    GoldenPig = 6,
    LimitedGift = 7,
    LockPet = 8,
    BattlePass = 9,
}
