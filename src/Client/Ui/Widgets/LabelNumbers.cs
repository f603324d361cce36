namespace Gloamfield.Client.Ui;

/// <summary>Numbers that change in the middle of a fight: they leave no garbage.</summary>
public static class LabelNumbers
{
    /// <summary>Shows a whole number, with gaps between its thousands.</summary>
    /// <param name="before">Stands before it.</param>
    public static void SetNumber(this Label label, long number, char? before = null)
    {
        Span<char> digits = stackalloc char[20];
        Math.Abs(number).TryFormat(digits, out var count);
        Span<char> text = stackalloc char[32];
        var length = 0;
        if (before is { } sign)
            text[length++] = sign;
        if (number < 0)
            text[length++] = '-';
        for (var i = 0; i < count; i++)
        {
            if (i > 0 && (count - i) % 3 == 0)
                text[length++] = ' ';
            text[length++] = digits[i];
        }

        label.Layout.SetText(text[..length]);
    }
}
