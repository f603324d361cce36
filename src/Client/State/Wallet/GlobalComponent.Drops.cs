namespace Gloamfield.Client.State;

public sealed partial class GlobalComponent
{
    private readonly Drops _drops = new(Utils.Table.Load<DRDrop>, message => Utils.Debugger.LogError(message));

    /// <summary>Rolls one drop row after the other and adds what falls to <paramref name="result"/>.</summary>
    public void ProcessDropList(List<int> dropIds, List<DropInfo> result)
    {
        foreach (var id in dropIds)
            ProcessDropData(id, result);
    }

    /// <summary>Rolls a drop row and adds what falls to <paramref name="result"/>.</summary>
    public void ProcessDropData(int dropId, List<DropInfo> result) => _drops.Roll(dropId, Utils.Chance, result);

    /// <summary>Everything that a drop row can give.</summary>
    public List<DropInfo> GetDropYields(int dropId) => _drops.Yields(dropId);

    public Odds? GetOdds(int dropId) => Utils.Table.Load<DRDrop>(dropId) is { } row ? Odds.Of(row, _drops) : null;
}
