using System.Numerics;

namespace Gloamfield.Engine.Physics;

/// <summary>A line without thickness through two or more points. It counts as one collider, however many edges it has.</summary>
public sealed class EdgeCollider : Collider
{
    private Vector2[] _points = [new(-0.5f, 0), new(0.5f, 0)];

    /// <summary>In the object's own space. To close a chain, end it where it began; to move a point, use <see cref="SetPoint"/>.</summary>
    public Vector2[] Points
    {
        get => _points;
        set
        {
            if (value.Length < 2)
                throw new ArgumentException("an edge needs two points", nameof(value));
            _points = value;
            if (Places.Length == value.Length - 1)
                Reshape();
            else
                Restart(pieces: value.Length - 1);
        }
    }

    public void SetPoint(int index, Vector2 point)
    {
        _points[index] = point;
        Reshape();
    }

    internal override void Fit(int piece, in Matrix3x2 world, ref Shape shape) => shape.SetEdge(
        Vector2.Transform(_points[piece] + Offset, world),
        Vector2.Transform(_points[piece + 1] + Offset, world));
}
