/*
 * Checks the raw text of every table against the types of its columns, before any meaning is
 * looked at. Check tests the header, then each row's number of cells and its id, and only a row
 * that passes both has its cells read. FindFault picks the test by the column's type and returns
 * the reason as text, or null if the cell is well written.
 */
using System.Globalization;

namespace Gloamfield.Client.Tests.Content;

/// <summary>The game reads a bad cell as 0 and plays on; here it is a mistake.</summary>
internal static class CellRules
{
    public static void Check(GameContent content)
    {
        foreach (var table in content.Tables)
        {
            CheckHeader(content, table);
            // Ids need to be unique only within their own table.
            var ids = new HashSet<string>();
            foreach (var row in table.Rows)
            {
                // A line starts with a tab, so splitting gives an empty cell first, then the id,
                // then the columns: five columns make seven cells. With any other count the cells
                // would be matched to the wrong columns, so nothing more is checked in that row.
                if (row.Cells.Length != table.Columns.Length + 2 || row.Cells[0].Length > 0)
                    content.Complaints.Add(
                        $"{table.Name}.txt:{row.Line}: {row.Cells.Length - 1} cells after the first tab, not {table.Columns.Length + 1}");
                else if (!IsWhole(row.Id) || !ids.Add(row.Id))
                    content.Complain(table, row, "Id", "is no number or stands here twice");
                else
                    CheckCells(content, table, row);
            }
        }
    }

    private static void CheckHeader(GameContent content, TableText table)
    {
        // The length is tested first, because taking four lines from a shorter file would throw.
        if (table.Lines.Length < 4 || !table.Lines[..4].All(line => line.StartsWith('#')))
            content.Complaints.Add($"{table.Name}.txt:1: the first four lines do not all begin with #");
        else if (table.Lines[1] != string.Join('\t', ["#", "Id", .. table.Columns.Select(column => column.Name)]))
            content.Complaints.Add($"{table.Name}.txt:2: does not name the columns of its class");
    }

    private static void CheckCells(GameContent content, TableText table, TableText.Row row)
    {
        foreach (var column in table.Columns)
        {
            if (FindFault(table.Cell(row, column.Name), column.Type) is { } fault)
                content.Complain(table, row, column.Name, fault);
        }
    }

    private static string? FindFault(string cell, Type type)
    {
        // Numbers and flags must be filled in, even if with 0. Only texts, lists and dictionaries
        // may be empty, which is why the test for an empty cell comes after these three.
        if (type == typeof(int))
            return IsWhole(cell) ? null : "is not a whole number";
        if (type == typeof(float))
            return IsNumber(cell) ? null : "is not a number";
        if (type == typeof(bool))
            return cell is "0" or "1" ? null : "is neither 0 nor 1";
        if (cell.Length == 0 || type == typeof(string))
            return null;

        var pieces = cell.Split(';');
        if (type == typeof(List<int>))
            return pieces.All(IsWhole) ? null : "is not a list of whole numbers";
        if (type == typeof(List<float>))
            return pieces.All(IsNumber) ? null : "is not a list of numbers";
        // Catches a doubled or trailing semicolon, as in a;;b or a;b; with nothing behind it.
        if (type == typeof(List<string>))
            return pieces.Contains("") ? "has an empty piece" : null;

        // What is left are dictionaries, written like 1001,5;1002,3. Keys are whole numbers, and
        // values may have decimals unless the type is a dictionary of int to int.
        var entries = pieces.Select(piece => piece.Split(',')).ToList();
        Predicate<string> isValue = type == typeof(Dictionary<int, int>) ? IsWhole : IsNumber;
        if (!entries.All(entry => entry.Length == 2 && IsWhole(entry[0]) && isValue(entry[1])))
            return "is not a list of key,value";
        return entries.DistinctBy(entry => entry[0]).Count() == entries.Count ? null : "has a key twice";
    }

    /// <summary>
    /// The styles allow a sign but no spaces and no thousands separators, and the invariant culture
    /// makes the result the same on every machine.
    /// </summary>
    private static bool IsWhole(string text) => int.TryParse(text, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out _);

    /// <summary>
    /// A decimal point is allowed but no exponent, so 1.5 passes and 1e3 does not.
    /// </summary>
    private static bool IsNumber(string text) =>
        float.TryParse(text, NumberStyles.AllowLeadingSign | NumberStyles.AllowDecimalPoint, CultureInfo.InvariantCulture, out _);
}
