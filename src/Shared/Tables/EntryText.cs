namespace Gloamfield.Shared.Tables;

/// <summary>Reads the small tuples that some text cells hold, such as "(101,800,3,0,0,0)" or "15_20".</summary>
public static class EntryText
{
    /// <summary>The whole numbers between a pair of brackets. A malformed entry is an error of the table.</summary>
    public static int[] ReadBracketed(string entry) => Read(entry[1..^1], ',');

    public static int[] Read(string entry, char separator) => Array.ConvertAll(entry.Split(separator), int.Parse);
}
