using Gloamfield.Engine.Motion;
using Gloamfield.Engine.Scenes;

namespace Gloamfield.Client.Framework;

/// <summary>A light component of the battle or of a screen: its tweens end when it is switched off.</summary>
public abstract class GameComponent : Component
{
    private readonly List<Tween> _autoKillList = [];

    public Transform TF => Transform;

    public void AutoKillTweener(Tween tween) => _autoKillList.Add(tween);

    public void ClearTween()
    {
        foreach (var tween in _autoKillList)
            tween.Kill();
        _autoKillList.Clear();
    }

    protected override void OnDisabled() => ClearTween();

    protected override void OnDestroyed() => ClearTween();
}
