using System.Reflection;

namespace Gloamfield.Client.Tests.Content;

/// <summary>A table file as its author sees it: lines, columns and cells.</summary>
public sealed class TableText
{
    public TableText(string name, string file)
    {
        Name = name;
        RowType = DataTableStore.FindRowType(name)!;
        Columns = [.. from property in RowType.GetProperties(BindingFlags.DeclaredOnly | BindingFlags.Public | BindingFlags.Instance)
                      orderby property.MetadataToken
                      select new Column(property.Name, property.PropertyType)];
        Lines = File.ReadAllLines(file);
        Rows = [.. from line in Lines.Index()
                   where line.Item.Length > 0 && line.Item[0] != '#'
                   select new Row(line.Index + 1, line.Item.Split('\t'))];
        _rowOfId = Rows.GroupBy(row => row.Id).ToDictionary(same => same.Key, same => same.First());
    }

    private readonly Dictionary<string, Row> _rowOfId;

    public string Name { get; }

    public Type RowType { get; }

    public Column[] Columns { get; }

    public string[] Lines { get; }

    public Row[] Rows { get; }

    public Row RowOf(int id) => _rowOfId[id.ToString()];

    public string Cell(Row row, string column) => row.Cells[2 + Array.FindIndex(Columns, other => other.Name == column)];

    public readonly record struct Column(string Name, Type Type);

    public readonly record struct Row(int Line, string[] Cells)
    {
        public string Id => Cells.Length > 1 ? Cells[1] : "";
    }
}
