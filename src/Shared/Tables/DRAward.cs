namespace Gloamfield.Shared.Tables;

/// <summary>What the player's purchases have earned in total.</summary>
public sealed class DRAward : GameDataRowBase
{
    public string Desc { get; private set; } = "";

    /// <summary>Item id to count.</summary>
    public Dictionary<int, int> Content { get; private set; } = [];

    /// <summary>Dollars spent in all.</summary>
    public float Recharge { get; private set; }

    public override void Parse(string[] cells)
    {
        var cell = new CellReader(this, cells);
        Id = cell.Int();
        Desc = cell.Text();
        Content = cell.IntMap(nameof(Content));
        Recharge = cell.Float();
    }
}
