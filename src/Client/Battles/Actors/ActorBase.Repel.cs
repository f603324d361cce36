using Gloamfield.Engine.Motion;

namespace Gloamfield.Client.Battles.Actors;

// Blows throw actors back, unless something carries them.
public abstract partial class ActorBase
{
    private Tween _repel;
    private Tween _carrier;

    /// <summary>A black hole or a shield moves it. A push would go on unseen, and show when that ends: the actor would leap.</summary>
    public bool IsCarried => _carrier.IsRunning;

    /// <summary>Weapons do not throw it back.</summary>
    protected bool neverRetreat { get; set; }

    /// <summary>Throws it away from where the blow came from.</summary>
    /// <param name="ignoreWeight">The heavy fly as far as the light.</param>
    public void ActorRepel(float distance, Vector2 attackPosition, bool ignoreWeight = false)
    {
        var share = ignoreWeight ? 1 : 1 - Math.Clamp(_weight, 0, 1);
        distance *= share;
        var way = WPosition - attackPosition;
        if (distance > 0 && way != Vector2.Zero)
            ActorRepel(Vector2.Normalize(way) * distance, RepelTime * share);
    }

    /// <summary>Pushes it by so much, as far as walls allow. A new push takes the place of the last one.</summary>
    public void ActorRepel(Vector2 offset, float time)
    {
        if (IsCarried)
            return;
        _repel.Kill();
        _repel = Stage.Tweens.Move(rgdb2d, WPosition + offset, time);
        AutoKillTweener(_repel);
    }
}
