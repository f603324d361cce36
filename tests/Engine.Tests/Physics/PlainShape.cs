using System.Numerics;

namespace Gloamfield.Engine.Tests.Physics;

/// <summary>
/// Distances and rays the slow and obvious way, in double precision: a shape is its corner points in the world and a radius around
/// them. Written apart from the engine, to check it.
/// </summary>
internal readonly record struct PlainShape(Vector2[] Corners, double Radius)
{
    /// <summary>The distance between two shapes, below 0 when they overlap.</summary>
    public double GapTo(PlainShape other)
    {
        if (Covers(other.Corners[0]) || other.Covers(Corners[0]))
            return -1;
        var least = double.MaxValue;
        foreach (var (a, b) in Sides())
        {
            foreach (var (c, d) in other.Sides())
            {
                if (Side(a, b, c) * Side(a, b, d) < 0 && Side(c, d, a) * Side(c, d, b) < 0)
                    return -1;
                least = Math.Min(least, Math.Min(Distance(a, c, d), Distance(b, c, d)));
                least = Math.Min(least, Math.Min(Distance(c, a, b), Distance(d, a, b)));
            }
        }

        return least - Radius - other.Radius;
    }

    /// <summary>How far a ray runs before it meets the shape; endless when it does not.</summary>
    public double RayDistance(Vector2 from, Vector2 direction)
    {
        if (GapTo(new PlainShape([from], 0)) <= 0)
            return double.PositiveInfinity; // starts inside
        if (Corners.Length == 1)
        {
            double x = from.X - (double)Corners[0].X, y = from.Y - (double)Corners[0].Y;
            var half = x * direction.X + y * direction.Y;
            var root = half * half - (x * x + y * y - Radius * Radius);
            return root >= 0 && half < 0 ? -half - Math.Sqrt(root) : double.PositiveInfinity;
        }

        var nearest = double.PositiveInfinity;
        foreach (var (a, b) in Sides())
        {
            double sideX = b.X - (double)a.X, sideY = b.Y - (double)a.Y, x = a.X - (double)from.X, y = a.Y - (double)from.Y;
            var turn = direction.X * sideY - direction.Y * sideX;
            double along = (x * sideY - y * sideX) / turn, onSide = (x * direction.Y - y * direction.X) / turn;
            if (along >= 0 && onSide is >= 0 and <= 1)
                nearest = Math.Min(nearest, along);
        }

        return nearest;
    }

    private IEnumerable<(Vector2 From, Vector2 To)> Sides()
    {
        for (var i = 0; i < Corners.Length; i++)
            yield return (Corners[i], Corners[(i + 1) % Corners.Length]);
    }

    private bool Covers(Vector2 point)
    {
        var sides = Sides().Select(side => Side(side.From, side.To, point)).ToArray();
        return Corners.Length > 2 && (sides.All(side => side >= 0) || sides.All(side => side <= 0));
    }

    private static double Side(Vector2 a, Vector2 b, Vector2 point) =>
        (b.X - (double)a.X) * (point.Y - (double)a.Y) - (b.Y - (double)a.Y) * (point.X - (double)a.X);

    private static double Distance(Vector2 point, Vector2 a, Vector2 b)
    {
        double x = b.X - (double)a.X, y = b.Y - (double)a.Y, length = x * x + y * y;
        var part = length == 0 ? 0 : Math.Clamp(((point.X - (double)a.X) * x + (point.Y - (double)a.Y) * y) / length, 0, 1);
        return Math.Sqrt(Math.Pow(a.X + part * x - point.X, 2) + Math.Pow(a.Y + part * y - point.Y, 2));
    }
}
