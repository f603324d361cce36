using Gloamfield.Engine;
using Gloamfield.Engine.Graphics;

namespace Gloamfield.Client.Screens.Hub;

/// <summary>The dark around a step of the tutorial: it closes in from the screen's edges until only the control is lit.</summary>
public sealed class CircleGuideController : Component
{
    private const float Margin = 6;
    private const float Widest = 135; // more would light a control's neighbours too
    private const float MarginOfLong = 22;

    private float _shrinkTime = 0.5f;

    /// <summary>Of the light, once it has come to rest.</summary>
    public float radius { get; private set; } = Field.CanvasSize.Y;

    private DarkMask Dark => Get<DarkMask>()!;

    /// <param name="shrinkTime">Seconds until it has nearly come to rest.</param>
    public void SetTarget(Area target, float shrinkTime)
    {
        (Dark.Hole, Dark.Stretch, _shrinkTime) = (target.Center, 0, shrinkTime);
        var half = target.Size / 2;
        radius = half.Length() + Margin;
        if (radius <= Widest)
            return;
        radius = MathF.Min(half.Y + MarginOfLong, Widest); // a long one is lit from end to end
        Dark.Stretch = MathF.Max(0, half.X + Margin - radius);
    }

    /// <summary>There is nothing to light.</summary>
    public void Close() => Dark.Radius = radius = -1;

    protected override void OnWoken() => Dark.Radius = radius;

    protected override void OnUpdated(float seconds) =>
        Dark.Radius = float.Lerp(Dark.Radius, radius, MathF.Min(1, 4 * Stage.Clock.RealDelta / _shrinkTime));
}
