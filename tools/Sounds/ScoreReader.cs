/*
 * Reads a score in two steps. ReadLine first sorts each line by the heading in force: settings
 * before any heading, players under "band", otherwise bars of the open section. Put then walks
 * through the sections in the order given and lets one PartReader for each player turn bars into
 * notes at a running beat. Lines must follow what they name: the band comes before the sections,
 * and a section before another that builds on it.
 */
namespace Gloamfield.Sounds;

/// <summary>
/// Reads scores. First come "tempo", "swing", "transpose", "beats" (of a bar) and "order", the sections as they are played; then the
/// band, a line for each player; then the sections. A line of a section is a player, or "chords", and what it plays, bar by
/// bar: what is shorter than the section begins again, and "%" is the bar before. "[A2 = A]" is A but for the lines it gives.
/// </summary>
public sealed class ScoreReader
{
    private readonly Dictionary<string, string> _settings = [];
    private readonly List<Part> _band = [];
    private readonly Dictionary<string, Dictionary<string, Line>> _sections = [];
    private Dictionary<string, Line> _section = [];
    /// <summary>
    /// Names whose lines the open section has only copied from another; the first line given for
    /// such a name replaces the copy.
    /// </summary>
    private HashSet<string> _inherited = [];
    private string _heading = "";

    private ScoreReader()
    {
    }

    public static Score Read(string file)
    {
        var reader = new ScoreReader();
        var lines = File.ReadAllLines(file);
        for (var i = 0; i < lines.Length; i++)
        {
            try
            {
                reader.ReadLine(RecipeBook.WithoutComment(lines[i]));
            }
            catch (Exception fault) when (fault is FormatException or ArgumentException or KeyNotFoundException)
            {
                throw new InvalidDataException($"{file}:{i + 1}: {fault.Message}", fault);
            }
        }

        try
        {
            // The text keeps comments as well, so editing one gives the score a new mark in
            // SoundCache.
            return reader.Put(Path.GetFileNameWithoutExtension(file), string.Join('\n', lines));
        }
        catch (Exception fault) when (fault is FormatException or KeyNotFoundException)
        {
            throw new InvalidDataException($"{file}: {fault.Message}", fault);
        }
    }

    private void ReadLine(string line)
    {
        if (line.Length == 0)
            return;
        if (line[0] == '[')
            Open(line.Trim('[', ']').Split(" = "));
        else if (_heading.Length == 0)
            _settings.Add(line.Split(' ')[0], line[line.IndexOf(' ')..].Trim());
        else if (_heading == "band")
            _band.Add(new Part(new Words(line)));
        else
            Add(line.TrimEnd('|').Split('|'));
    }

    private void Open(string[] names)
    {
        _heading = names[0];
        // A copy of the dictionary, so that lines given for A2 leave A as it was.
        _section = names.Length > 1 ? new(_sections[names[1]]) : [];
        _inherited = [.. _section.Keys];
        if (_heading != "band")
            _sections.Add(_heading, _section);
    }

    private void Add(string[] cells)
    {
        var head = cells[0].Split(' ', StringSplitOptions.RemoveEmptyEntries);
        if (head[0] != "chords" && !_band.Exists(part => part.Name == head[0]))
            throw new FormatException($"{head[0]} is not in the band");
        // A copied or missing line begins empty, while a line already begun in this section goes
        // on where it ended.
        var bars = _inherited.Remove(head[0]) || !_section.TryGetValue(head[0], out var begun) ? [] : begun.Bars;
        // The cells "Am | % | G" give Am, Am, G; at the head of a continued line "%" repeats the
        // last bar of the line before.
        foreach (var cell in cells.Skip(1).Select(cell => cell.Trim()))
            bars = [.. bars, cell == "%" ? bars[^1] : cell];
        _section[head[0]] = new Line(bars, Decibels.ToGain(head.Length > 1 ? Curve.Number(head[1]) : 0));
    }

    private Score Put(string name, string text)
    {
        var beats = Setting("beats", 4);
        var readers = _band.ToDictionary(part => part.Name, part => new PartReader(part, (int)Setting("transpose", 0)));
        var start = 0f;
        foreach (var section in _settings["order"].Split(' ').Select(section => _sections[section]))
        {
            var harmony = section["chords"].Bars.Select(ChordsOf).ToArray();
            foreach (var (player, line) in section.Where(line => line.Key != "chords"))
            {
                // The chords set the length: under eight bars of them a line of two bars sounds
                // four times, and bars beyond the eighth are left out.
                for (var bar = 0; bar < harmony.Length; bar++)
                    readers[player].ReadBar(line.Bars[bar % line.Bars.Length], start + bar * beats, beats, harmony[bar], line.Gain);
            }

            // Eight bars of four beats move the next section on by 32; the final sum becomes the
            // length of the score.
            start += harmony.Length * beats;
        }

        var parts = _band.Select(part => (part, readers[part.Name].Notes));
        return new Score(name, text, Setting("tempo", 100), start, Setting("swing", 0.5f), [.. parts]);
    }

    private static Chord[] ChordsOf(string bar) =>
        [.. bar.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(chord => new Chord(chord))];

    private float Setting(string name, float otherwise) => _settings.TryGetValue(name, out var text) ? Curve.Number(text) : otherwise;

    private sealed record Line(string[] Bars, float Gain);
}
