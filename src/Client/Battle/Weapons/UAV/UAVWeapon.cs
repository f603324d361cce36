using System.Numerics;
using Gloamfield.Client.Battle.Actors;
using Gloamfield.Client.Util;
using Gloamfield.Engine.Graphics;
using Gloamfield.Engine.Scenes;

namespace Gloamfield.Client.Battle.Weapons.UAV;

/// <summary>
/// A drone that flies beside the hero. Now and then it fires missiles into a circle that travels around him, for as long as the
/// circle takes for its way.
/// </summary>
public class UAVWeapon : BaseWeapon
{
    public UAVData data = null!;

    /// <summary>The drone's picture.</summary>
    public Sprite UAV = null!;

    /// <summary>To which side the circle travels.</summary>
    public bool Clockwise;

    /// <summary>How far from the hero.</summary>
    public float CircleDistance = 3;

    /// <summary>Degrees a second.</summary>
    public float CircleSpeed = 10;

    /// <summary>Degrees in which the drone fires.</summary>
    public float TotalAngle = 360;

    /// <summary>Units a second; twice that when it has been left behind.</summary>
    public float FollowSped = 5;

    public float FollowFar = 3;

    /// <summary>Where it hovers, seen from the hero.</summary>
    public Vector2 offsetOrigin = new(0.6f, 0.9f);

    public string earlyWarning = "UVAWarning";

    private Vector2? _curPosition;
    private bool _beginShoot;
    private float _wait;
    private bool _lockTarget;

    /// <summary>The diameter of a second blast; 0 for none.</summary>
    public float DmgRange { get; protected set; }

    /// <summary>Drones keep their own time: what helps other cool-downs does not help theirs.</summary>
    public override float cooldown => data.CoolDown[Level];

    /// <summary>Degrees since the drone began to fire.</summary>
    protected float CurRotAngle { get; private set; }

    /// <summary>Degrees of its whole way.</summary>
    protected virtual float Way => TotalAngle;

    protected virtual float ShotInterval => 1f / Amount;

    public override WeaponType GetWeaponType() => WeaponType.A_UAV;

    protected override void GetData()
    {
        InitBaseData(data);
        Amount = data.Amount[Level];
    }

    protected override void SpecialEffect1() => _lockTarget = true;

    protected override void Emitter()
    {
        (_beginShoot, CurRotAngle, _wait) = (true, 0, 0);
        stopEmitter = true; // until the last missile is out
        PlayContinueSound();
    }

    protected override void Loop()
    {
        if (!_beginShoot)
            return;
        var seconds = Stage.Clock.GameDelta;
        CurRotAngle += CircleSpeed * seconds;
        for (_wait -= seconds; _wait <= 0; _wait += ShotInterval)
            Fire();
        if (CurRotAngle < Way)
            return;
        _beginShoot = stopEmitter = false;
        StopContinueSound();
    }

    /// <summary>Fires what is due at once.</summary>
    protected virtual void Fire() => Shoot(ResName, Clockwise ? -CurRotAngle : CurRotAngle);

    /// <param name="angle">Where the circle is now, in degrees.</param>
    protected void Shoot(string name, float angle)
    {
        var target = Utils.RandomCirclePos(range / 2, CircleAt(angle));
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
        var step = FollowSped * (distance > FollowFar ? 2 : 1) * seconds;
        _curPosition = TF.Position = distance <= step ? home : here + way / distance * step;
        UAV.FlipX = !Owner.OrientationRight;
    }

    private Vector2 CircleAt(float angle)
    {
        var isLocked = _lockTarget && Owner.NearestEnemy is { IsDead: false } nearest && Vector2.Distance(nearest.WPosition, TF.Position) <= CircleDistance;
        return isLocked ? Owner.NearestEnemy!.WPosition : Owner.WPosition + Transform.Direction(angle) * CircleDistance;
    }
}
