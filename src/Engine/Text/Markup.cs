using System.Globalization;

namespace Gloamfield.Engine.Text;

/// <summary>How a part of a text differs from its style.</summary>
/// <param name="Size">In the style's units; 0 for the style's own.</param>
internal readonly record struct TextFormat(Color? Color, float Size, bool IsBold, bool IsItalic)
{
    public bool HasShapeOf(in TextFormat other) => Size == other.Size && IsBold == other.IsBold && IsItalic == other.IsItalic;
}

/// <summary>The format that holds from a character on.</summary>
/// <param name="Start">The first character, tags not counted.</param>
/// <param name="Skipped">How many characters of tags stand before it.</param>
internal readonly record struct FormatChange(int Start, int Skipped, TextFormat Format);

/// <summary>
/// Reads the tags &lt;color=#rrggbb&gt;, &lt;b&gt;, &lt;i&gt; and &lt;size=N&gt; out of a text.
/// They may be nested; what is no such tag stays text.
/// </summary>
public sealed class Markup
{
    private readonly List<FormatChange> _changes = [];
    private readonly Stack<Color> _colors = [];
    private readonly Stack<float> _sizes = [];
    private int _bold;
    private int _italic;

    internal Markup()
    {
    }

    /// <summary>The formats in the order of the text; the first holds from the beginning.</summary>
    internal List<FormatChange> Changes => _changes;

    /// <summary>A text that others wrote, such as a player's name, made safe to stand among markup: its tags show as text.</summary>
    public static string Escape(string text) => text.Replace("<", "<\u200B");

    /// <summary>A short text, such as an amount with its name, that no line may tear.</summary>
    public static string KeepTogether(string text) => LineRules.KeepTogether(text);

    /// <summary>Adds the text without its tags to <paramref name="plain"/>.</summary>
    internal void Read(ReadOnlySpan<char> source, bool hasTags, List<char> plain)
    {
        _changes.Clear();
        _changes.Add(default);
        if (!hasTags || !source.Contains('<'))
        {
            plain.AddRange(source);
            return;
        }

        _colors.Clear();
        _sizes.Clear();
        _bold = _italic = 0;
        for (var i = 0; i < source.Length; i++)
        {
            var length = source[i] == '<' ? source[i..].IndexOf('>') : -1;
            if (length > 0 && Apply(source.Slice(i + 1, length - 1)))
            {
                i += length;
                Note(plain.Count, i + 1 - plain.Count);
            }
            else
            {
                plain.Add(source[i]);
            }
        }
    }

    private bool Apply(ReadOnlySpan<char> tag)
    {
        switch (tag)
        {
            case "b" or "B":
                _bold++;
                return true;
            case "i" or "I":
                _italic++;
                return true;
            case "/b" or "/B":
                return _bold > 0 && _bold-- > 0;
            case "/i" or "/I":
                return _italic > 0 && _italic-- > 0;
        }

        if (tag.Equals("/color", StringComparison.OrdinalIgnoreCase))
            return _colors.TryPop(out _);
        if (tag.Equals("/size", StringComparison.OrdinalIgnoreCase))
            return _sizes.TryPop(out _);
        if (tag.StartsWith("color=", StringComparison.OrdinalIgnoreCase) && Color.TryParse(tag[6..], out var color))
        {
            _colors.Push(color);
            return true;
        }

        if (!tag.StartsWith("size=", StringComparison.OrdinalIgnoreCase)
            || !float.TryParse(tag[5..], NumberStyles.AllowDecimalPoint, CultureInfo.InvariantCulture, out var size) || size <= 0)
            return false;
        _sizes.Push(size);
        return true;
    }

    private void Note(int start, int skipped)
    {
        Color? color = _colors.Count > 0 ? _colors.Peek() : null;
        var format = new TextFormat(color, _sizes.Count > 0 ? _sizes.Peek() : 0, _bold > 0, _italic > 0);
        if (_changes[^1].Start == start)
            _changes.RemoveAt(_changes.Count - 1);
        _changes.Add(new FormatChange(start, skipped, format));
    }
}
