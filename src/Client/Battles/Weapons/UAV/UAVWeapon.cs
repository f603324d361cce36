using Gloamfield.Client.Battles.Actors;
using Gloamfield.Engine.Graphics;

namespace Gloamfield.Client.Battles.Weapons.UAV;

/// <summary>
/// A drone that flies beside the hero. Now and then it fires missiles into a circle that travels around him, for as long as the
/// circle takes for its way.
/// </summary>
public class UAVWeapon : BaseWeapon
{
    public UAVData data = null!;

    /// <summary>The drone's picture.</summary>
    public Sprite UAV = null!;

    /// <summary>Shows where its missiles come down. One unit across.</summary>
    public Transform Circle = null!;

    /// <summary>Which way round the circle travels: set, by growing angles.</summary>
    public bool Clockwise;

    /// <summary>How far from the hero.</summary>
    public float CircleDistance = 3;

    /// <summary>Degrees a second.</summary>
    public float CircleSpeed = 10;

    /// <summary>Degrees in which the drone fires.</summary>
    public float TotalAngle = 360;

    /// <summary>Units a second.</summary>
    public float FollowSped = 5;

    public float FollowFar = 3;

    /// <summary>Where it hovers, seen from the hero.</summary>
    public Vector2 offsetOrigin = new(0.85f, 1.1f);

    public string earlyWarning = "UVAWarning";

    /// <summary>Degrees a second by which a missile turns before it is steered.</summary>
    public float angulaSpeed = 30;

    /// <summary>What is seen of a second blast.</summary>
    public string Eff_RangeDmgRes = "Explorer_SuperUAV";

    private Vector2? _curPosition;
    private float _circleAngle;
    private float _wait;
    private bool _lockTarget;

    /// <summary>The diameter of a second blast; 0 for none.</summary>
    public float DmgRange { get; protected set; }

    /// <summary>Drones keep their own time: what helps other cool-downs does not help theirs.</summary>
    public override float cooldown => data.CoolDown[Level];

    /// <summary>It is firing.</summary>
    protected bool BeginShoot { get; private set; }

    /// <summary>Degrees since the drone began to fire.</summary>
    protected float CurRotAngle { get; private set; }

    /// <summary>Degrees of its whole way.</summary>
    protected virtual float Way => TotalAngle;

    protected virtual float ShotInterval => 1f / Amount;

    /// <summary>How many times as fast it flies when it has been left behind.</summary>
    protected virtual float Hurry => 2;

    public override WeaponType GetWeaponType() => data.type;

    protected override void GetData()
    {
        InitBaseData(data);
        Amount = data.Amount[Level];
    }

    protected override void SpecialEffect1() => _lockTarget = true;

    protected override void Emitter()
    {
        (BeginShoot, CurRotAngle, _wait) = (true, 0, 0);
        stopEmitter = true; // until the last missile is out
        PlayContinueSound();
    }

    protected override void Loop()
    {
        var seconds = Stage.Clock.GameDelta;
        MoveCircles(seconds);
        if (!BeginShoot)
            return;
        CurRotAngle += CircleSpeed * seconds;
        for (_wait -= seconds; _wait <= 0; _wait += ShotInterval)
            Fire();
        if (CurRotAngle < Way)
            return;
        BeginShoot = stopEmitter = false;
        StopContinueSound();
    }

    /// <summary>Fires what is due at once.</summary>
    protected virtual void Fire() => Shoot(ResName, Circle);

    protected virtual void MoveCircles(float seconds) =>
        _circleAngle = Place(Circle, _circleAngle + (Clockwise ? CircleSpeed : -CircleSpeed) * seconds);

    /// <summary>Puts a circle on its way around the hero, or on the enemy that it has locked on to.</summary>
    /// <returns>Where it stands then, in degrees around the hero.</returns>
    protected float Place(Transform circle, float angle)
    {
        var locked = _lockTarget && Owner.NearestEnemy is { IsDead: false } nearest
            && Vector2.Distance(nearest.WPosition, TF.Position) <= CircleDistance ? nearest : null;
        circle.Position = locked?.WPosition ?? Owner.WPosition + Transform.Direction(angle) * CircleDistance;
        circle.LocalScale = new Vector2(range);
        return locked == null ? angle % 360 : Transform.AngleOf(locked.WPosition - Owner.WPosition);
    }

    protected void Shoot(string name, Transform circle)
    {
        var target = Utils.RandomCirclePos(range / 2, circle.Position);
        ActorEntity.SimplePlayEffect(earlyWarning, target);
        PlayMultipleEmitSound();
        Launch<HomingMissile>(name, TF.Position)?.InitUAV(this, target);
    }

    protected override void OnPhysicsStep(float seconds)
    {
        var home = Owner.WPosition + offsetOrigin;
        var here = _curPosition ?? home;
        var way = home - here;
        var distance = way.Length();
        var step = FollowSped * (distance > FollowFar ? Hurry : 1) * seconds;
        _curPosition = TF.Position = distance <= step ? home : here + way / distance * step;
        UAV.FlipX = !Owner.OrientationRight;
    }
}
