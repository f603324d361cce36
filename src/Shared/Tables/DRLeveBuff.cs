namespace Gloamfield.Shared.Tables;

/// <summary>A rule that bends a whole battle, for better or worse.</summary>
public sealed class DRLeveBuff : GameDataRowBase
{
    public string Name { get; private set; } = "";
    public string Icon { get; private set; } = "";

    /// <summary>Its text takes <see cref="Param1"/> for {0} and <see cref="Param2"/> for {1}.</summary>
    public string Desc { get; private set; } = "";

    /// <summary>1 to 99 help the player, 100 and up do not.</summary>
    public int Type { get; private set; }

    public float Param1 { get; private set; }
    public float Param2 { get; private set; }

    public override void Parse(string[] cells)
    {
        var cell = new CellReader(this, cells);
        Id = cell.Int();
        Name = cell.Text();
        Icon = cell.Text();
        Desc = cell.Text();
        Type = cell.Int();
        Param1 = cell.Float();
        Param2 = cell.Float();
    }
}
