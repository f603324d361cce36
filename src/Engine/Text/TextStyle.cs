namespace Gloamfield.Engine.Text;

/// <summary>Where a text stands in its box.</summary>
public enum TextAlignment
{
    UpperLeft,
    UpperCenter,
    UpperRight,
    MiddleLeft,
    MiddleCenter,
    MiddleRight,
    LowerLeft,
    LowerCenter,
    LowerRight,
}

internal static class TextAlignments
{
    /// <summary>0 for left, 0.5 for the centre, 1 for right.</summary>
    public static float Horizontal(this TextAlignment alignment) => (int)alignment % 3 / 2f;

    /// <summary>0 for the upper edge, 1 for the lower one.</summary>
    public static float Vertical(this TextAlignment alignment) => (int)alignment / 3 / 2f;
}

/// <summary>How a text looks and fits its box. Sizes are in the units of the place where it is drawn.</summary>
public readonly record struct TextStyle()
{
    /// <summary>What content calls it, if it is one of those listed.</summary>
    public string Name { get; init; } = "";

    public FontRole Role { get; init; } = FontRole.Body;

    public float Size { get; init; } = 24;

    /// <summary>A text too large for its box shrinks down to this size; 0 keeps it at <see cref="Size"/>.</summary>
    public float MinSize { get; init; }

    public Color Color { get; init; } = Color.White;

    /// <summary>The colour at the foot of the letters, when it is another than at their head.</summary>
    public Color? LowerColor { get; init; }

    /// <summary>The width of the outline around the letters, as a share of the size.</summary>
    public float Outline { get; init; }

    /// <summary>How far below the letters their hard shadow lies, as a share of the size.</summary>
    public float Shadow { get; init; }

    /// <summary>The colour of outline and shadow.</summary>
    public Color OutlineColor { get; init; } = Color.Black;

    public TextAlignment Alignment { get; init; } = TextAlignment.MiddleCenter;

    /// <summary>The distance of lines as a share of the size.</summary>
    public float LineHeight { get; init; } = 1.12f;

    /// <summary>More or less room after each character.</summary>
    public float Spacing { get; init; }

    /// <summary>Whether lines longer than the box go on in the next one.</summary>
    public bool Wraps { get; init; } = true;

    /// <summary>Whether what still doesn't fit gives way to "…"; otherwise it stands out of the box.</summary>
    public bool IsCut { get; init; }

    /// <summary>Whether both need the same places for their letters, whatever their colours.</summary>
    internal bool HasLayoutOf(in TextStyle other) =>
        Role == other.Role && Size == other.Size && MinSize == other.MinSize && Alignment == other.Alignment && Outline == other.Outline
        && LineHeight == other.LineHeight && Spacing == other.Spacing && Wraps == other.Wraps && IsCut == other.IsCut;
}
