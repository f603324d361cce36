using Gloamfield.Engine.Motion;

namespace Gloamfield.Client.Framework;

/// <summary>A light component of the battle or of a screen: its tweens end when it is switched off.</summary>
public abstract class GameComponent : Component
{
    private readonly TweenList _autoKillList = new();

    public Transform TF => Transform;

    public void AutoKillTweener(Tween tween) => _autoKillList.Add(tween);

    public void ClearTween() => _autoKillList.KillAll();

    protected override void OnDisabled() => ClearTween();

    protected override void OnDestroyed() => ClearTween();
}
