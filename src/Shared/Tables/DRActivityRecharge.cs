namespace Gloamfield.Shared.Tables;

/// <summary>A step of the spending events.</summary>
public sealed class DRActivityRecharge : GameDataRowBase
{
    /// <summary>1 counts dollars, 2 diamonds.</summary>
    public int Type { get; private set; }

    /// <summary>Nothing reads it.</summary>
    public string Desc { get; private set; } = "";

    public Dictionary<int, int> Award { get; private set; } = [];

    /// <summary>Amount to reach.</summary>
    public float Recharge { get; private set; }

    public override void Parse(string[] cells)
    {
        var cell = new CellReader(this, cells);
        Id = cell.Int();
        Type = cell.Int();
        Desc = cell.Text();
        Award = cell.IntMap(nameof(Award));
        Recharge = cell.Float();
    }
}
