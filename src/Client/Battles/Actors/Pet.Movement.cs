using Gloamfield.Engine;
using Gloamfield.Engine.Skeletons;

namespace Gloamfield.Client.Battles.Actors;

// How a pet keeps near its hero, and runs at somebody when its skill wants that.
public sealed partial class Pet
{
    private const float Arrived = 0.15f;
    private const float Reached = 1.5f;

    public PetAI ai;
    public PetMoveType moveType;

    /// <summary>Its place beside the hero. Those that help instead of fighting walk on the other side.</summary>
    public Vector2 offsetOrigin = new(0.6f, 0.3f);

    /// <summary>Units a second.</summary>
    public float FollowSped = 1;

    /// <summary>The same towards a target.</summary>
    public float FollowTargetSped = 1;

    /// <summary>So far from the hero it hurries.</summary>
    public float FollowFar = 3;

    /// <summary>The farthest and the nearest place to walk to, from the hero.</summary>
    public Vector2 MoveRange = new(3, 1);

    /// <summary>Seconds between two ideas where to go.</summary>
    public Vector2 ThinkTimeRange = new(1, 3);

    private bool _isPlaced;
    private Transform? _atkTarget;
    private Action<Transform?>? _reachTargetEvent;
    private double _thinkTime;
    private Vector2 _targetPos;
    private Vector2 _direction;
    private float _pace;

    /// <summary>Wanders about, or keeps its place.</summary>
    public enum PetAI { Normal, Follow }

    public enum PetMoveType { Walk, Fly }

    /// <summary>It is away from the hero, for its skill.</summary>
    public bool SkillUsing { get; private set; }

    /// <summary>Runs at whoever matters most.</summary>
    /// <param name="reached">Called once it is there; at once, with nobody, when there is no target yet.</param>
    public void SetAttackTarget(Action<Transform?>? reached)
    {
        SkillUsing = true;
        _atkTarget = Battle.Instance.GetPriorityTarget()?.Transform;
        _reachTargetEvent = _atkTarget == null ? null : reached;
        if (_atkTarget == null)
            reached?.Invoke(null);
    }

    /// <summary>Comes back to the hero.</summary>
    public void AttackOver()
    {
        SkillUsing = false;
        _atkTarget = null;
        _reachTargetEvent = null;
    }

    protected override void OnWoken()
    {
        base.OnWoken();
        _pace = (artSprite as Hop)?.Pace ?? 0;
    }

    protected override void OnPhysicsStep(float seconds)
    {
        if (followHero == null || Battle.Instance.GameOver)
            StopMove();
        else if (ai == PetAI.Normal)
            Wander(followHero.WPosition);
        else if (SkillUsing)
            Chase(seconds);
        else
            Follow(followHero.WPosition, seconds);
    }

    protected override void AnimationUpdate()
    {
        base.AnimationUpdate();
        if (moveType == PetMoveType.Walk && artSprite is Hop hop)
            hop.Pace = Axes == Vector2.Zero ? 0 : _pace;
    }

    private void Wander(Vector2 hero)
    {
        var now = Stage.Clock.GameTime;
        if (now >= _thinkTime)
        {
            _thinkTime = now + Utils.RandomFloat(ThinkTimeRange.X, ThinkTimeRange.Y);
            _targetPos = hero + Utils.RandomPosInRange(MoveRange.X, MoveRange.Y);
            _direction = _targetPos == WPosition ? Vector2.Zero : Vector2.Normalize(_targetPos - WPosition);
        }

        ActorMove(Vector2.Distance(WPosition, _targetPos) >= Arrived ? _direction * Speed : Vector2.Zero);
    }

    private void Follow(Vector2 hero, float seconds)
    {
        var place = hero + (IsFighter ? offsetOrigin : offsetOrigin with { X = -offsetOrigin.X });
        if (!_isPlaced)
            SetPosition(place);
        _isPlaced = true;
        var isFar = Vector2.Distance(WPosition, hero) > FollowFar;
        StepTowards(place, (isFar ? 2 * FollowSped : FollowSped) * seconds);
    }

    private void Chase(float seconds)
    {
        if (_atkTarget is not { Object.IsDestroyed: false } || !Battle.Instance.IsTarget(_atkTarget.Object))
        {
            _atkTarget = Battle.Instance.GetPriorityTarget()?.Transform;
            if (_atkTarget == null)
                Follow(followHero!.WPosition, seconds); // until somebody comes
            return;
        }

        StepTowards(_atkTarget.Position, FollowTargetSped * seconds);
        if (_reachTargetEvent is not { } reached || Vector2.Distance(WPosition, _atkTarget.Position) >= Reached)
            return;
        _reachTargetEvent = null;
        reached(_atkTarget);
    }

    private void StepTowards(Vector2 place, float step)
    {
        var way = place - WPosition;
        Axes = way;
        var distance = way.Length();
        SetPosition(distance <= step ? place : WPosition + way * (step / distance));
    }
}
