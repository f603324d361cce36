/*
 * Turns drop row ids into the items that fall, appended to a list that the caller supplies. Each
 * id is looked up through a cache of parsed rows, then rolled as often as the row's pass count
 * says. A nested row picks one other row by weight and rolls that instead, recursively, until a
 * plain row is reached, whose drop type decides which entries fall. An unknown id or a failed pick
 * adds nothing.
 */
using Gloamfield.Client.Util;
using Gloamfield.Shared.Tables;
using static Gloamfield.Shared.Tables.TableDefine;

namespace Gloamfield.Client.State;

public sealed partial class GlobalComponent
{
    private const int MostNestedRolls = 10;

    private readonly Dictionary<int, DropRoll> _dropRolls = [];

    /// <summary>Rolls one drop row after the other and adds what falls to <paramref name="result"/>.</summary>
    public void ProcessDropList(List<int> dropIds, List<DropInfo> result)
    {
        foreach (var id in dropIds)
            ProcessDropData(id, result);
    }

    /// <summary>Rolls a drop row and adds what falls to <paramref name="result"/>.</summary>
    public void ProcessDropData(int dropId, List<DropInfo> result)
    {
        if (FindDrop(dropId) is not { } drop)
            return;
        for (var pass = 0; pass < drop.Passes; pass++)
        {
            // Starts anew for each pass and is shared by reference through the whole recursion, so
            // it counts all nested rolls of that pass, not the depth.
            var nestedRolls = 0;
            Roll(drop, result, ref nestedRolls);
        }
    }

    private void Roll(DropRoll drop, List<DropInfo> result, ref int nestedRolls)
    {
        if (!drop.IsNested)
        {
            AddItems(drop, result);
            return;
        }

        // Stops rows that lead back to themselves: the eleventh nested roll of a pass is logged
        // and gives nothing.
        if (++nestedRolls > MostNestedRolls)
        {
            Utils.Debugger.LogError("掉落表循环嵌套次数过多");
            return;
        }

        // In a nested row, type holds the id of another drop row, not of an item.
        if (!TryPick(drop, out var chosen) || FindDrop(chosen.type) is not { } next)
            return;
        for (var pass = 0; pass < next.Passes; pass++)
            Roll(next, result, ref nestedRolls);
    }

    private static void AddItems(DropRoll drop, List<DropInfo> result)
    {
        switch (drop.Type)
        {
            case DropType.MustFall:
                foreach (var entry in drop.Entries)
                    Add(entry, result);
                break;
            case DropType.RandomOne:
                if (TryPick(drop, out var chosen))
                    Add(chosen, result);
                break;
            case DropType.RandomAlone:
                // Each entry has its own chance out of 100, so several can fall in one roll, or
                // none.
                foreach (var entry in drop.Entries)
                {
                    if (Utils.Probability(entry.weight, 100))
                        Add(entry, result);
                }

                break;
        }
    }

    /// <summary>An entry without an item takes its share of the chance and gives nothing.</summary>
    private static void Add(DropInfo entry, List<DropInfo> result)
    {
        if (entry is { type: > 0, count: > 0 })
            result.Add(entry);
    }

    private static bool TryPick(DropRoll drop, out DropInfo chosen)
    {
        // Walks the weights until the number falls inside one: with 30 and 70, a 45 misses the
        // first, becomes 15 and lands in the second. Without entries nothing is chosen.
        var left = Utils.RandomInt(0, drop.TotalWeight);
        foreach (var entry in drop.Entries)
        {
            if (left < entry.weight)
            {
                chosen = entry;
                return true;
            }

            left -= entry.weight;
        }

        chosen = default;
        return false;
    }

    private DropRoll? FindDrop(int dropId)
    {
        if (_dropRolls.TryGetValue(dropId, out var known))
            return known;
        // Rows that exist are cached; a missing id is looked up again on each call.
        return Utils.Table.Load<DRDrop>(dropId) is { } row ? _dropRolls[dropId] = new DropRoll(row) : null;
    }

    /// <summary>A drop row, its texts read once: things drop by the dozen in every second of a battle.</summary>
    private sealed class DropRoll
    {
        public DropRoll(DRDrop row)
        {
            Type = (DropType)row.DropType;
            Passes = row.Count;
            IsNested = row.DropIDWeight.Count > 0;
            foreach (var text in IsNested ? row.DropIDWeight : row.DropWeight)
            {
                if (text.Length == 0)
                    continue;
                var numbers = EntryText.ReadBracketed(text);
                if (IsNested && numbers.Length == 2)
                    Add(new DropInfo(numbers[0], 1, numbers[1]));
                else if (!IsNested && numbers.Length == 3)
                    Add(new DropInfo(numbers[0], numbers[1], numbers[2]));
            }
        }

        public DropType Type { get; }

        public int Passes { get; }

        /// <summary>The entries are other rows, of which one is rolled instead.</summary>
        public bool IsNested { get; }

        public List<DropInfo> Entries { get; } = [];

        public int TotalWeight { get; private set; }

        /// <summary>
        /// Entries and TotalWeight must grow together, as TryPick draws from the total.
        /// </summary>
        private void Add(DropInfo entry)
        {
            Entries.Add(entry);
            TotalWeight += entry.weight;
        }
    }
}

/// <summary>Something that falls: an item and how many of it.</summary>
public readonly record struct DropInfo(int type, int count, int weight);
