namespace Gloamfield.Bench;

/// <summary>Changes tables before a game reads them.</summary>
public static class TableText
{
    /// <summary>Writes the same into a column of every row.</summary>
    public static string With(this string table, string column, string cell)
    {
        var lines = table.Split('\n');
        var heading = lines.First(static line => line.StartsWith("#\tId", StringComparison.Ordinal));
        var index = Array.IndexOf(heading.TrimEnd().Split('\t'), column);
        for (var i = 0; i < lines.Length; i++)
        {
            if (!lines[i].StartsWith('\t'))
                continue;
            var cells = lines[i].Split('\t');
            cells[index] = cell;
            lines[i] = string.Join('\t', cells);
        }

        return string.Join('\n', lines);
    }

    /// <summary>A level without end in which nobody comes and nothing lies about, and whose monsters nothing kills.</summary>
    public static string EmptyField(string name, string table) => name switch
    {
        "Enemy" => table.With("Hp", "2000000000").With("Weight", "1"),
        "Level" => table.With("WavesTime", "0;100000").With("InitialExp", "").With("InitialBox", "").With("InitialBox1", ""),
        "Waves" => table.With("NormalEnemyGroup", "").With("NatureDrops", ""),
        _ => table,
    };
}
