/*
 * Turns a text file into recipes in one pass: Read gathers layers and their text under the open
 * heading, and the next heading makes the finished recipe through Make. Shared settings stay in
 * force until another "[* " heading replaces them. A FormatException or ArgumentException on the
 * way is thrown again with the file and line in its message.
 */
namespace Gloamfield.Sounds;

/// <summary>
/// Reads recipes. "[name settings]" opens one, each line below it is a layer; "[* settings]" are settings that all
/// recipes after it share. "#" begins a comment.
/// </summary>
public static class RecipeBook
{
    public static List<Recipe> Read(string file)
    {
        var recipes = new List<Recipe>();
        var layers = new List<Layer>();
        var (heading, shared, text, number) = ("", "", "", 0);
        // The added heading has no name: it closes the last recipe and opens none.
        foreach (var line in File.ReadLines(file).Select(WithoutComment).Append("[]"))
        {
            number++;
            try
            {
                if (line.Length == 0)
                    continue;
                if (line[0] != '[')
                {
                    layers.Add(new Layer(new Words(line)));
                    text += line + "\n";
                    continue;
                }

                if (heading.Length > 0)
                    recipes.Add(Make(heading, shared, text, layers));
                (heading, text, layers) = (line.Trim('[', ']'), "", []);
                if (heading.StartsWith("* ", StringComparison.Ordinal))
                    (shared, heading) = (heading[2..], "");
            }
            catch (Exception fault) when (fault is FormatException or ArgumentException)
            {
                throw new InvalidDataException($"{file}:{number}: {fault.Message}", fault);
            }
        }

        return recipes;
    }

    /// <summary>"#" alone begins a comment; in "f#5" it does not.</summary>
    public static string WithoutComment(string line) => (" " + line).Split(" #")[0].Trim();

    private static Recipe Make(string heading, string shared, string text, List<Layer> layers)
    {
        var name = heading.Split(' ')[0];
        var own = heading[name.Length..];
        // Own settings come after the shared ones and the last of each key wins: shared
        // "loudness=-20 room=1" with own "loudness=-14" gives "loudness=-14 room=1". Words would
        // throw on a key given twice.
        var settings = string.Join(' ', $"{shared} {own}".Split(' ', StringSplitOptions.RemoveEmptyEntries)
            .GroupBy(word => word.Split('=')[0]).Select(same => same.Last()));
        return new Recipe(name, new Words(settings), $"{settings}\n{text}", layers);
    }
}
