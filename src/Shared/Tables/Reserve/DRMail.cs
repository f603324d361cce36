/*
 * Holds one letter with its attachments and its lists of times, levels and versions. The base
 * splits a line into cells and Parse replaces the empty defaults with what they hold.
 */
namespace Gloamfield.Shared.Tables;

/// <summary>A letter, and who gets it when. The game loads no such table.</summary>
public sealed class DRMail : GameDataRowBase
{
    public int MailId { get; private set; }
    public string Title { get; private set; } = "";
    public string Content { get; private set; } = "";
    public Dictionary<int, int> Attach { get; private set; } = [];
    public List<long> Time { get; private set; } = [];
    public List<int> Level { get; private set; } = [];
    public List<long> ResignTime { get; private set; } = [];
    public List<int> Version { get; private set; } = [];

    public override void Parse(string[] cells)
    {
        // Cells are read in column order. Time and ResignTime are lists of long, Level and Version
        // lists of int, so each needs its own reading call.
        var cell = new CellReader(this, cells);
        Id = cell.Int();
        MailId = cell.Int();
        Title = cell.Text();
        Content = cell.Text();
        Attach = cell.IntMap(nameof(Attach));
        Time = cell.LongList();
        Level = cell.IntList();
        ResignTime = cell.LongList();
        Version = cell.IntList();
    }
}
