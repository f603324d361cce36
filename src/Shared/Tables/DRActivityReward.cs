/*
 * Fills a row from its cells in the order id, Content, Tittle; malformed entries of Content are
 * logged and left out.
 */
namespace Gloamfield.Shared.Tables;

/// <summary>A reward that the main screen recommends.</summary>
public sealed class DRActivityReward : GameDataRowBase
{
    public Dictionary<int, int> Content { get; private set; } = [];
    public string Tittle { get; private set; } = "";

    public override void Parse(string[] cells)
    {
        var cell = new CellReader(this, cells);
        Id = cell.Int();
        Content = cell.IntMap(nameof(Content));
        Tittle = cell.Text();
    }
}
