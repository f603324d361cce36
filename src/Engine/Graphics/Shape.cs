using System.Numerics;

namespace Gloamfield.Engine.Graphics;

public enum ShapeKind { Circle, Rectangle, Sector }

/// <summary>
/// A filled or outlined shape on the ground, such as the warning before a strike. It is one unit across where its object's scale is
/// 1; unequal scales make ellipses. A sector opens around the direction in which its object looks.
/// </summary>
public sealed class Shape : Drawable
{
    private const int MostPoints = 96;

    public ShapeKind Kind { get; set; }

    /// <summary>The opening of a sector in degrees.</summary>
    public float Angle { get; set; } = 90;

    /// <summary>The point of a rectangle that stands where the object stands: "0,0.5" lets it begin there.</summary>
    public Vector2 Pivot { get; set; } = new(0.5f);

    /// <summary>A rectangle ends in half a disc, as does all that something round runs over.</summary>
    public bool RoundEnd { get; set; }

    public Color Fill { get; set; } = Color.Clear;

    public Color Edge { get; set; } = Color.Clear;

    /// <summary>In world units, whatever the object's scale.</summary>
    public float EdgeWidth { get; set; } = 0.04f;

    /// <summary>A second filling that grows from the middle, or along a rectangle, until it reaches the edge at 1.</summary>
    public float Growth { get; set; }

    public Color GrowthColor { get; set; } = Color.Clear;

    /// <summary>How far around it neither evening nor lamps tint the ground, in world units: there a red line stands out.</summary>
    public float Clearing { get; set; }

    public override void Draw(Batch batch)
    {
        Span<Vector2> points = stackalloc Vector2[MostPoints];
        Span<Vector2> outward = stackalloc Vector2[MostPoints];
        var toPixels = Transform.World * batch.View;
        if (Fill.A > 0)
            Ring(toPixels, 1, points, outward).Fill(batch, Middle(toPixels, 1), Fill);
        if (Growth > 0 && GrowthColor.A > 0)
            Ring(toPixels, MathF.Min(1, Growth), points, outward).Fill(batch, Middle(toPixels, Growth), GrowthColor);
        if (Edge.A > 0)
            Ring(toPixels, 1, points, outward).Stroke(batch, EdgeWidth * batch.PixelsPerUnit, Edge);
    }

    /// <summary>Draws its clearing into the light that falls on the ground.</summary>
    internal void DrawClearing(Batch batch)
    {
        Span<Vector2> points = stackalloc Vector2[MostPoints];
        Span<Vector2> outward = stackalloc Vector2[MostPoints];
        var toPixels = Transform.World * batch.View;
        var reach = Clearing * batch.PixelsPerUnit;
        Ring(toPixels, 1, points, outward).Fill(batch, Middle(toPixels, 1), GroundLight.Cool, full: reach / 4, none: reach);
    }

    /// <summary>The point from which all of the line can be seen.</summary>
    private Vector2 Middle(in Matrix3x2 toPixels, float growth) =>
        Vector2.Transform(Kind == ShapeKind.Rectangle ? new Vector2(growth / 2, 0.5f) - Pivot : Vector2.Zero, toPixels);

    private Outline Ring(in Matrix3x2 toPixels, float growth, Span<Vector2> points, Span<Vector2> outward)
    {
        var count = 0;
        if (Kind == ShapeKind.Rectangle)
        {
            points[count++] = new(0, 0);
            if (RoundEnd)
            {
                const int steps = 24;
                var (length, width) = (new Vector2(toPixels.M11, toPixels.M12).Length(), new Vector2(toPixels.M21, toPixels.M22).Length());
                var end = MathF.Min(growth, width / length / 2);
                for (var i = 0; i <= steps; i++)
                {
                    var (sin, cos) = MathF.SinCos(MathF.PI * ((float)i / steps - 0.5f));
                    points[count++] = new(growth - end + end * cos, 0.5f + sin / 2);
                }
            }
            else
            {
                points[count++] = new(growth, 0);
                points[count++] = new(growth, 1);
            }

            points[count++] = new(0, 1);
            foreach (ref var point in points[..count])
                point = Vector2.Transform(point - Pivot, toPixels);
        }
        else
        {
            var isWhole = Kind == ShapeKind.Circle || Angle >= 360;
            var opening = isWhole ? MathF.Tau : Angle * (MathF.PI / 180);
            var radius = MathF.Sqrt(MathF.Abs(toPixels.GetDeterminant())) * growth / 2;
            var steps = Math.Clamp((int)(opening * (2 + MathF.Sqrt(radius) / 1.5f)), 4, MostPoints - 2); // no corner is seen at this many
            if (!isWhole)
                points[count++] = Vector2.Transform(Vector2.Zero, toPixels);
            for (var i = 0; i < (isWhole ? steps : steps + 1); i++)
            {
                var (sin, cos) = MathF.SinCos(opening * ((float)i / steps - 0.5f));
                points[count++] = Vector2.Transform(new Vector2(cos, sin) * (growth / 2), toPixels);
            }
        }

        return new Outline(points[..count], outward[..count]);
    }
}
