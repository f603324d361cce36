namespace Gloamfield.Client.Tests.Content;

/// <summary>Everything under content/, and what is wrong with it: file, line, column and reason.</summary>
public sealed class GameContent
{
    private readonly DataTableStore _store;
    private readonly Dictionary<Type, TableText> _texts;

    public GameContent()
    {
        var folder = Path.Combine(Repository.Root, "content", "Index", "Tables");
        var ofServer = Directory.GetFiles(Path.Combine(Repository.Root, "content", "Server"), "*.txt");
        var files = DataTableStore.StartupTables.Select(name => Path.Combine(folder, name + ".txt")).Concat(ofServer);
        Tables = [.. files.Select(file => new TableText(Path.GetFileNameWithoutExtension(file), file))];
        _texts = Tables.ToDictionary(table => table.RowType);
        _store = DataTableStore.LoadFolder(folder);
        foreach (var file in ofServer)
            _store.Create(Path.GetFileNameWithoutExtension(file))!.Fill(File.ReadAllText(file));
    }

    public TableText[] Tables { get; }

    public List<string> Complaints { get; } = [];

    public DataTable<T> All<T>()
        where T : GameDataRowBase, new() => _store.Get<T>()!;

    public T? Find<T>(int id)
        where T : GameDataRowBase, new() => All<T>().Find(id);

    /// <summary>For a row without which a check can't go on. Whoever checks the cell that names it tells where that is.</summary>
    public T Row<T>(int id)
        where T : GameDataRowBase, new() => Find<T>(id) ?? throw new FormatException($"{_texts[typeof(T)].Name} has no row {id}");

    /// <summary>Complains about a cell unless the rule holds. The reason ends the sentence that begins with the cell.</summary>
    public void Expect(bool holds, GameDataRowBase row, string column, string reason)
    {
        if (!holds)
            Complain(_texts[row.GetType()], _texts[row.GetType()].RowOf(row.Id), column, reason);
    }

    /// <summary>Complains about a table when something is missing from it as a whole.</summary>
    public void Expect<T>(bool holds, string reason)
    {
        if (!holds)
            Complaints.Add($"{_texts[typeof(T)].Name}.txt: {reason}");
    }

    public void Complain(TableText table, TableText.Row row, string column, string reason) =>
        Complaints.Add($"{table.Name}.txt:{row.Line} {column}: \"{(column == "Id" ? row.Id : table.Cell(row, column))}\" {reason}");
}
