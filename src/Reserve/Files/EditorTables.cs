/*
 * Reads index, table and dictionary files from the editor's content folder anew at each call, so
 * edits show at once and the loaded tables stay untouched. Callers fetch a table's text first and
 * then pass it to the parsing methods, which share one splitter of lines and cells. In both kinds
 * of file the second cell is the key.
 */
using static Gloamfield.Client.Framework.Definition;

namespace Gloamfield.Reserve.Files;

/// <summary>Tables for tools, which read the files themselves and not what the game has loaded.</summary>
public static class EditorTables
{
    extension(Utils.Table)
    {
        public static string EditorLoadConfig(string configName) => Read(DataIndexPath.eDataPath.Config, configName);

        public static string EditorLoadTableText(string tableName) => Read(DataIndexPath.eDataPath.Tables, tableName);

        /// <summary>The simplified Chinese dictionary.</summary>
        public static Dictionary<string, string> EditorLoadLanguage()
        {
            var texts = new Dictionary<string, string>();
            var file = Read(DataIndexPath.eDataPath.Localization, "ChineseSimplified/Dictionaries/Default.txt");
            // A key that comes twice keeps its last text, as the indexer overwrites.
            foreach (var cells in Rows(file, '*', leastCells: 3))
                texts[cells[1]] = cells[2];
            return texts;
        }

        public static List<T> EditorLoadAllFormString<T>(string tableText) where T : GameDataRowBase, new() =>
            [.. Rows(tableText, '\t', leastCells: 2).Select(Parse<T>)];

        public static T? EditorLoadTableFormString<T>(string tableText, int tableId) where T : GameDataRowBase, new()
        {
            // The number is compared as text, so a cell "007" doesn't match 7. Just the first
            // match is parsed; other rows may be malformed without harm here.
            if (Rows(tableText, '\t', leastCells: 2).FirstOrDefault(cells => cells[1] == $"{tableId}") is { } found)
                return Parse<T>(found);
            Utils.Debugger.LogError($"editor no find:{tableId}");
            return null;
        }
    }

    private static string Read(DataIndexPath.eDataPath kind, string fileName) =>
        File.ReadAllText(DataIndexPath.EditorDirectory(kind, fileName));

    /// <summary>
    /// Lines that start with # are skipped, and so are blank or short ones, so callers may index
    /// cells below leastCells unchecked.
    /// </summary>
    private static IEnumerable<string[]> Rows(string text, char separator, int leastCells) =>
        text.ReplaceLineEndings("\n").Split('\n').Where(static line => !line.StartsWith('#'))
            .Select(line => line.Split(separator)).Where(cells => cells.Length >= leastCells);

    private static T Parse<T>(string[] cells) where T : GameDataRowBase, new()
    {
        var row = new T();
        row.Parse(cells);
        return row;
    }
}
