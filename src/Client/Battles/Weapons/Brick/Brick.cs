/*
 * Moves a brick in the way its Init method chose: thrown with a downward pull, straight with none,
 * or winding around its start. The first two set the body's velocity in each step; a winding one
 * sets its position instead and leaves the body only its spin. Time or the counted hits end it.
 */
using Gloamfield.Engine.Physics;

namespace Gloamfield.Client.Battles.Weapons.Brick;

/// <summary>It falls, flies straight or winds outwards, and hits so many enemies on its way.</summary>
public sealed class Brick : DamageCollision
{
    private const float StartRadius = 0.2f;

    /// <summary>Units a second by which a winding one goes outwards.</summary>
    public float ScrewRadius = 1;

    /// <summary>How fast a thrown one falls.</summary>
    public float G = 24;

    /// <summary>Degrees a second.</summary>
    public float Spin = 540;

    private Body _rb = null!;
    private Vector2 _velocity;
    private float _pull;
    private bool _screw;
    private Vector2 _startPos;
    private float _radius;
    private float _rad;

    public void InitBrick(BrickThrowWeapon weapon, Vector2 velocity) => Init(weapon, velocity, pull: G);

    public void InitSuperBrick(BrickThrowWeapon weapon, Vector2 towards) => Init(weapon, towards, pull: 0);

    public void InitScrewSuperBrick(BrickThrowWeapon weapon, float rad)
    {
        // Must come first, as it clears `_screw`. UnitX doesn't move a winding brick; its positive
        // X only picks the spin.
        Init(weapon, Vector2.UnitX, pull: 0);
        (_screw, _startPos, _radius, _rad) = (true, WPosition, StartRadius, rad);
    }

    protected override void OnWoken() => _rb = Get<Body>()!;

    protected override void OnPhysicsStep(float seconds)
    {
        if (RunsOut(seconds))
            return;
        if (_screw)
        {
            _rad = (_rad + speed / 2 * seconds) % MathF.Tau;
            _radius += ScrewRadius * seconds;
            WPosition = _startPos + Utils.GetCircularPosition(_rad, _radius);
            return;
        }

        // Speed scales the whole arc, not its timing: with Y 12 and a pull of 24, the top comes
        // after half a second.
        _velocity.Y -= _pull * seconds;
        _rb.Velocity = _velocity * speed;
    }

    private void Init(BrickThrowWeapon weapon, Vector2 velocity, float pull)
    {
        InitBaseData(weapon);
        (_velocity, _pull, _screw) = (velocity, pull, false);
        usePassthough = true;
        passthrough = weapon.Passthrough;
        _rb.Velocity = Vector2.Zero;
        _rb.AngularVelocity = velocity.X > 0 ? -Spin : Spin;
    }
}
