/*
 * Names a point of a rectangle by shares of its width and height, so that one value fits a
 * rectangle of any size. Parse tries the nine fixed names first and leaves all other text to
 * ParseNumbers, which returns a pair or throws.
 */
using System.Globalization;
using System.Numerics;

namespace Gloamfield.Engine.Ui;

/// <summary>A place within a rectangle, from (0, 0) at its lower left to (1, 1), written "top-left", "center" or "0.3,1".</summary>
public readonly record struct Spot(float X, float Y)
{
    public static readonly Spot Center = new(0.5f, 0.5f);
    public static readonly Spot Top = new(0.5f, 1);
    public static readonly Spot Bottom = new(0.5f, 0);
    public static readonly Spot Left = new(0, 0.5f);
    public static readonly Spot Right = new(1, 0.5f);
    public static readonly Spot TopLeft = new(0, 1);
    public static readonly Spot TopRight = new(1, 1);
    public static readonly Spot BottomLeft = new(0, 0);
    public static readonly Spot BottomRight = new(1, 0);

    /// <summary>
    /// Names match exactly, case included: "Top" falls through to the numbers, has no comma and
    /// ends in a FormatException.
    /// </summary>
    public static Spot Parse(string text) => text switch
    {
        "center" => Center,
        "top" => Top,
        "bottom" => Bottom,
        "left" => Left,
        "right" => Right,
        "top-left" => TopLeft,
        "top-right" => TopRight,
        "bottom-left" => BottomLeft,
        "bottom-right" => BottomRight,
        _ => ParseNumbers(text),
    };

    /// <summary>
    /// Implicit, so a spot can stand directly in vector arithmetic.
    /// </summary>
    public static implicit operator Vector2(Spot spot) => new(spot.X, spot.Y);

    private static Spot ParseNumbers(string text)
    {
        var comma = text.IndexOf(',');
        // Above 0 rules out both a missing comma (-1) and an empty first number, as in ",1". The
        // invariant culture keeps the point as decimal sign on every system, so "0.3,1" gives
        // (0.3, 1).
        return comma > 0
            && float.TryParse(text.AsSpan(0, comma), CultureInfo.InvariantCulture, out var x)
            && float.TryParse(text.AsSpan(comma + 1), CultureInfo.InvariantCulture, out var y)
                ? new Spot(x, y)
                : throw new FormatException($"\"{text}\" is no place such as top, bottom-left, center or 0.3,1");
    }
}
