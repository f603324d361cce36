using System.Numerics;

namespace Gloamfield.Engine.Graphics;

/// <summary>
/// Repeats a picture in its own size over all that is seen, however far the camera goes. Its object says where one copy begins.
/// </summary>
public sealed class Ground : Drawable, ITinted
{
    public Picture? Picture { get; set; }

    public Color Tint { get; set; } = Color.White;

    public override void Draw(Batch batch)
    {
        if (Picture != null)
            batch.DrawTiled(Picture, Transform.World, batch.VisibleFrom(Transform.World), Vector2.Zero, Tint);
    }
}
