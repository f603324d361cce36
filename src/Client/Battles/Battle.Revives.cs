using Gloamfield.Client.Battles.Drops;

namespace Gloamfield.Client.Battles;

// How a dead hero comes back.
public sealed partial class Battle
{
    /// <summary>Revives that the hero's equipment has given.</summary>
    public int EquipResurrectionCount { get; set; }

    /// <summary>Revives since this battle was entered.</summary>
    public int CurBattleResurrectionCount { get; private set; }

    /// <summary>The hero's level at the last one.</summary>
    public int CurBattleResurrectionLevel { get; private set; }

    /// <summary>Revives used in this level, as the server counts them.</summary>
    public int ResurrectionCount => ClientEntry.Global.RevivesUsed;

    /// <summary>Videos that have revived a hero today.</summary>
    public int ResurrectionToday => ClientEntry.Global._LevelRevive.ReviveToday;

    public bool HasAdResurrection => ResurrectionToday < ClientEntry.Global.ADResurrectionCount;

    /// <summary>What the next revive costs, in coins or in diamonds.</summary>
    public int GetResurrectionNeed(bool coin) => coin
        ? Utils.Game.GetLevelCoinRebornInitCount(levelType) + Utils.Game.GetLevelCoinRebornStep(levelType) * ResurrectionCount
        : Utils.Game.GetLevelDiamondRebornInitCount(levelType) + Utils.Game.GetLevelDiamondRebornStep(levelType) * ResurrectionCount;

    /// <summary>Brings the hero back and lets the battle go on.</summary>
    /// <param name="rate">Percent of health that the equipment gives; the other ways have their constants.</param>
    public void Resurrection(ResurrectionType type, float rate = 0)
    {
        if (controlHero is not { } hero)
            return;
        CurBattleResurrectionCount++;
        CurBattleResurrectionLevel = hero.Level;
        hero.Resurrection(type switch
        {
            ResurrectionType.AD => Const.GetTableFloatConst(ConstType.ADRebornAddHp),
            ResurrectionType.Coin => Const.GetTableFloatConst(ConstType.CoinRebornAddHp),
            ResurrectionType.Diamond => Const.GetTableFloatConst(ConstType.DiamondRebornAddHp),
            _ => rate,
        });
        if (type != ResurrectionType.Equip)
            PickBomb(kill: false, light: true);
        GameOver = false;
        CheckDiamond.Instance?.Reopen();
        ClientEntry.Global.SaveRevive(hero.Hp);
    }
}
