namespace Gloamfield.Engine.Graphics;

/// <summary>
/// Shows something tall that stands on the ground once more, thinly, in front of those behind it: nobody seems to walk over roofs and
/// tree crowns, and nobody is hidden. It lies in the same light as the ground.
/// </summary>
public sealed class Foreground : Sprite
{
    private const float Tall = 1; // units: over anything lower one sees whoever stands behind it
    private const float Thickness = 0.36f; // marked ground below a crown has to be seen, too

    public override void Draw(Batch batch)
    {
        if (Picture == null || Picture.Size.Y * Transform.World.M22 < Tall)
            return;
        if (Stage.Scenery is not { Light: { } light, MainCamera: { } camera })
            return;
        Tint = light.TintAt(Transform.Position, camera.WorldView).WithAlpha(Thickness);
        base.Draw(batch);
    }
}
