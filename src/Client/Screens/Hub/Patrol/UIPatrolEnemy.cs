using Gloamfield.Engine.Graphics;
using Gloamfield.Engine.Motion;

namespace Gloamfield.Client.Screens.Hub;

/// <summary>The monsters that meet the patrol: each hops up to the hero and is knocked out of the picture.</summary>
public sealed class UIPatrolEnemy : GameComponent
{
    private const float speed = 170;
    private const float nextTime = 1;
    private const float repelDis = 150;
    private const float RepelTime = 0.6f;
    private const float RepelTurn = -300;

    public Image critter = null!;

    private Vector2 startPos;
    private Vector2 _end;
    private int _met;

    /// <summary>They take turns.</summary>
    public Picture[] Pictures { get; set; } = [];

    /// <summary>It stands before the hero and has not been hit yet.</summary>
    public bool Near { get; private set; }

    public void Init(Vector2 start, Vector2 end)
    {
        (startPos, _end) = (start, end);
        Reset();
    }

    public void BeHit(float delay)
    {
        Near = false;
        var tweens = Stage.Tweens;
        tweens.Sequence(
            tweens.Pause(delay),
            tweens.Together(
                tweens.MoveLocal(Transform, _end + new Vector2(repelDis), RepelTime).Ease(Ease.OutQuad),
                tweens.Rotate(Transform, RepelTurn, RepelTime),
                tweens.Scale(Transform, 0, RepelTime).Ease(Ease.InQuad)),
            tweens.Pause(nextTime)).OwnedBy(this).OnDone(Reset);
    }

    private void Reset()
    {
        critter.Picture = Pictures[_met++ % Pictures.Length];
        (Transform.LocalPosition, Transform.LocalScale, Transform.LocalRotation) = (startPos, Vector2.One, 0);
        Stage.Tweens.MoveLocal(Transform, _end, Vector2.Distance(startPos, _end) / speed).Ease(Ease.Linear).OwnedBy(this)
            .OnDone(() => Near = true);
    }
}
