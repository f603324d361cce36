using Gloamfield.Engine.Physics;
using Gloamfield.Engine.Skeletons;
using Sprite = Gloamfield.Engine.Graphics.Sprite;

namespace Gloamfield.Client.Battles.Actors;

/// <summary>
/// Somebody on the battlefield: the hero, an enemy, a pet. This file has its parts and its pulse; attributes, damage, shield,
/// knock-back and movement have their own.
/// </summary>
public abstract partial class ActorBase : ActorEntity, IAtkable
{
    private const float UpdateTime01S = 0.1f;
    private const float Slow05 = 0.5f;
    private const float UpdateTime1S = 1;

    // Set in the template

    /// <summary>Holds all that is seen of the body.</summary>
    public Transform? ArtScaleRoot;

    /// <summary>The body, if it is one picture.</summary>
    public Sprite? artSprite;

    /// <summary>The body, if it is a puppet.</summary>
    public Skeleton? SkeletalAnim;

    /// <summary>The picture looks to the right.</summary>
    public bool faceRight = true;

    /// <summary>The picture looks at the player and is never mirrored: its light would turn.</summary>
    public bool frontView;

    public float mountEffectSize = 1;

    /// <summary>Seconds of a knock-back.</summary>
    public float RepelTime = 0.2f;

    public Vector2 HeadTextOffset;

    private float _time01s;
    private float _tick05;
    private float _time1s;

    public ActorType GetActorType { get; protected set; } = ActorType.Invalid;

    public bool IsDead { get; protected set; }

    public Buff buff { get; private set; } = null!;

    public virtual bool IsHero => false;

    public Body rgdb2d { get; private set; } = null!;

    /// <summary>The middle of the body, where shots come from and where they are aimed at.</summary>
    public Vector2 Middle => WPosition + (actorCollider?.Offset ?? Vector2.Zero);

    /// <summary>Where numbers rise from.</summary>
    public Vector2 HeadPos => WPosition + HeadTextOffset;

    public override bool IsEnableUpdateEveryFrame() => true;

    public override void OnUpdateEveryFrame(float elapseSeconds)
    {
        CustomUpdate(elapseSeconds);
        AnimationUpdate();
        _time01s += elapseSeconds;
        if (_time01s < UpdateTime01S)
            return;
        _time01s -= UpdateTime01S;
        Update01S(UpdateTime01S);
    }

    protected override void OnWoken()
    {
        rgdb2d = Get<Body>() ?? throw new InvalidOperationException($"{this} has no body");
        actorCollider = Get<Collider>();
        buff = new Buff(this);
        Face();
    }

    protected virtual void CustomUpdate(float seconds) { }

    protected virtual void Update01S(float seconds)
    {
        _tick05 += seconds;
        if (_tick05 < Slow05)
            return;
        _tick05 -= Slow05;
        Update05S(Slow05);
    }

    protected virtual void Update05S(float seconds)
    {
        _time1s += seconds;
        if (_time1s >= UpdateTime1S)
        {
            _time1s -= UpdateTime1S;
            Update1S(UpdateTime1S);
        }

        buff.Tick(seconds);
    }

    protected virtual void Update1S(float seconds) { }
}
