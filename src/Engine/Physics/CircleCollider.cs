/*
 * Gives a collider the shape of a circle that is fitted anew to the world matrix when its radius
 * changes.
 */
using System.Numerics;

namespace Gloamfield.Engine.Physics;

/// <summary>It stays a circle in any scale: the larger axis counts.</summary>
public sealed class CircleCollider : Collider
{
    private float _radius = 0.5f;

    public float Radius
    {
        get => _radius;
        set
        {
            _radius = value;
            Reshape();
        }
    }

    internal override void Fit(int piece, in Matrix3x2 world, ref Shape shape)
    {
        // The matrix rows' lengths are the scales: 2 and 3 turn radius 0.5 into 1.5.
        var scale = MathF.Max(new Vector2(world.M11, world.M12).Length(), new Vector2(world.M21, world.M22).Length());
        shape.SetCircle(Vector2.Transform(Offset, world), MathF.Abs(_radius) * scale);
    }
}
