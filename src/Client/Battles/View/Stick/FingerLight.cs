using Gloamfield.Engine.Motion;

namespace Gloamfield.Client.Battles.View.Stick;

/// <summary>The light that pulses under the fingertip: the farther the finger pulls, the larger.</summary>
public sealed class FingerLight : SlimeBackground
{
    private const float InitLightScale = 0.01f;
    private const float FullSizeAt = 150; // units of pull
    private const float LargestScale = 2;
    private const float Pulse = 0.125f;
    private const float PulseSeconds = 0.6f;

    private float _scale = InitLightScale;

    public override void StartController()
    {
        base.StartController();
        (_scale, ((UiRect)Transform).Offset) = (InitLightScale, Vector2.Zero);
    }

    /// <param name="distance">Of the finger, along the drop.</param>
    public void MoveController(float distance)
    {
        _scale = MathF.Min(distance / FullSizeAt, LargestScale);
        ((UiRect)Transform).Offset = new Vector2(0, distance);
    }

    protected override void OnStarted() => Stage.Tweens.Value(this, -Pulse, Pulse, PulseSeconds, static (light, more) => light.Resize(more))
        .Ease(Ease.InOutQuad).BackAndForth().InRealTime().OwnedBy(this);

    private void Resize(float more) => Transform.LocalScale = new Vector2(MathF.Max(0, _scale + more));
}
