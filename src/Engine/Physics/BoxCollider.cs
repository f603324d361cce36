/*
 * Gives a collider the shape of a box: its size and offset go through the world matrix into a
 * center and two half sides, so the box turns and scales with its object.
 */
using System.Numerics;

namespace Gloamfield.Engine.Physics;

public sealed class BoxCollider : Collider
{
    private Vector2 _size = Vector2.One;

    public Vector2 Size
    {
        get => _size;
        set
        {
            _size = value;
            Reshape();
        }
    }

    internal override void Fit(int piece, in Matrix3x2 world, ref Shape shape) => shape.SetBox(
        Vector2.Transform(Offset, world),
        new Vector2(world.M11, world.M12) * (_size.X / 2),
        new Vector2(world.M21, world.M22) * (_size.Y / 2));
}
