using System.Globalization;

namespace Gloamfield.Engine.Graphics;

/// <summary>A number drawn by lot between two others, written "0.3,0.5", or "0.4" when chance has no say.</summary>
public readonly record struct Between(float Min, float Max)
{
    public static Between Parse(string text)
    {
        var comma = text.IndexOf(',');
        return comma < 0 ? Number(text) : new Between(Number(text.AsSpan(0, comma)), Number(text.AsSpan(comma + 1)));

        static float Number(ReadOnlySpan<char> digits) => float.Parse(digits, CultureInfo.InvariantCulture);
    }

    public static implicit operator Between(float both) => new(both, both);

    public float Draw(Random chance) => Min + (Max - Min) * chance.NextSingle();
}
