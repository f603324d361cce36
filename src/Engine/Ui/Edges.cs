using System.Globalization;
using System.Numerics;

namespace Gloamfield.Engine.Ui;

/// <summary>
/// A distance for each side, written "24" for all, "24,16" for the sides and above and below, or "left,top,right,bottom".
/// </summary>
public readonly record struct Edges(float Left, float Top, float Right, float Bottom)
{
    public Edges(float all) : this(all, all, all, all)
    {
    }

    public Edges(float sides, float aboveAndBelow) : this(sides, aboveAndBelow, sides, aboveAndBelow)
    {
    }

    /// <summary>What they take away from a size.</summary>
    public Vector2 Sum => new(Left + Right, Top + Bottom);

    public static Edges Parse(string text)
    {
        var parts = text.Split(',');
        var values = new float[parts.Length];
        for (var i = 0; i < parts.Length; i++)
            values[i] = float.Parse(parts[i], CultureInfo.InvariantCulture);
        return values.Length switch
        {
            1 => new Edges(values[0]),
            2 => new Edges(values[0], values[1]),
            4 => new Edges(values[0], values[1], values[2], values[3]),
            _ => throw new FormatException($"\"{text}\" has {values.Length} distances; 1, 2 or 4 make sense"),
        };
    }
}
