/*
 * Turns the text cells of one table row into typed values through a cursor that each read moves
 * one cell on. A row's Parse must therefore read its columns in table order, even those it has no
 * use for. Numbers and lists go through the parsers of GameDataRowBase, while maps are parsed here
 * and log malformed entries. A copy of this struct would advance separately from its source.
 */
using System.Globalization;

namespace Gloamfield.Shared.Tables;

/// <summary>Hands out the cells of one row in order, each read as its column's kind.</summary>
internal ref struct CellReader(GameDataRowBase row, string[] cells)
{
    private int _next = 1; // cell 0 is the margin before the id

    public string Text() => cells[_next++];

    public int Int() => GameDataRowBase.intParse(Text());

    public float Float() => GameDataRowBase.floatParse(Text());

    public bool Bool() => GameDataRowBase.boolParse(Text());

    public List<int> IntList() => List(GameDataRowBase.intParse);

    public List<long> LongList() => List(GameDataRowBase.longParse);

    public List<float> FloatList() => List(GameDataRowBase.floatParse);

    public List<string> TextList() => List(piece => piece);

    public Dictionary<int, int> IntMap(string column) => Map<int>(column, "int", NumberStyles.Integer, int.TryParse);

    public Dictionary<int, float> FloatMap(string column) => Map<float>(column, "float", NumberStyles.Float, float.TryParse);

    private List<T> List<T>(Func<string, T> read)
    {
        var cell = Text();
        // Split gives one empty piece for an empty cell, which would otherwise reach the parser.
        if (cell.Length == 0)
            return [];

        var pieces = cell.Split(';');
        var list = new List<T>(pieces.Length);
        foreach (var piece in pieces)
            list.Add(read(piece));
        return list;
    }

    /// <summary>
    /// Func cannot carry an out parameter; this gives int.TryParse and float.TryParse a common
    /// shape.
    /// </summary>
    private delegate bool TryRead<T>(string text, NumberStyles style, IFormatProvider format, out T value);

    private Dictionary<int, T> Map<T>(string column, string kind, NumberStyles style, TryRead<T> tryRead)
    {
        var map = new Dictionary<int, T>();
        var cell = Text();
        if (cell.Length == 0)
            return map;

        // "7,100;8" maps 7 to 100 and logs the lone 8; a repeated key makes Add throw.
        foreach (var entry in cell.Split(';'))
        {
            var parts = entry.Split(',');
            if (parts.Length != 2)
                Complain("the item length is not 2", column, kind);
            else if (!int.TryParse(parts[0], NumberStyles.Integer, CultureInfo.InvariantCulture, out var key))
                Complain("error key", column, kind);
            else if (!tryRead(parts[1], style, CultureInfo.InvariantCulture, out var value))
                Complain("error value", column, kind);
            else
                map.Add(key, value);
        }

        return map;
    }

    /// <summary>
    /// Names the row by its Id, so Parse has to read Id before any map.
    /// </summary>
    private readonly void Complain(string what, string column, string kind) => TableLog.Error(
        $"{what} when ParseDataRow table:{row.GetType().Name} id:{row.Id} col:{column} type:Dictionary<int,{kind}>");
}
