/*
 * Collects settings as text by name, ignoring case, and writes them into the properties of a
 * StandaloneGame. The constructor reads the file first and the arguments second, so the command
 * line wins. Options that are no property must be removed with Take before ApplyTo, which throws
 * on a name without a writable property. Bad input of either kind ends in a FormatException with a
 * message.
 */
using System.Globalization;
using System.Reflection;
using System.Text.Json;

namespace Gloamfield.Client.Framework;

/// <summary>
/// The build's settings: a file beside the program, and over it what the command line says, as in
/// "--Standalone --StandaloneLevelID 3". Names are those of the members of <see cref="StandaloneGame"/>.
/// </summary>
public sealed class LaunchOptions
{
    private const string Help = "--help shows what can be set.";

    private readonly Dictionary<string, string> _values = new(StringComparer.OrdinalIgnoreCase);

    public LaunchOptions(string? file, IReadOnlyList<string> arguments)
    {
        if (file != null && File.Exists(file))
        {
            // Values become plain text, as if typed on the command line: true gives "True", and a
            // list keeps its brackets, as in "[1, 2]".
            foreach (var (key, value) in Settings(file))
                _values[key] = value.ToString();
        }

        for (var i = 0; i < arguments.Count; i++)
        {
            if (!arguments[i].StartsWith("--", StringComparison.Ordinal))
                throw new FormatException($"\"{arguments[i]}\" does not belong to any option. {Help}");
            // In "--Standalone --StandaloneLevelID 3" the first option is followed by another and
            // becomes "True"; the second takes "3", and the loop skips it. A value such as "-1"
            // works, since only two dashes begin an option.
            var hasValue = i + 1 < arguments.Count && !arguments[i + 1].StartsWith("--", StringComparison.Ordinal);
            _values[arguments[i][2..]] = hasValue ? arguments[++i] : bool.TrueString;
        }
    }

    /// <summary>Takes an option that is no build setting, such as where to write a picture.</summary>
    public string? Take(string name) => _values.Remove(name, out var value) ? value : null;

    /// <summary>Sets the members that the remaining options name.</summary>
    public void ApplyTo(StandaloneGame game)
    {
        foreach (var (name, text) in _values)
        {
            var setting = typeof(StandaloneGame).GetProperty(name, BindingFlags.Instance | BindingFlags.Public | BindingFlags.IgnoreCase);
            if (setting is not { CanWrite: true })
                throw new FormatException($"there is no setting \"{name}\". {Help}");
            setting.SetValue(game, Read(setting.PropertyType, name, text));
        }
    }

    private static Dictionary<string, JsonElement> Settings(string file)
    {
        try
        {
            return JsonSerializer.Deserialize<Dictionary<string, JsonElement>>(File.ReadAllText(file)) ?? [];
        }
        catch (JsonException fault)
        {
            throw new FormatException($"{file} can't be read. Mend it, or install the game again: {fault.Message}", fault);
        }
    }

    private static object Read(Type type, string name, string text)
    {
        try
        {
            if (type.IsEnum)
                return Enum.Parse(type, text, ignoreCase: true);
            // Both "1,2" and "[1, 2]" give 1 and 2, and "[]" gives an empty list.
            if (type == typeof(List<int>))
                return text.Trim('[', ']').Split(',', StringSplitOptions.RemoveEmptyEntries).Select(int.Parse).ToList();
            // Quotes and brackets separate just as commas do, so ["US", "JP"] and US,JP give the
            // same list; no entry can contain any of these characters.
            if (type == typeof(List<string>))
                return text.Split(['[', ']', ',', '"'], StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries).ToList();
            // The invariant culture reads "1.5" alike whatever the machine's region.
            return Convert.ChangeType(text, type, CultureInfo.InvariantCulture);
        }
        catch (Exception fault) when (fault is FormatException or OverflowException or ArgumentException)
        {
            throw new FormatException($"the setting \"{name}\" can't be \"{text}\". {Help}", fault);
        }
    }
}
