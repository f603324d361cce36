using System.Globalization;

namespace Gloamfield.Engine.Ui;

/// <summary>
/// One line of text with a caret and a selection. It moves and deletes by whole letters, however many characters they have.
/// </summary>
internal sealed class EditLine
{
    private int _anchor; // where the selection began

    public string Text { get; private set; } = "";

    public int Caret { get; private set; }

    /// <summary>Characters that there is room for; 0 is as many as wanted.</summary>
    public int MaxLength { get; set; }

    public int Start => Math.Min(Caret, _anchor);

    public int End => Math.Max(Caret, _anchor);

    public ReadOnlySpan<char> Selected => Text.AsSpan(Start, End - Start);

    public void Set(string text)
    {
        Text = text;
        MoveTo(text.Length);
    }

    /// <param name="selects">Keeps the other end of the selection where it is.</param>
    public void MoveTo(int index, bool selects = false)
    {
        Caret = Math.Clamp(index, 0, Text.Length);
        if (!selects)
            _anchor = Caret;
    }

    public void SelectAll() => (_anchor, Caret) = (0, Text.Length);

    /// <summary>Puts text in place of the selection, as much of it as there is room for.</summary>
    public void Insert(ReadOnlySpan<char> text)
    {
        var (start, end) = (Start, End);
        var room = MaxLength > 0 ? MaxLength - Text.Length + end - start : int.MaxValue;
        var added = "";
        while (text.Length > 0)
        {
            var letter = text[..StringInfo.GetNextTextElementLength(text)];
            text = text[letter.Length..];
            if (char.IsControl(letter[0]))
                continue; // a line break from the clipboard, as a rule
            if (letter.Length > room)
                break;
            added += letter.ToString();
            room -= letter.Length;
        }

        Text = string.Concat(Text.AsSpan(0, start), added, Text.AsSpan(end));
        MoveTo(start + added.Length);
    }

    /// <summary>Deletes the selection or, without any, what lies between the caret and another place.</summary>
    public void DeleteTo(int index)
    {
        if (Start == End)
            MoveTo(index, selects: true);
        Insert("");
    }

    public int After(int index) =>
        index >= Text.Length ? Text.Length : index + StringInfo.GetNextTextElementLength(Text.AsSpan(index));

    public int Before(int index)
    {
        var before = 0;
        for (var next = After(0); next < index; next = After(next))
            before = next;
        return before;
    }

    public int AfterWord(int index)
    {
        while (index < Text.Length && char.IsWhiteSpace(Text[index]))
            index++;
        while (index < Text.Length && !char.IsWhiteSpace(Text[index]))
            index = After(index);
        return index;
    }

    public int BeforeWord(int index)
    {
        while (index > 0 && char.IsWhiteSpace(Text[index - 1]))
            index--;
        while (index > 0 && !char.IsWhiteSpace(Text[index - 1]))
            index = Before(index);
        return index;
    }
}
