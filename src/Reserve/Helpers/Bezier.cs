/*
 * Finds points on Bezier curves by blending two curves of one degree less, down to a straight
 * line.
 */
namespace Gloamfield.Reserve.Helpers;

public static class Bezier
{
    public static Vector2 BezierCurve(Vector2 p0, Vector2 p1, float t) => Vector2.Lerp(p0, p1, t);

    public static Vector2 BezierCurve(Vector2 p0, Vector2 p1, Vector2 p2, float t) =>
        BezierCurve(BezierCurve(p0, p1, t), BezierCurve(p1, p2, t), t);

    public static Vector2 BezierCurve(Vector2 p0, Vector2 p1, Vector2 p2, Vector2 p3, float t) =>
        BezierCurve(BezierCurve(p0, p1, p2, t), BezierCurve(p1, p2, p3, t), t);

    /// <summary>
    /// Needs at least four points, or the index throws; further ones are ignored.
    /// </summary>
    public static Vector2 CubicBezier(ReadOnlySpan<Vector2> cp, float t) => BezierCurve(cp[0], cp[1], cp[2], cp[3], t);
}
