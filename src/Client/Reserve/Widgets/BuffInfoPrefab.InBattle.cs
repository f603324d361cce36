using System.Numerics;
using Gloamfield.Engine.Motion;
using Gloamfield.Engine.Scenes;

namespace Gloamfield.Client.Screens.Battle.Hud;

// The card as a notice over a running fight: it grows in its place, and at the end only its picture is left to fade.
public sealed partial class BuffInfoPrefab
{
    private const float IconFadeSeconds = 1;

    /// <summary>All of the card but its picture.</summary>
    public Transform? ScaleObj;

    public void StartInBattleAni() => Stage.Tweens.Scale(Transform, 1, Seconds).InRealTime().OwnedBy(this);

    public Tween EndInBattleAni() => Stage.Tweens.Together(
        Stage.Tweens.Scale(ScaleObj ?? Transform, 0, Seconds),
        Stage.Tweens.MoveLocal(buffIcon.Transform, Vector2.Zero, Seconds),
        Stage.Tweens.Fade(buffIcon, 0, IconFadeSeconds)).InRealTime().OwnedBy(this);
}
