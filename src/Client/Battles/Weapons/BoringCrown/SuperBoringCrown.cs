using Gloamfield.Client.Battles.Actors;

namespace Gloamfield.Client.Battles.Weapons.BoringCrown;

/// <summary>Hunts one enemy after another: it flies at him, loops around him as long as he is near, and chases him again.</summary>
public sealed class SuperBoringCrown : DamageCollision
{
    private const float FreeAt = 1.5f; // units from its prey at which it leaves its loop

    private SuperBoringCrownWeapon _weapon = null!;
    private ActorBase? _target;
    private bool _isRotation;
    private float _rotationAngle; // degrees of the loop that it has flown

    /// <summary>Takes over what the weapon can do now.</summary>
    public void InitSuperBoringCrown(SuperBoringCrownWeapon weapon)
    {
        _weapon = weapon;
        InitBaseData(weapon);
    }

    public void SetTarget(ActorBase? prey) => _target = prey;

    public override void OnReleasePool()
    {
        base.OnReleasePool();
        (_target, _isRotation) = (null, false);
    }

    protected override void OnLateUpdated(float seconds)
    {
        if (owner.IsDead)
            return; // everybody waits for him

        if (_isRotation)
        {
            Loop(seconds);
            return;
        }

        if (_target is not { IsDead: false, poolState: false })
        {
            SetTarget(owner.GetRandomEnemy()?.Get<ActorBase>());
            return;
        }

        var way = _target.WPosition - WPosition;
        if (way.Length() <= speed * seconds + 0.1f)
        {
            (_isRotation, _rotationAngle) = (true, 0);
            return;
        }

        Transform.Right = way;
        WPosition += Vector2.Normalize(way) * speed * seconds;
    }

    private void Loop(float seconds)
    {
        var turn = _weapon.RotationSpeed * seconds;
        Transform.LocalRotation += turn;
        WPosition += Transform.Right * speed * seconds;
        _rotationAngle += turn;
        if (_rotationAngle < 360)
            return;
        _rotationAngle = 0;
        _isRotation = _target is { IsDead: false, poolState: false } && Vector2.Distance(_target.WPosition, WPosition) <= FreeAt;
    }
}
