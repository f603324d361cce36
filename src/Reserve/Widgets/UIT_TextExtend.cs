namespace Gloamfield.Reserve.Widgets;

/// <summary>A label with more or less room between its letters.</summary>
public sealed class UIT_TextExtend : Label
{
    /// <summary>Canvas units. Given after the style, which has a spacing of its own.</summary>
    public float m_characterSpacing
    {
        get => Style.Spacing;
        set => Style = Style with { Spacing = value };
    }
}
