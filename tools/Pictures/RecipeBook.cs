/*
 * Turns the lines of a text file into recipes. Read feeds each line to ReadLine, which stores a
 * shorthand, opens a group or adds a picture, and makes recipes of the entries once the file is at
 * its end. The fields hold the current group and all that was defined so far, so the order of
 * lines counts: a shorthand must stand above its use, and a group above those that are like it.
 */
namespace Gloamfield.Pictures;

/// <summary>
/// Reads art/pictures.txt. A line makes a picture: "name = layer + layer | options"; "[group options]" opens a
/// group and gives its pictures their options, and "like=other" gives it all that the other has so far;
/// "$name = words" names words that recur.
/// </summary>
public sealed class RecipeBook
{
    private readonly List<Entry> _entries = [];
    private readonly Dictionary<string, string[]> _shorthands = [];
    private string _group = "";
    private Options _groupOptions = new([]);

    private RecipeBook()
    {
    }

    public static List<Recipe> Read(string file)
    {
        var book = new RecipeBook();
        var lineNumber = 0;
        foreach (var line in File.ReadLines(file))
        {
            lineNumber++;
            try
            {
                book.ReadLine(line.Trim());
            }
            catch (Exception fault) when (fault is FormatException or ArgumentException or IndexOutOfRangeException)
            {
                // A picture without a drawing, for one, fails on words[0] in ReadLayer and gets
                // its file and line here.
                throw new InvalidDataException($"{file}:{lineNumber}: {fault.Message}", fault);
            }
        }

        return book._entries.Where(entry => !entry.IsModel).Select(entry => entry.ToRecipe()).ToList();
    }

    private void ReadLine(string line)
    {
        if (line.Length == 0 || line[0] == '#')
            return;
        if (line[0] == '[')
        {
            OpenGroup(Expand(line.Trim('[', ']')));
            return;
        }

        // The spaces belong to the separator, so the sign in contour=3 does not split the line.
        var (name, meaning) = SplitOnce(line, " = ");
        if (name[0] == '$')
        {
            // Expanded at once, so it may use shorthands from further up; defining the same name
            // twice makes Add throw.
            _shorthands.Add(name, Expand(meaning));
            return;
        }

        var (drawing, options) = SplitOnce(meaning, " | ");
        Add(name, drawing.Split(" + ").Select(layer => ReadLayer(Expand(layer))).ToList(), ReadOptions(Expand(options)));
    }

    private void OpenGroup(string[] words)
    {
        _group = words[0];
        _groupOptions = ReadOptions(words.Skip(1).Where(word => !word.StartsWith("like=", StringComparison.Ordinal)));
        if (ReadOptions(words).Text("like") is not { } model)
            return;
        // Only the pictures' own options are copied, so they take the new group's options in place
        // of the model's. ToList is needed because Add extends the list inside the loop.
        foreach (var entry in _entries.Where(entry => entry.Group == model).ToList())
            Add(entry.Name, entry.Layers, entry.Own);
    }

    private void Add(string name, List<Layer> layers, Options own)
    {
        if (_entries.Exists(entry => entry.Group == _group && entry.Name == name))
            throw new FormatException($"{_group} has two pictures called {name}");
        _entries.Add(new Entry(_group, name, layers, own, _groupOptions));
    }

    private static (string Before, string After) SplitOnce(string text, string separator)
    {
        var at = text.IndexOf(separator, StringComparison.Ordinal);
        return at < 0 ? (text, "") : (text[..at].Trim(), text[(at + separator.Length)..].Trim());
    }

    private string[] Expand(string text) =>
        text.Split(' ', StringSplitOptions.RemoveEmptyEntries)
            .SelectMany(word => word[0] != '$' ? [word]
                : _shorthands.GetValueOrDefault(word) ?? throw new FormatException($"{word} is not known"))
            .ToArray();

    private static Layer ReadLayer(string[] words) => new(words[0], ReadOptions(words.Skip(1)));

    /// <summary>
    /// "flip" gets an empty value, "a=b=c" gives a the value "b=c", and of a repeated word the last
    /// counts. Without the grouping, a repeated word would make the dictionary in Options throw.
    /// </summary>
    private static Options ReadOptions(IEnumerable<string> words) => new(
        from word in words
        let parts = word.Split('=', 2)
        group parts.ElementAtOrDefault(1) ?? "" by parts[0] into values
        select KeyValuePair.Create(values.Key, values.Last()));

    private sealed record Entry(string Group, string Name, List<Layer> Layers, Options Own, Options GroupOptions)
    {
        /// <summary>Only there for others to be like it.</summary>
        public bool IsModel => GroupOptions.Has("model");

        /// <summary>
        /// The picture's own options win over the group's. Group "buttons" and name "ok" make
        /// "buttons/ok".
        /// </summary>
        public Recipe ToRecipe() => new(Group.Length == 0 ? Name : $"{Group}/{Name}", Layers, Own.Over(GroupOptions));
    }
}
