/*
 * Recolours a label's glyphs on every late update. Each glyph's two edges are placed as shares of
 * the text's bounds, the shares become gradient colours, and those are blended into the four
 * corners of the glyph's own paint. The label must sit on the same object.
 */
using Gloamfield.Engine;
using Gloamfield.Engine.Graphics;

namespace Gloamfield.Reserve.Widgets;

/// <summary>Colours the label beside it from one end to the other.</summary>
public sealed class UI_TextGradient : GameComponent
{
    public enum Type { Horizontal, Vertical }

    public enum Blend { Override, Add, Multiply }

    public Type GradientType { get; set; }

    public Blend BlendMode { get; set; } = Blend.Multiply;

    /// <summary>Moves the colours along, as a share of the way.</summary>
    public float Offset { get; set; }

    /// <summary>At the left or lower end.</summary>
    public Color From { get; set; } = Color.Black;

    public Color To { get; set; } = Color.White;

    /// <summary>Colours on the way, each at its share of it, in order.</summary>
    public List<(float Place, Color Color)> Between { get; } = [];

    protected override void OnLateUpdated(float seconds)
    {
        var layout = Get<Label>()!.Layout;
        var bounds = layout.Bounds;
        foreach (ref var glyph in layout.Glyphs)
        {
            // Asked for with the glyph's paint cleared, because adding to or multiplying the last
            // mix would build up from update to update.
            var own = layout.PaintOf(glyph with { Paint = null });
            var (left, right) = (glyph.Position.X, glyph.Position.X + glyph.Width);
            var (foot, head) = (glyph.Position.Y, glyph.Position.Y + glyph.Size);
            glyph.Paint = GradientType == Type.Horizontal
                ? Mix(own, At(left, bounds.Min.X, bounds.Width), At(right, bounds.Min.X, bounds.Width))
                : Mix(own, At(head, bounds.Min.Y, bounds.Height), At(foot, bounds.Min.Y, bounds.Height), isVertical: true);
        }
    }

    /// <summary>
    /// With start 10, length 40 and offset 0.25, place 30 gives 0.5 - 0.25 = 0.25. Text without
    /// extent gets share 1, which avoids dividing by zero.
    /// </summary>
    private Color At(float place, float start, float length) =>
        ColorAt(length > 0 ? Math.Clamp((place - start) / length - Offset, 0, 1) : 1);

    private Color ColorAt(float share)
    {
        // With red at 0.5, share 0.75 passes it and lies halfway from red to To. A place is passed
        // only when the share is not below it, so the next divisor stays above zero.
        var (last, color) = (0f, From);
        foreach (var (place, next) in Between)
        {
            if (share < place)
                return Color.Lerp(color, next, (share - last) / (place - last));
            (last, color) = (place, next);
        }

        return Color.Lerp(color, To, last < 1 ? (share - last) / (1 - last) : 1);
    }

    private Paint Mix(in Paint own, Color first, Color last, bool isVertical = false) => own with
    {
        UpperLeft = BlendColor(own.UpperLeft, first),
        UpperRight = BlendColor(own.UpperRight, isVertical ? first : last),
        LowerLeft = BlendColor(own.LowerLeft, isVertical ? last : first),
        LowerRight = BlendColor(own.LowerRight, last),
    };

    private Color BlendColor(Color own, Color added) => BlendMode switch
    {
        Blend.Add => new Color(Add(own.R, added.R), Add(own.G, added.G), Add(own.B, added.B), Add(own.A, added.A)),
        Blend.Multiply => own * added,
        _ => added,
    };

    /// <summary>
    /// Without the cap, 200 + 100 would wrap to 44 instead of stopping at 255.
    /// </summary>
    private static byte Add(byte a, byte b) => (byte)Math.Min(a + b, 255);
}
