/*
 * Draws a band through points given in pixels, as three strips of quads per pair of neighbours: a
 * core in full colour and a fringe one pixel wide on either side that fades to nothing. Draw takes
 * a sideways direction for each point from SideAt, and Band turns both ends into corners through
 * Edge.
 */
using System.Numerics;

namespace Gloamfield.Engine.Graphics;

/// <summary>One place along a ribbon, in pixels.</summary>
internal readonly record struct RibbonPoint(Vector2 Place, float HalfWidth, Color Color);

/// <summary>A band through several points, with smooth edges.</summary>
internal static class Ribbon
{
    public static void Draw(Batch batch, ReadOnlySpan<RibbonPoint> points, in Paint effects)
    {
        // There must be at least one point, as this reads it; a single one draws nothing.
        var sideBefore = SideAt(points, 0);
        for (var i = 1; i < points.Length; i++)
        {
            var side = SideAt(points, i);
            var (from, to) = (points[i - 1], points[i]);
            Band(batch, from, sideBefore, to, side, -1, 1, effects);
            Band(batch, from, sideBefore, to, side, 1, 2, effects);
            Band(batch, from, sideBefore, to, side, -2, -1, effects);
            // Reused as the start of the next piece, so both share their corners and no gap opens
            // at a bend.
            sideBefore = side;
        }
    }

    private static Vector2 SideAt(ReadOnlySpan<RibbonPoint> points, int i)
    {
        var way = points[Math.Min(i + 1, points.Length - 1)].Place - points[Math.Max(i - 1, 0)].Place;
        // A quarter turn of the unit direction: neighbours at (0, 0) and (10, 0) give (0, 1).
        // Where they coincide, zero avoids a division by zero and pinches the band to a point.
        return way == Vector2.Zero ? Vector2.Zero : new Vector2(-way.Y, way.X) / way.Length();
    }

    private static void Band(
        Batch batch, in RibbonPoint from, Vector2 fromSide, in RibbonPoint to, Vector2 toSide, int low, int high, in Paint effects)
    {
        var (fromLow, fromHigh) = (Edge(from, fromSide, low), Edge(from, fromSide, high));
        var (toLow, toHigh) = (Edge(to, toSide, low), Edge(to, toSide, high));
        batch.DrawInPixels(null, fromLow, fromHigh, toHigh, toLow, effects);
    }

    /// <param name="line">1 is where the full colour ends, 2 a pixel further where nothing is left; below 0 on the other side.</param>
    private static Corner Edge(in RibbonPoint point, Vector2 side, int line)
    {
        var isOuter = Math.Abs(line) == 2;
        // With a half width of 3, full colour ends at 2.5 and the fringe at 3.5.
        var distance = (point.HalfWidth + (isOuter ? 0.5f : -0.5f)) * Math.Sign(line);
        return new Corner(point.Place + side * distance, default, isOuter ? point.Color with { A = 0 } : point.Color);
    }
}
