using Gloamfield.Client.Battles.Weapons;

namespace Gloamfield.Client.Battles.Actors;

// How the hero grows in a battle.
public sealed partial class Hero
{
    private DRFightLevelExp? _curLevUpTable;

    public int Level { get; private set; } = 1;

    /// <summary>Experience since the last level.</summary>
    public int Exp { get; private set; }

    /// <summary>What the level needs in all, by the table.</summary>
    public int FullExp => LevelTable.Exp;

    /// <summary>What it needs under the rules of this battle.</summary>
    public int ExpNeeded => Math.Max(1, (int)(_levUpExpRate * FullExp));

    /// <summary>How many of the offered choices are weapons for sure.</summary>
    public int SpecifySkillCount => LevelTable.SpecifySkill;

    public List<int> WeightsSkill => LevelTable.WeightsSkill;

    private DRFightLevelExp LevelTable => _curLevUpTable ??= Utils.Table.Load<DRFightLevelExp>(Level)!;

    /// <summary>What the hero makes of some experience.</summary>
    public int ExpWorth(int exp) => (int)GetAdditionRatio(exp * (1 + MathF.Max(0, GetData(ActorAttribute.ExpRate))), PassiveType.ExpUp);

    /// <returns>The levels gained.</returns>
    public int AddExp(int exp)
    {
        if (Battle.Instance.GM_FixedLv)
            return 0;
        var before = Level;
        Exp += ExpWorth(exp);
        while (Exp >= ExpNeeded && GrowUp())
        {
        }

        return Level - before;
    }

    public void GM_AddLevel() => SetLevel(Level + 1, Exp);

    /// <returns>False at the last level of the table: there experience only gathers.</returns>
    private bool GrowUp()
    {
        var needed = ExpNeeded;
        if (!SetLevel(Level + 1, Exp - needed))
            return false;
        ClientEntry.Global.MDEvent_ExpLevelUP(Level);
        var healed = GetData(ActorAttribute.HpRecoverPercent_LevelUp);
        if (healed > 0)
            RecoveryHp((int)(healed * MaxHp));
        return true;
    }

    private bool SetLevel(int level, int exp)
    {
        if (Utils.Table.Load<DRFightLevelExp>(level) is not { } row)
            return false;
        (Level, Exp, _curLevUpTable) = (level, exp, row);
        return true;
    }
}
