using Gloamfield.Engine.Motion;

namespace Gloamfield.Client.Ui;

/// <summary>One notice: it rises to its place, rests and fades. It goes by real time, so that a paused battle doesn't hold it.</summary>
public sealed class TipsPrefab : UiPart
{
    private const float MoveTime = 0.8f;
    private const float FadeTime = 1;
    private const float Rise = 140;

    public Label content = null!;

    /// <summary>Seconds for which it rests.</summary>
    public float Inter { get; set; } = 1;

    public void InitInfo(string text)
    {
        content.Text = text;
        Transform.LocalScale = Vector2.Zero;
        Slide(Rise);
        Stage.Tweens.Scale(Transform, 1, MoveTime / 2).Ease(Ease.OutBack).InRealTime().OwnedBy(this);
        Stage.Tweens.Fade(Get<FadeGroup>()!, 0, FadeTime).Delay(MoveTime + Inter).InRealTime().OwnedBy(this).OnDone(Object.Destroy);
    }

    /// <summary>Its place has changed by so much: it moves there instead of leaping.</summary>
    public void Slide(float up)
    {
        Stage.Tweens.Kill(this, nameof(Slide));
        Rect.Offset -= new Vector2(0, up);
        Stage.Tweens.Value(Rect, Rect.Offset.Y, 0, MoveTime, static (rect, y) => rect.Offset = new Vector2(0, y))
            .Ease(Ease.OutCubic).InRealTime().OwnedBy(this).Named(nameof(Slide));
    }
}
