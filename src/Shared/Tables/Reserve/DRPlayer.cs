namespace Gloamfield.Shared.Tables;

/// <summary>A player by key. The game loads no such table.</summary>
public sealed class DRPlayer : GameDataRowBase
{
    public string Key { get; private set; } = "";

    public override void Parse(string[] cells)
    {
        var cell = new CellReader(this, cells);
        Id = cell.Int();
        Key = cell.Text();
    }
}
