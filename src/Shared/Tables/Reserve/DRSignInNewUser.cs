namespace Gloamfield.Shared.Tables;

/// <summary>A day's gift for a new player. The game loads no such table.</summary>
public sealed class DRSignInNewUser : GameDataRowBase
{
    public Dictionary<int, int> Reward { get; private set; } = [];

    public override void Parse(string[] cells)
    {
        var cell = new CellReader(this, cells);
        Id = cell.Int();
        Reward = cell.IntMap(nameof(Reward));
    }
}
