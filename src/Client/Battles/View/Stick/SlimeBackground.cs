using Gloamfield.Engine.Motion;

namespace Gloamfield.Client.Battles.View.Stick;

/// <summary>The faint disc under the drop. It fades in with each press.</summary>
public class SlimeBackground : Image
{
    private const float FadeSeconds = 0.1f;

    private Tween _color;

    public virtual void StartController()
    {
        SetVisible(false);
        _color = Stage.Tweens.Value(this, 0, 1, FadeSeconds, static (disc, alpha) => disc.Alpha = alpha)
            .Ease(Ease.Linear).InRealTime().OwnedBy(this);
    }

    public void SetVisible(bool visible)
    {
        _color.Kill();
        Alpha = visible ? 1 : 0;
    }
}
