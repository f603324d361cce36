namespace Gloamfield.Server.Shop.Chests;

/// <summary>Draws from a chest and keeps its promises.</summary>
/// <param name="missed">For each promise, by its number of draws, how many have gone by without it. It is kept up to date.</param>
public sealed class Pity(IEnumerable<Guarantee> promises, IDictionary<int, int> missed, Drops drops, Random dice)
{
    private readonly List<(int Draws, int DropId, HashSet<int> Prizes)> _rarestFirst = [.. promises
        .OrderByDescending(promise => promise.Draws)
        .Select(promise => (promise.Draws, promise.DropId, drops.Yields(promise.DropId).Select(prize => prize.type).ToHashSet()))];

    /// <param name="dropId">What is rolled unless a promise is due. Of two that are due, the other one stays so.</param>
    public List<DropInfo> Draw(int dropId)
    {
        foreach (var (draws, _, _) in _rarestFirst)
            missed[draws] = missed.TryGetValue(draws, out var before) ? before + 1 : 1;

        var due = _rarestFirst.FindIndex(promise => missed[promise.Draws] >= promise.Draws);
        var drawn = new List<DropInfo>();
        drops.Roll(due < 0 ? dropId : _rarestFirst[due].DropId, dice, drawn);

        foreach (var (draws, _, prizes) in _rarestFirst)
        {
            if (drawn.Exists(thing => prizes.Contains(thing.type)))
                missed[draws] = 0;
        }

        return drawn;
    }
}
