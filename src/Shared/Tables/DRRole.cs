namespace Gloamfield.Shared.Tables;

/// <summary>A hero to play.</summary>
public sealed class DRRole : GameDataRowBase
{
    public string Name { get; private set; } = "";

    /// <summary>Picture in the top bar.</summary>
    public string Head { get; private set; } = "";

    public string Icon { get; private set; } = "";
    public string Desc { get; private set; } = "";
    public int Quality { get; private set; }

    /// <summary>Marked as something special.</summary>
    public bool IsRankS { get; private set; }

    /// <summary>Its skeleton, and its template among the hero entities.</summary>
    public string Model { get; private set; } = "";

    /// <summary>Nothing reads it.</summary>
    public bool IsDefault { get; private set; }

    /// <summary>Item id to count.</summary>
    public Dictionary<int, int> UnlockItem { get; private set; } = [];

    public override void Parse(string[] cells)
    {
        var cell = new CellReader(this, cells);
        Id = cell.Int();
        Name = cell.Text();
        Head = cell.Text();
        Icon = cell.Text();
        Desc = cell.Text();
        Quality = cell.Int();
        IsRankS = cell.Bool();
        Model = cell.Text();
        IsDefault = cell.Bool();
        UnlockItem = cell.IntMap(nameof(UnlockItem));
    }
}
