namespace Gloamfield.Shared.Tables;

/// <summary>A sound or a piece of music.</summary>
public sealed class DRAudio : GameDataRowBase
{
    /// <summary>Name it is played by; no two alike.</summary>
    public string Key { get; private set; } = "";

    /// <summary><see cref="TableDefine.Audio.Type"/>.</summary>
    public int Type { get; private set; }

    /// <summary>File below the sound folder.</summary>
    public string AudioRes { get; private set; } = "";

    /// <summary>Most that play at once.</summary>
    public int LimitCount { get; private set; }

    public override void Parse(string[] cells)
    {
        var cell = new CellReader(this, cells);
        Id = cell.Int();
        Key = cell.Text();
        Type = cell.Int();
        AudioRes = cell.Text();
        LimitCount = cell.Int();
    }
}
