using System.Numerics;
using Gloamfield.Client.Framework;
using Gloamfield.Engine.Motion;

namespace Gloamfield.Client.Ui;

/// <summary>Hops or shakes every few seconds, so that the player looks at it.</summary>
public sealed class BtnAnimation : GameComponent
{
    private const float HopHeight = 14;
    private const float HopTime = 0.2f;
    private const float ShakeAngle = 15;
    private const float ShakeTime = 0.1f;

    private float _curtime;

    /// <summary>Seconds from one to the next.</summary>
    public float inter { get; set; } = 3;

    /// <summary>Shakes instead of hopping.</summary>
    public bool IsShake { get; set; }

    protected override void OnUpdated(float seconds)
    {
        _curtime += Stage.Clock.RealDelta;
        if (_curtime < inter)
            return;
        _curtime = 0;
        var tweens = Stage.Tweens;
        AutoKillTweener(IsShake
            ? tweens.Sequence(
                tweens.Rotate(Transform, ShakeAngle, ShakeTime), tweens.Rotate(Transform, -ShakeAngle, ShakeTime),
                tweens.Rotate(Transform, ShakeAngle, ShakeTime), tweens.Rotate(Transform, 0, ShakeTime)).InRealTime()
            : tweens.MoveLocal(Transform, Transform.LocalPosition + new Vector2(0, HopHeight), HopTime)
                .Ease(Ease.OutQuad).BackAndForth(1).InRealTime());
    }
}
