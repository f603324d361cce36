/*
 * Holds one table row, which Parse fills from its text cells; a key talent's price sits in the
 * DREvolved step whose KeyEVO points here.
 */
namespace Gloamfield.Shared.Tables;

/// <summary>A key talent, or a privilege that watching advertisements earns.</summary>
public sealed class DRKeyEvolved : GameDataRowBase
{
    public string Name { get; private set; } = "";
    public string Icon { get; private set; } = "";
    public string Desc { get; private set; } = "";
    public string Effect { get; private set; } = "";

    /// <summary>Attribute to value.</summary>
    public Dictionary<int, float> Attribute { get; private set; } = [];

    /// <summary>Nothing reads it.</summary>
    public int UnlockLv { get; private set; }

    public override void Parse(string[] cells)
    {
        var cell = new CellReader(this, cells);
        // These reads name no column, so their order alone ties cells to properties; it must
        // change together with the table's columns.
        Id = cell.Int();
        Name = cell.Text();
        Icon = cell.Text();
        Desc = cell.Text();
        Effect = cell.Text();
        Attribute = cell.FloatMap(nameof(Attribute));
        UnlockLv = cell.Int();
    }
}
