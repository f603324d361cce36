/*
 * Holds a colour as four bytes that cannot change, reads and writes its hex text, and fades, tints
 * and blends it. Work on floats ends in ToByte and products of two colours go through Times, so
 * both round to the nearest byte.
 */
using System.Globalization;

namespace Gloamfield.Engine;

/// <summary>A colour with straight alpha, written "#rrggbb" or "#rrggbbaa".</summary>
public readonly record struct Color(byte R, byte G, byte B, byte A = 255)
{
    public static readonly Color White = new(255, 255, 255);
    public static readonly Color Black = new(0, 0, 0);
    /// <summary>
    /// White without alpha, so a Lerp from here to White changes alpha alone.
    /// </summary>
    public static readonly Color Clear = new(255, 255, 255, 0);

    public static Color Parse(string text) =>
        TryParse(text, out var color) ? color : throw new FormatException($"\"{text}\" is not a colour like #rrggbb or #rrggbbaa");

    public static bool TryParse(ReadOnlySpan<char> text, out Color color)
    {
        color = default;
        if (text.Length is not (7 or 9) || text[0] != '#')
            return false;
        if (!uint.TryParse(text[1..], NumberStyles.HexNumber, CultureInfo.InvariantCulture, out var value))
            return false;

        // Six digits lack alpha, so they move up a byte and get 255: #ff8000 becomes ff8000ff.
        if (text.Length == 7)
            value = value << 8 | 255;
        color = new Color((byte)(value >> 24), (byte)(value >> 16), (byte)(value >> 8), (byte)value);
        return true;
    }

    public Color WithAlpha(float alpha) => this with { A = ToByte(alpha * 255) };

    /// <summary>The same colour, its alpha multiplied: what a parent's fading does to its children.</summary>
    public Color Faded(float alpha) => this with { A = ToByte(A * alpha) };

    public static Color operator *(Color a, Color b) => new(Times(a.R, b.R), Times(a.G, b.G), Times(a.B, b.B), Times(a.A, b.A));

    /// <summary>
    /// A t outside 0 to 1 overshoots, until ToByte stops each channel at 0 or 255.
    /// </summary>
    public static Color Lerp(Color from, Color to, float t) => from == to ? from : new Color(
        ToByte(from.R + (to.R - from.R) * t),
        ToByte(from.G + (to.G - from.G) * t),
        ToByte(from.B + (to.B - from.B) * t),
        ToByte(from.A + (to.A - from.A) * t));

    public override string ToString() => A == 255 ? $"#{R:x2}{G:x2}{B:x2}" : $"#{R:x2}{G:x2}{B:x2}{A:x2}";

    /// <summary>
    /// Adding 127 rounds the division: 128 times 127 gives 64, not 63.
    /// </summary>
    private static byte Times(byte a, byte b) => (byte)((a * b + 127) / 255);

    /// <summary>
    /// The cast cuts decimals, hence the half: 127.5 becomes 128.
    /// </summary>
    private static byte ToByte(float value) => (byte)Math.Clamp(value + 0.5f, 0, 255);
}
