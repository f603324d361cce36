using Gloamfield.Engine.Physics;

namespace Gloamfield.Client.Battles.Weapons.Boomerang;

/// <summary>Flies out ever slower, turns, and comes back ever faster. It hits an enemy once on each way.</summary>
public sealed class Boomerang : DamageCollision
{
    /// <summary>Degrees a second.</summary>
    public float Spin = 1080;

    private Body _rb = null!;
    private Vector2 _localDirection;
    private float _speeddec; // units per second and second

    public void InitBoomerang(BoomerangWeapon weapon, Vector2 towards)
    {
        InitBaseData(weapon);
        _localDirection = towards;
        _speeddec = 2 * speed;
        _rb.AngularVelocity = towards.X > 0 ? -Spin : Spin;
    }

    protected override void OnWoken() => _rb = Get<Body>()!;

    protected override void OnPhysicsStep(float seconds)
    {
        if (RunsOut(seconds))
            return;
        _rb.Velocity = _localDirection * speed;
        speed -= _speeddec * seconds;
        _speeddec += seconds;
    }
}
