/*
 * Measures income by comparing what the player owns before and after an action, so sources needn't
 * report what they gave. Book adds one entry per good to a shared list, and ToString sums these by
 * good and source. Amounts are net: a source that gives 100 gold and spends 150 is booked as -50,
 * which the text leaves out.
 */
namespace Gloamfield.Balance.Course;

/// <summary>What a day has brought in, by source.</summary>
internal sealed class Ledger
{
    /// <summary>
    /// Keys count at their price in diamonds, so buying a key for 300 diamonds changes nothing.
    /// </summary>
    private static readonly (string Name, Func<long> Count)[] Goods =
    [
        ("gold", static () => Owned(ItemIds.Gold)),
        ("diamonds and keys", static () => Owned(ItemIds.Diamonds) + KeysInDiamonds()),
        ("drawings", static () => Utils.Table.LoadAll<DRItem>()
            .Where(static item => item.Type == (int)ItemType.EquipmentDrawing).Sum(static item => Owned(item.Id))),
    ];

    private readonly List<(string Good, string Source, long Amount)> _entries = [];

    /// <summary>What the player has more afterwards counts for the source.</summary>
    public void Book(string source, Action earn)
    {
        // Matched to Goods by index. If earn throws, nothing is booked.
        var before = Array.ConvertAll(Goods, static good => good.Count());
        earn();
        _entries.AddRange(Goods.Select((good, index) => (good.Name, source, good.Count() - before[index])));
    }

    /// <summary>"gold 900 (Patrols 600, Tasks 300); ..."</summary>
    public override string ToString() => string.Join("; ", _entries.Where(static entry => entry.Amount > 0)
        .GroupBy(static entry => entry.Good).OrderBy(static good => good.Key).Select(static good =>
        {
            // Repeated bookings add up: Battles with 100 and 200 show as 300.
            var sources = good.AggregateBy(static entry => entry.Source, 0L, static (sum, entry) => sum + entry.Amount)
                .OrderByDescending(static source => source.Value).Select(static source => $"{source.Key} {source.Value}");
            return $"{good.Key} {good.Sum(static entry => entry.Amount)} ({string.Join(", ", sources)})";
        }));

    private static long Owned(int item) => ClientEntry.Global.GetOwned(item);

    private static long KeysInDiamonds() => Utils.Table.LoadAll<DRShop>()
        .Where(static row => row is { IsShow: 1, ItemId: > 0 }).Sum(static chest => Owned(chest.ItemId) * (long)chest.Price);
}
