using Gloamfield.Shared.Tables;
using static Gloamfield.Shared.Tables.TableDefine;

namespace Gloamfield.Shared.Rules;

/// <summary>Rolls the rows of the drop table: what an enemy leaves behind, and what lies in a bag or a chest.</summary>
/// <param name="complain">Hears of rows that name each other without end.</param>
public sealed class Drops(Func<int, DRDrop?> findRow, Action<string> complain)
{
    private const int MostNestedRolls = 10;

    private readonly Dictionary<int, Row> _rows = [];

    /// <summary>Rolls a row and adds what falls to <paramref name="result"/>. A row that does not exist gives nothing.</summary>
    public void Roll(int dropId, Random dice, List<DropInfo> result)
    {
        if (Find(dropId) is not { } row)
            return;
        for (var pass = 0; pass < row.Passes; pass++)
        {
            var nestedRolls = 0;
            Roll(row, dice, result, ref nestedRolls);
        }
    }

    /// <summary>Everything that a row can give, through all the rows that it names.</summary>
    public List<DropInfo> Yields(int dropId)
    {
        var found = new List<DropInfo>();
        Collect(dropId, [], found);
        return found;
    }

    private void Roll(Row row, Random dice, List<DropInfo> result, ref int nestedRolls)
    {
        if (!row.IsNested)
        {
            AddItems(row, dice, result);
            return;
        }

        if (++nestedRolls > MostNestedRolls)
        {
            complain("掉落表循环嵌套次数过多 (drop rows are nested too deeply)");
            return;
        }

        if (!TryPick(row, dice, out var chosen) || Find(chosen.type) is not { } next)
            return;
        for (var pass = 0; pass < next.Passes; pass++)
            Roll(next, dice, result, ref nestedRolls);
    }

    private void Collect(int dropId, HashSet<int> seen, List<DropInfo> found)
    {
        if (!seen.Add(dropId) || Find(dropId) is not { } row)
            return;
        foreach (var entry in row.Entries)
        {
            if (row.IsNested)
                Collect(entry.type, seen, found);
            else
                Add(entry, found);
        }
    }

    private static void AddItems(Row row, Random dice, List<DropInfo> result)
    {
        switch (row.Type)
        {
            case DropType.MustFall:
                foreach (var entry in row.Entries)
                    Add(entry, result);
                break;
            case DropType.RandomOne:
                if (TryPick(row, dice, out var chosen))
                    Add(chosen, result);
                break;
            case DropType.RandomAlone:
                foreach (var entry in row.Entries)
                {
                    if (dice.Next(0, 100) < entry.weight)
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

    private static bool TryPick(Row row, Random dice, out DropInfo chosen)
    {
        var left = row.TotalWeight > 0 ? dice.Next(0, row.TotalWeight) : 0;
        foreach (var entry in row.Entries)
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

    private Row? Find(int dropId)
    {
        if (_rows.TryGetValue(dropId, out var known))
            return known;
        return findRow(dropId) is { } row ? _rows[dropId] = new Row(row) : null;
    }

    /// <summary>A drop row, its texts read once: things drop by the dozen in every second of a battle.</summary>
    private sealed class Row
    {
        public Row(DRDrop row)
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

        private void Add(DropInfo entry)
        {
            Entries.Add(entry);
            TotalWeight += entry.weight;
        }
    }
}
