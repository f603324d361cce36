/*
 * Picks a way to read a text by the type that is wanted: a registered reader first, then enum,
 * list, plain conversion and at last a static Parse method. Lists come back to Read for each
 * entry, so registered types work inside them too. Failures surface as exceptions, to which
 * TemplateReader adds the place.
 */
using System.Globalization;
using System.Numerics;
using System.Reflection;

namespace Gloamfield.Engine.Templates;

/// <summary>Turns the text of an attribute into the value of a member. Lists are separated by spaces, lists of texts by ';'.</summary>
internal sealed class ValueReader
{
    private readonly Dictionary<Type, Func<Written, object?>> _readers = new()
    {
        [typeof(string)] = written => written.Text.Replace("\\n", "\n"),
        [typeof(bool)] = written => bool.Parse(written.Text),
        [typeof(Vector2)] = written => ReadVector(written.Text),
    };

    /// <summary>
    /// Replaces an earlier reader for the type, even a built-in one.
    /// </summary>
    public void Register(Type type, Func<Written, object?> read) => _readers[type] = read;

    public object? Read(Type type, Written written)
    {
        var text = written.Text;
        type = Nullable.GetUnderlyingType(type) ?? type;
        if (_readers.TryGetValue(type, out var read))
            return read(written);
        // Must come before the IConvertible case: enums are IConvertible, but ChangeType can't
        // make one from a text.
        if (type.IsEnum)
            return ReadEnum(type, text);
        if (Binding.ElementOf(type) is { } element)
            return ReadList(type, element, written);
        if (type.IsAssignableTo(typeof(IConvertible)))
            return Convert.ChangeType(text, type, CultureInfo.InvariantCulture);
        // Unwrapped exceptions let a FormatException from Parse reach the caller as itself, not
        // inside a TargetInvocationException.
        if (type.GetMethod("Parse", [typeof(string)]) is { IsStatic: true } parse)
            return parse.Invoke(null, BindingFlags.DoNotWrapExceptions, null, [text], null);
        throw new FormatException($"a {type.Name} can't be written as a text");
    }

    private static object ReadEnum(Type type, string text) =>
        Enum.TryParse(type, text, ignoreCase: true, out var value)
            ? value
            : throw new FormatException($"\"{text}\" is none of {string.Join(", ", Enum.GetNames(type))}");

    private object ReadList(Type type, Type element, Written written)
    {
        var separator = element == typeof(string) ? ';' : ' ';
        // Empty entries vanish: "a; b;;c" gives three texts, and an empty text an empty list.
        var parts = written.Text.Split(separator, StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);
        return Binding.MakeList(type, parts.Length, i => Read(element, written with { Text = parts[i] }));
    }

    private static Vector2 ReadVector(string text)
    {
        // "2" gives (2, 2) and "1,3" gives (1, 3); "1,2,3" fails, because "2,3" is no number.
        var comma = text.IndexOf(',');
        if (comma < 0)
            return new Vector2(ReadFloat(text)); // one number for both
        return new Vector2(ReadFloat(text.AsSpan(0, comma)), ReadFloat(text.AsSpan(comma + 1)));
    }

    private static float ReadFloat(ReadOnlySpan<char> text) => float.Parse(text, NumberStyles.Float, CultureInfo.InvariantCulture);
}
