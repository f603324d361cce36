namespace Gloamfield.Shared.Tables;

/// <summary>Which level a daily special mode plays on which day; the last row that fits wins.</summary>
public sealed class DRLevelSpecialTime : GameDataRowBase
{
    /// <summary>Nothing reads it.</summary>
    public string Name { get; private set; } = "";

    /// <summary>The mode, a <see cref="TableDefine.Level.LevelType"/>.</summary>
    public int Type { get; private set; }

    /// <summary>Day of the month; 0 is every day.</summary>
    public int Time { get; private set; }

    /// <summary>Level that must be passed; 0 asks for none.</summary>
    public int Progress { get; private set; }

    /// <summary><see cref="DRLeveBuff"/> ids of the day's rules.</summary>
    public List<int> Term { get; private set; } = [];

    /// <summary>The <see cref="DRLevel"/> played.</summary>
    public int LevelID { get; private set; }

    public override void Parse(string[] cells)
    {
        var cell = new CellReader(this, cells);
        Id = cell.Int();
        Name = cell.Text();
        Type = cell.Int();
        Time = cell.Int();
        Progress = cell.Int();
        Term = cell.IntList();
        LevelID = cell.Int();
    }
}
