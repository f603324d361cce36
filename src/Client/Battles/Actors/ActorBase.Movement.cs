using Gloamfield.Engine.Skeletons;

namespace Gloamfield.Client.Battles.Actors;

// How an actor moves and looks while it does.
public abstract partial class ActorBase
{
    /// <summary>The state in which monsters walk.</summary>
    public const string MoveAnimation = "yidong";

    private bool _hold;
    private bool _hurries;

    /// <summary>The last velocity that was asked for.</summary>
    protected Vector2 Axes { get; set; }

    public float Horizontal => Axes.X;

    public bool OrientationRight { get; private set; } = true;

    /// <summary>The last direction in which it moved.</summary>
    public Vector2 CurFaceDir { get; private set; }

    protected double lastMoveTime { get; set; }

    protected float speedHold { get; private set; } = 1;

    /// <summary>Walks on with a velocity until told otherwise.</summary>
    public void ActorMove(Vector2 velocity)
    {
        if (_hold)
        {
            StopMove();
            return;
        }

        Axes = velocity;
        rgdb2d.Velocity = velocity;
        Moving(velocity);
        if (velocity == Vector2.Zero)
            return;
        CurFaceDir = velocity;
        lastMoveTime = Stage.Clock.GameTime;
        MovingUpdate();
    }

    public void StopMove()
    {
        Axes = Vector2.Zero;
        rgdb2d.Velocity = Vector2.Zero;
    }

    public void MovePosition(Vector2 position) => rgdb2d.MoveTo(position);

    public void SetPosition(Vector2 position) => WPosition = position;

    /// <summary>Stands still while an attack needs it.</summary>
    public void SetHold(bool hold) => _hold = hold;

    /// <summary>Walks at a share of its speed while an attack needs it.</summary>
    public void SetSpeedHold(float factor) => speedHold = factor;

    public void ShowArtRoot(bool show) => Utils.SetObjActive(ArtScaleRoot?.Object, show);

    public void EnableCollider(bool enable)
    {
        if (actorCollider != null)
            actorCollider.Enabled = enable;
    }

    /// <summary>Shows an attack, or with <see cref="MoveAnimation"/> goes back to walking. Who has no picture for it hurries.</summary>
    /// <param name="strikeAfter">Seconds until the blow: the picture is as fast as that takes. 0 leaves it as it was drawn.</param>
    /// <param name="force">This picture or none: nobody hurries.</param>
    public void PlayUseAnimation(string name, float strikeAfter = 0, bool force = false)
    {
        if (IsDead)
            return;
        if (SkeletalAnim?.Play(name) == true)
        {
            var strikes = strikeAfter > 0 ? SkeletalAnim.TimeOf(name, "strike") : null;
            SkeletalAnim.Speed = strikes / strikeAfter ?? 1;
            return;
        }

        var hurries = name != MoveAnimation && !force;
        if (artSprite is Hop hop && hurries != _hurries)
            hop.Pace *= hurries ? 2 : 0.5f;
        _hurries = hurries;
    }

    public virtual void PlayHeroAttackAnim() { }

    /// <summary>Anybody among the enemies in view.</summary>
    public SceneObject? GetRandomEnemy() => Utils.RandomList(Battle.Instance.ViewMonsterList);

    protected virtual void Moving(Vector2 velocity) { }

    protected virtual void MovingUpdate() { }

    /// <summary>Looks where it goes.</summary>
    protected virtual void AnimationUpdate()
    {
        if (Axes.X == 0 || Axes.X > 0 == OrientationRight)
            return;
        OrientationRight = !OrientationRight;
        Face();
    }

    private void Face()
    {
        var isMirrored = !frontView && OrientationRight != faceRight;
        if (artSprite != null)
            artSprite.FlipX = isMirrored;
        if (SkeletalAnim != null)
            SkeletalAnim.FlipX = isMirrored;
    }
}
