/*
 * Answers three kinds of questions about shapes without keeping any state: whether two overlap,
 * how deep and which way they overlap, and where a ray enters one. The normal and depth from Depth
 * go on to MeetingPoint, with the two shapes in the same order. A circle keeps its radius in
 * Half.X; what is no circle is handled as a box with a center, one axis of length 1 and two half
 * sizes. Pairs of boxes are compared along the axes of both, mixed pairs in the box's own axes.
 */
using System.Numerics;

namespace Gloamfield.Engine.Physics;

/// <summary>How two shapes lie to each other, and where a ray meets one. Plain numbers instead of vectors where it is hot.</summary>
internal static class Geometry
{
    public static bool Overlap(in Shape a, in Shape b)
    {
        if (a.IsCircle)
            return b.IsCircle ? Vector2.DistanceSquared(a.Center, b.Center) <= Square(a.Half.X + b.Half.X) : BoxMeetsCircle(b, a);
        if (b.IsCircle)
            return BoxMeetsCircle(a, b);

        // Two boxes are apart as soon as their shadows on one of the four side directions are.
        // Each line compares the distance of the centers with both half shadows; just touching
        // counts as overlap.
        float dx = b.Center.X - a.Center.X, dy = b.Center.Y - a.Center.Y;
        var (cos, sin) = Turn(a, b);
        return MathF.Abs(dx * a.Axis.X + dy * a.Axis.Y) <= a.Half.X + cos * b.Half.X + sin * b.Half.Y
            && MathF.Abs(dy * a.Axis.X - dx * a.Axis.Y) <= a.Half.Y + sin * b.Half.X + cos * b.Half.Y
            && MathF.Abs(dx * b.Axis.X + dy * b.Axis.Y) <= b.Half.X + cos * a.Half.X + sin * a.Half.Y
            && MathF.Abs(dy * b.Axis.X - dx * b.Axis.Y) <= b.Half.Y + sin * a.Half.X + cos * a.Half.Y;
    }

    /// <summary>How far two shapes are inside each other; below 0 they are apart.</summary>
    /// <param name="normal">The shortest way out, from <paramref name="a"/> to <paramref name="b"/>.</param>
    public static float Depth(in Shape a, in Shape b, out Vector2 normal)
    {
        if (a.IsCircle && !b.IsCircle)
        {
            var depth = Depth(b, a, out normal);
            // The call with swapped shapes gives the way from b to a, so it has to be turned
            // round.
            normal = -normal;
            return depth;
        }

        if (b.IsCircle)
            return a.IsCircle ? CirclesDepth(a, b, out normal) : BoxCircleDepth(a, b, out normal);

        var way = b.Center - a.Center;
        var (cos, sin) = Turn(a, b);
        // The axis with the least depth is the shortest way out. For boxes that are apart this is
        // the widest gap along one axis, not the distance: gaps of 3 and 4 give -4, though the
        // corners are 5 apart.
        var least = float.MaxValue;
        normal = default;
        TryAxis(a.Axis, a.Half.X + cos * b.Half.X + sin * b.Half.Y, way, ref least, ref normal);
        TryAxis(Across(a.Axis), a.Half.Y + sin * b.Half.X + cos * b.Half.Y, way, ref least, ref normal);
        TryAxis(b.Axis, b.Half.X + cos * a.Half.X + sin * a.Half.Y, way, ref least, ref normal);
        TryAxis(Across(b.Axis), b.Half.Y + sin * a.Half.X + cos * a.Half.Y, way, ref least, ref normal);
        return least;
    }

    /// <summary>The middle of where two shapes touch, for the normal and depth that <see cref="Depth"/> gives.</summary>
    public static Vector2 MeetingPoint(in Shape a, in Shape b, Vector2 normal, float depth)
    {
        // Halfway into the overlap: with radius 1 and depth 0.2 the point lies 0.9 from the
        // center.
        if (a.IsCircle)
            return a.Center + normal * (a.Half.X - depth / 2);
        if (b.IsCircle)
            return b.Center - normal * (b.Half.X - depth / 2);

        // Each shows the other a corner or a whole side: take the middle of what these have in common.
        var along = Across(normal);
        var (pointA, halfA) = FacingSide(a, normal, along);
        var (pointB, halfB) = FacingSide(b, -normal, along);
        float atA = Vector2.Dot(pointA, along), atB = Vector2.Dot(pointB, along);
        // Sides that reach from -1 to 1 and from 0.5 to 2.5 share 0.5 to 1, so the middle is 0.75.
        var middle = (MathF.Max(atA - halfA, atB - halfB) + MathF.Min(atA + halfA, atB + halfB)) / 2;
        return along * middle + normal * (Vector2.Dot(pointA, normal) - depth / 2);
    }

    /// <summary>Where a ray enters a shape; one that starts inside does not.</summary>
    public static bool MeetsRay(in Shape shape, Vector2 from, Vector2 direction, float length, out float distance, out Vector2 normal)
    {
        var start = from - shape.Center;
        distance = 0;
        normal = default;
        if (shape.IsCircle)
        {
            // Solves for the crossing with the circle, which needs a direction of length 1. From 3
            // to the left of a circle of radius 1, going right: towards is -3, outside 8, under 1,
            // and the distance 3 - 1 = 2.
            var towards = Vector2.Dot(start, direction);
            var outside = start.LengthSquared() - Square(shape.Half.X);
            var under = towards * towards - outside;
            // The ray's line misses, the ray starts inside, or the radius is 0, which the normal
            // couldn't be divided by.
            if (under < 0 || outside < 0 || shape.Half.X == 0)
                return false;
            distance = -towards - MathF.Sqrt(under);
            normal = (start + direction * distance) / shape.Half.X;
            return distance >= 0 && distance <= length;
        }

        // In the box's own axes: inside is where the ray is between both pairs of sides.
        float enter = float.NegativeInfinity, leave = float.PositiveInfinity;
        var up = Across(shape.Axis);
        if (!Slab(start, direction, shape.Axis, shape.Half.X, ref enter, ref leave, ref normal)
            || !Slab(start, direction, up, shape.Half.Y, ref enter, ref leave, ref normal))
            return false;
        distance = enter;
        // The ray is inside from its last entry to its first exit. An entry below 0 means that it
        // starts inside or that the box is behind it.
        return enter <= leave && enter >= 0 && enter <= length;
    }

    private static bool Slab(
        Vector2 from, Vector2 direction, Vector2 axis, float half, ref float enter, ref float leave, ref Vector2 normal)
    {
        float start = Vector2.Dot(from, axis), speed = Vector2.Dot(direction, axis);
        // Parallel to these sides, the ray stays between them or never gets there; dividing by
        // such a speed would be useless.
        if (MathF.Abs(speed) < 1e-7f)
            return MathF.Abs(start) <= half;
        var side = MathF.Sign(speed);
        var first = (-side * half - start) / speed;
        // Only a later entry replaces the normal, so it belongs to the side through which the ray
        // really comes in.
        if (first > enter)
        {
            enter = first;
            normal = -side * axis;
        }

        leave = MathF.Min(leave, (side * half - start) / speed);
        return true;
    }

    private static bool BoxMeetsCircle(in Shape box, in Shape circle)
    {
        float dx = circle.Center.X - box.Center.X, dy = circle.Center.Y - box.Center.Y;
        // How far the circle's center is beyond the sides, 0 while it is between them; together
        // with y this gives the distance to the box's nearest point.
        var x = MathF.Max(0, MathF.Abs(dx * box.Axis.X + dy * box.Axis.Y) - box.Half.X);
        var y = MathF.Max(0, MathF.Abs(dy * box.Axis.X - dx * box.Axis.Y) - box.Half.Y);
        return x * x + y * y <= Square(circle.Half.X);
    }

    private static float CirclesDepth(in Shape a, in Shape b, out Vector2 normal)
    {
        var way = b.Center - a.Center;
        var distance = way.Length();
        // Circles on the same spot have no direction between them, so up is taken instead of
        // dividing by 0.
        normal = distance > 1e-6f ? way / distance : Vector2.UnitY;
        return a.Half.X + b.Half.X - distance;
    }

    private static float BoxCircleDepth(in Shape box, in Shape circle, out Vector2 normal)
    {
        var way = circle.Center - box.Center;
        var up = Across(box.Axis);
        float x = Vector2.Dot(way, box.Axis), y = Vector2.Dot(way, up);
        float outX = MathF.Abs(x) - box.Half.X, outY = MathF.Abs(y) - box.Half.Y;
        var right = x < 0 ? -box.Axis : box.Axis;
        up = y < 0 ? -up : up;
        if (outX > 0 && outY > 0) // beyond a corner
        {
            var distance = MathF.Sqrt(outX * outX + outY * outY);
            normal = (right * outX + up * outY) / distance;
            return circle.Half.X - distance;
        }

        // Beside or inside the box the nearest side counts. Inside both numbers are below 0: -0.2
        // and -0.5 with radius 1 lead out through the first side, at depth 1.2.
        normal = outX > outY ? right : up;
        return circle.Half.X - MathF.Max(outX, outY);
    }

    private static void TryAxis(Vector2 axis, float reach, Vector2 way, ref float least, ref Vector2 normal)
    {
        var distance = Vector2.Dot(way, axis);
        var depth = reach - MathF.Abs(distance);
        // On a tie the axis tried first stays.
        if (depth >= least)
            return;
        least = depth;
        normal = distance < 0 ? -axis : axis;
    }

    /// <summary>The corner, or the middle of the side, that a box turns towards something.</summary>
    private static (Vector2 Point, float HalfLength) FacingSide(in Shape box, Vector2 towards, Vector2 along)
    {
        var point = box.Center;
        var halfLength = 0f;
        Extend(box.Axis * box.Half.X);
        Extend(Across(box.Axis) * box.Half.Y);
        return (point, halfLength);

        void Extend(Vector2 half)
        {
            var ahead = Vector2.Dot(half, towards);
            // A half side that points even slightly ahead, by more than about 0.6 degrees, moves
            // the point to its end. One that lies flat across leaves the point in the middle and
            // adds to the side's length.
            if (MathF.Abs(ahead) > 0.01f * half.Length())
                point += MathF.Sign(ahead) * half;
            else
                halfLength += MathF.Abs(Vector2.Dot(half, along));
        }
    }

    /// <summary>
    /// Without signs, since a box's shadow is the same either way: at 30 degrees, half sizes of 1
    /// and 1 reach 0.87 + 0.5 = 1.37.
    /// </summary>
    private static (float Cos, float Sin) Turn(in Shape a, in Shape b) =>
        (MathF.Abs(a.Axis.X * b.Axis.X + a.Axis.Y * b.Axis.Y), MathF.Abs(a.Axis.X * b.Axis.Y - a.Axis.Y * b.Axis.X));

    private static Vector2 Across(Vector2 axis) => new(-axis.Y, axis.X);

    private static float Square(float value) => value * value;
}
