using Gloamfield.Engine.Motion;

namespace Gloamfield.Client.Ui;

/// <summary>A part of a screen that pops up when it appears and shrinks away when its screen closes.</summary>
public sealed class UIOpenAnim : UiPart
{
    public const float ClosingTime = 0.16f;

    private const float ClosedScale = 0.9f;

    /// <summary>The scale at which it begins; 1 for what only fades.</summary>
    public float From { get; set; } = 0.82f;

    public float Seconds { get; set; } = 0.28f;

    public float FadeSeconds { get; set; } = 0.12f;

    public float Delay { get; set; }

    /// <summary>How far it comes up from below, for what rests without an offset.</summary>
    public float Rise { get; set; }

    /// <summary>Leaves with its screen. What lies within another such part goes along with that one.</summary>
    public void Close()
    {
        if (Object.Parent?.GetAbove<UIOpenAnim>() != null)
            return;
        Stage.Tweens.Kill(this);
        Stage.Tweens.Fade(Object.GetOrAdd<FadeGroup>(), 0, ClosingTime).Ease(Ease.InCubic).InRealTime().OwnedBy(this);
        if (From < 1)
            Stage.Tweens.Scale(Transform, ClosedScale, ClosingTime).Ease(Ease.InCubic).InRealTime().OwnedBy(this);
    }

    protected override void OnEnabled()
    {
        if (Object.GetAbove<LogicUIBase>() is { OpenAnim: false })
            return;

        Stage.Tweens.Kill(this);
        var group = Object.GetOrAdd<FadeGroup>();
        group.Alpha = 0;
        Stage.Tweens.Fade(group, 1, FadeSeconds).Delay(Delay).InRealTime().OwnedBy(this);
        if (Rise != 0)
        {
            Stage.Tweens.Value(Rect, -Rise, 0, Seconds, static (rect, y) => rect.Offset = new(0, y))
                .Ease(Ease.OutCubic).InRealTime().OwnedBy(this);
        }

        if (From >= 1)
            return;
        Transform.LocalScale = new(From);
        Stage.Tweens.Scale(Transform, 1, Seconds).Ease(Ease.OutBack).Delay(Delay).InRealTime().OwnedBy(this);
    }
}
