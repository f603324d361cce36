namespace Gloamfield.Shared.Tables;

/// <summary>A medal box of the tasks, or a level of achievement.</summary>
public sealed class DRActivity : GameDataRowBase
{
    /// <summary><see cref="TableDefine.TaskType"/> whose medals fill it.</summary>
    public int Type { get; private set; }

    public int MedalsNum { get; private set; }
    public Dictionary<int, int> Award { get; private set; } = [];
    public string Icon { get; private set; } = "";

    /// <summary>Achievement level shown.</summary>
    public int Level { get; private set; }

    public override void Parse(string[] cells)
    {
        var cell = new CellReader(this, cells);
        Id = cell.Int();
        Type = cell.Int();
        MedalsNum = cell.Int();
        Award = cell.IntMap(nameof(Award));
        Icon = cell.Text();
        Level = cell.Int();
    }
}
