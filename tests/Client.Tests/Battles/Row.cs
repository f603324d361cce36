namespace Gloamfield.Client.Tests.Battles;

/// <summary>A row of a table that a test wants otherwise than the game has it.</summary>
/// <param name="Table">Such as "Waves".</param>
/// <param name="Cells">What is written in which column.</param>
internal sealed record Row(string Table, int Id, params (string Column, string Text)[] Cells)
{
    /// <summary>A wave that brings nothing but what its cells name.</summary>
    public static Row Wave(int id, params (string, string)[] cells) => new("Waves", id,
    [
        ("NormalEnemyGroup", ""), ("EliteEnemyGroup", ""), ("BOSSGroup", ""),
        ("NatureDrops", ""), ("BattleWalls", ""), ("EventAlerts", "0"),
        .. cells,
    ]);

    /// <summary>Changes the row in the table's text.</summary>
    public string Apply(string table)
    {
        var lines = table.Split('\n');
        var columns = lines.First(static line => line.StartsWith("#\tId", StringComparison.Ordinal)).TrimEnd().Split('\t');
        var place = Array.FindIndex(lines, line => line.StartsWith($"\t{Id}\t", StringComparison.Ordinal));
        Assert.True(place >= 0, $"{Table} has no row {Id}");
        var cells = lines[place].Split('\t');
        foreach (var (column, text) in Cells)
        {
            var index = Array.IndexOf(columns, column);
            Assert.True(index > 0, $"{Table} has no column {column}");
            cells[index] = text;
        }

        lines[place] = string.Join('\t', cells);
        return string.Join('\n', lines);
    }
}
