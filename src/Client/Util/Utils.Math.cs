using Gloamfield.Engine;

namespace Gloamfield.Client.Util;

public static partial class Utils
{
    /// <summary>Directions and places of the battlefield. Angles are degrees.</summary>
    public static class Math
    {
        /// <summary>A direction turned counter-clockwise.</summary>
        public static Vector2 VecRotateRoundDir(Vector2 dir, float angle) =>
            Vector2.Transform(dir, Matrix3x2.CreateRotation(DegreeToRadian(angle)));

        /// <summary>From -180 to 180, 0 to the right.</summary>
        public static float Vector2ToAngle(Vector2 dir) => Transform.AngleOf(dir);

        /// <summary>How far <paramref name="to"/> lies clockwise of <paramref name="from"/>: a turn to the left is negative.</summary>
        public static float VectorAngle(Vector2 from, Vector2 to)
        {
            var cross = from.X * to.Y - from.Y * to.X;
            return -MathF.Atan2(cross, Vector2.Dot(from, to)) * (180 / MathF.PI);
        }

        public static float DegreeToRadian(float deg) => deg * (MathF.PI / 180);

        public static Vector2 GetCircleAnglePos(float angle, float radius) => Transform.Direction(angle) * radius;

        /// <summary>The left and lower edges belong to the rectangle, the right and upper ones do not.</summary>
        public static bool PointInRect(Area rect, Vector2 point) =>
            point.X >= rect.Min.X && point.X < rect.Max.X && point.Y >= rect.Min.Y && point.Y < rect.Max.Y;

        /// <summary>Where the line from a to b crosses the one from c to d. Lines that only touch do not cross.</summary>
        public static bool SegmentsInterPoint(Vector2 a, Vector2 b, Vector2 c, Vector2 d, out Vector2 crossing)
        {
            crossing = default;
            if (Cross(b - a, c - a) * Cross(b - a, d - a) >= 0 || Cross(d - c, a - c) * Cross(d - c, b - c) >= 0)
                return false;

            crossing = a + (b - a) * (Cross(a - c, d - c) / Cross(d - c, b - a));
            return true;
        }

        public static float Cross(Vector2 a, Vector2 b) => a.X * b.Y - a.Y * b.X;
    }
}
