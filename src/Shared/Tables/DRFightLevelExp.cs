namespace Gloamfield.Shared.Tables;

/// <summary>The hero's levels inside one battle; the id is the level.</summary>
public sealed class DRFightLevelExp : GameDataRowBase
{
    /// <summary>Experience from this level to the next.</summary>
    public int Exp { get; private set; }

    /// <summary>How many of the offered choices come from the weapons first.</summary>
    public int SpecifySkill { get; private set; }

    /// <summary>For the remaining choices: weight of a weapon, weight of a passive.</summary>
    public List<int> WeightsSkill { get; private set; } = [];

    public override void Parse(string[] cells)
    {
        var cell = new CellReader(this, cells);
        Id = cell.Int();
        Exp = cell.Int();
        SpecifySkill = cell.Int();
        WeightsSkill = cell.IntList();
    }
}
