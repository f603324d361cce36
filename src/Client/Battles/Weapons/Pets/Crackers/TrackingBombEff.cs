using Gloamfield.Engine.Physics;

namespace Gloamfield.Client.Battles.Weapons.Pets.Crackers;

/// <summary>A bomb that rises, and then curves to where its target stood.</summary>
public sealed class TrackingBombEff : DamageCollision
{
    private const float Drift = 0.15f; // to either side, for each unit that it rises
    private const float Arrived = 0.25f;

    /// <summary>How hard it steers one unit from its place; the nearer, the harder.</summary>
    public float lerpVal = 0.1f;

    /// <summary>Seconds for which it only rises.</summary>
    public float BeginTrackingTime = 0.1f;

    /// <summary>What is seen of its end.</summary>
    public string ExplodeRes = "";

    private Body _rd2D = null!;
    private TrackingBomb _weapon = null!;
    private Vector2 _targetPos;
    private Vector2 _heading;
    private float _curTime;
    private bool _isSplinter;

    public void Init(TrackingBomb weapon, Vector2 target) => Begin(weapon, target, weapon.Passthrough, isSplinter: false);

    /// <summary>Sends off one that came out of another. It splits no more.</summary>
    public void InitSplit(TrackingBomb weapon, Vector2 target) => Begin(weapon, target, weapon.EffectpassthroughAmout, isSplinter: true);

    protected override void OnWoken() => _rd2D = Get<Body>()!;

    protected override void OnPhysicsStep(float seconds)
    {
        _curTime += seconds;
        if (_curTime <= BeginTrackingTime)
            return;
        var way = _targetPos - WPosition;
        var distance = way.Length();
        if (distance <= MathF.Max(Arrived, speed * seconds))
        {
            DestoryThis();
            return;
        }

        var turn = -Utils.Math.VectorAngle(_heading, way) * MathF.Min(1, lerpVal / distance);
        Head(Utils.Math.VecRotateRoundDir(_heading, turn));
    }

    protected override void DestoryThis()
    {
        var place = WPosition;
        base.DestoryThis();
        SimplePlayEffect(ExplodeRes, place);
        if (!_isSplinter)
            _weapon.BombEnded(place);
    }

    private void Begin(TrackingBomb weapon, Vector2 target, int passes, bool isSplinter)
    {
        (_weapon, _targetPos, _isSplinter, _curTime) = (weapon, target, isSplinter, 0);
        InitBaseData(weapon);
        usePassthough = true;
        passthrough = passes + 1;
        Head(new Vector2(Utils.RandomFloat(-Drift, Drift), 1));
    }

    private void Head(Vector2 heading)
    {
        _heading = Vector2.Normalize(heading);
        Transform.Right = _heading;
        _rd2D.Velocity = _heading * speed;
    }
}
