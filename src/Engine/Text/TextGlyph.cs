using System.Numerics;
using Gloamfield.Engine.Graphics;

namespace Gloamfield.Engine.Text;

/// <summary>One drawn sign of a text. Effects may move it before the text is drawn.</summary>
public struct TextGlyph
{
    /// <summary>The character of the text, tags counted, that it belongs to.</summary>
    public int Index;

    /// <summary>Where its baseline begins, in the units of the text's box.</summary>
    public Vector2 Position;

    /// <summary>The way from its beginning to that of the next one.</summary>
    public float Width;

    /// <summary>The size of its letters.</summary>
    public float Size;

    /// <summary>
    /// Colours of its own, which effects may give it: for the corners of a box as wide as the letter and as high as capitals.
    /// </summary>
    public Paint? Paint;

    internal FontFace Face;
    internal ushort Id;
    internal TextSign Sign;

    /// <summary>Whether a line may begin with it.</summary>
    internal bool MayBegin;

    /// <summary>Whether it is the first glyph of its character.</summary>
    internal bool BeginsCluster;

    /// <summary>Left out: white space at a line's end, or what gave way to "…".</summary>
    internal bool IsHidden;

    internal TextFormat Format;

    // Shares of the text size.
    internal float Advance;
    internal Vector2 Offset;

    public readonly bool IsDrawn => Sign == TextSign.Ink && !IsHidden;
}

internal enum TextSign : byte
{
    Ink,
    Space,
    NewLine,
}
