using System.Collections;

namespace Gloamfield.Shared.Tables;

/// <summary>A table of any row class, as the store keeps it.</summary>
public abstract class DataTable
{
    public abstract int Count { get; }

    public abstract void Fill(string text);
}

/// <summary>
/// All rows of one table file, in its order. The lines are only kept at first; whoever first asks for a row has them
/// all parsed, so starting the game does not wait for tables that nobody has opened yet.
/// </summary>
public sealed class DataTable<T>(string variant) : DataTable, IReadOnlyCollection<T>
    where T : GameDataRowBase, new()
{
    private Lazy<Rows> _rows = new(new Rows([], []));

    public override int Count => _rows.Value.InOrder.Count;

    public T? Find(int id) => _rows.Value.ById.GetValueOrDefault(id);

    // A struct, so that walking a table in the middle of a battle leaves no garbage.
    public List<T>.Enumerator GetEnumerator() => _rows.Value.InOrder.GetEnumerator();

    IEnumerator<T> IEnumerable<T>.GetEnumerator() => GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    public override void Fill(string text) => _rows = new Lazy<Rows>(() => Parse(text));

    private Rows Parse(string text)
    {
        var rows = new Rows([], []);
        var position = -1;
        foreach (var line in text.EnumerateLines())
        {
            if (line.IsEmpty || line[0] == '#')
                continue;

            position++;
            var row = new T();
            if (!row.ParseDataRow(line.ToString()))
                TableLog.Error($"table parse error {variant} line:{position} .");
            else if (!rows.ById.TryAdd(row.Id, row))
                TableLog.Error($"Already exist '{row.Id}' in data table '{typeof(T).Name}'.");
            else
                rows.InOrder.Add(row);
        }

        return rows;
    }

    private sealed record Rows(List<T> InOrder, Dictionary<int, T> ById);
}
