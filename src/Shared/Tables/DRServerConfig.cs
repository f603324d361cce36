/*
 * Fills one server entry from a row of text cells in a single pass.
 */
namespace Gloamfield.Shared.Tables;

/// <summary>Base addresses of the HTTP request layer.</summary>
public sealed class DRServerConfig : GameDataRowBase
{
    public string Name { get; private set; } = "";
    public bool IsShow { get; private set; }
    public string Url { get; private set; } = "";
    public bool IsDefault { get; private set; }

    public override void Parse(string[] cells)
    {
        var cell = new CellReader(this, cells);
        // No read names its column, so swapping the two text reads would put the address into
        // Name.
        Id = cell.Int();
        Name = cell.Text();
        IsShow = cell.Bool();
        Url = cell.Text();
        IsDefault = cell.Bool();
    }
}
