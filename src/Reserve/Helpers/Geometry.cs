/*
 * Plane and space geometry for the scene: angles in degrees, turning about a point, intersections
 * and a polygon test. The angle helpers build on Vector2ToAngle, and GetEngineDirection chains
 * them to snap to steps of 45. The intersection methods return false and a default point when
 * there is no single crossing, so callers must check the result before using the point.
 */
namespace Gloamfield.Reserve.Helpers;

public static class Geometry
{
    private const float Tiny = 0.0001f;

    extension(Utils.Math)
    {
        /// <summary>A direction turned counter-clockwise, set out from a centre.</summary>
        public static Vector2 VecRotateRound(Vector2 dir, Vector2 center, float angle) => Utils.Math.VecRotateRoundDir(dir, angle) + center;

        /// <summary>A point turned around another.</summary>
        public static Vector3 Rotation(Vector3 src, Vector3 rotCenter, Quaternion qRot) =>
            Vector3.Transform(src - rotCenter, qRot) + rotCenter;

        public static float PointToAngle(Vector2 p1, Vector2 p2) => Utils.Math.Vector2ToAngle(p2 - p1);

        // Meant for angles from -180 to 180: -90 becomes 270, while 0 to 180 stay as they are.
        public static float Angle180To360(float angle) => angle is >= 0 and <= 180 ? angle : angle + 360;

        /// <summary>The nearest of the eight directions, from 0 to 315.</summary>
        public static float GetEngineDirection(Vector2 p1, Vector2 p2) =>
            MathF.Floor(Utils.Math.Angle180To360(Utils.Math.PointToAngle(p1, p2)) / 45 + 0.5f) % 8 * 45;

        public static float RadianToDegree(float rad) => float.RadiansToDegrees(rad);

        // A zero vector has no direction, and normalizing it would give NaN, so it is returned
        // unchanged.
        public static Vector3 SetVectorLength(Vector3 vector, float size) =>
            vector == Vector3.Zero ? vector : Vector3.Normalize(vector) * size;

        public static bool LinePlaneIntersection(
            out Vector3 intersection, Vector3 linePoint, Vector3 lineVec, Vector3 planeNormal, Vector3 planePoint)
        {
            var slope = Vector3.Dot(lineVec, planeNormal);
            // The quotient is how many lineVec lie between linePoint and the plane. From (0,5,0)
            // along (0,-1,0) to the ground, it is -5 / -1 = 5. It may be negative, so crossings
            // behind linePoint count too.
            intersection = slope == 0 ? default : linePoint + lineVec * (Vector3.Dot(planePoint - linePoint, planeNormal) / slope);
            return slope != 0;
        }

        public static bool LineLineIntersection(
            out Vector3 intersection, Vector3 linePoint1, Vector3 lineVec1, Vector3 linePoint2, Vector3 lineVec2)
        {
            var (gap, normal) = (linePoint2 - linePoint1, Vector3.Cross(lineVec1, lineVec2));
            // The first test asks whether both lines lie in one plane, the second rejects parallel
            // ones. Neither vector is normalized, so their lengths affect both tests.
            var meet = MathF.Abs(Vector3.Dot(gap, normal)) < Tiny && normal.LengthSquared() > Tiny;
            // From the origin along (1,0,0), against a line from (2,-1,0) along (0,1,0), the
            // factor is 2 / 1, which gives (2,0,0).
            intersection = meet
                ? linePoint1 + lineVec1 * (Vector3.Dot(Vector3.Cross(gap, lineVec2), normal) / normal.LengthSquared())
                : default;
            return meet;
        }

        /// <summary>Inside is where a ray to the right crosses an odd number of edges.</summary>
        public static bool IsPointInPolygon(Vector2 point, ReadOnlySpan<Vector2> polygon)
        {
            var isInside = false;
            for (var i = 0; i < polygon.Length; i++)
            {
                var (a, b) = (polygon[i], polygon[(i + 1) % polygon.Length]);
                // Only edges with ends on different sides of the point's height count. This skips
                // level edges, so the division is never by zero, and counts a shared corner once.
                // For (1,1) in a square from (0,0) to (2,2), only the right edge toggles.
                isInside ^= (point.Y < a.Y) != (point.Y < b.Y) && point.X - a.X < (b.X - a.X) * (point.Y - a.Y) / (b.Y - a.Y);
            }

            return isInside;
        }

        /// <summary>Turns its top, or its right side, towards a target or away from it.</summary>
        public static void LookAt2D(Transform self, Transform target, bool isUp, bool reverse) =>
            self.Rotation = Utils.Math.Vector2ToAngle((target.Position - self.Position) * (reverse ? -1 : 1)) - (isUp ? 90 : 0);
    }
}
