namespace Gloamfield.Client.Battles.Weapons.Boomerang;

/// <summary>A blade that winds outwards around the place where it was thrown.</summary>
public sealed class SuperBoomerang : DamageCollision
{
    private const float StartRadius = 0.2f;
    private const float GrowsBy = 1; // units a second

    private Vector2 _startPos;
    private float _radius;
    private float _rad;

    public void InitSuperBoomerang(SuperBoomerangWeapon weapon, float rad)
    {
        InitBaseData(weapon);
        (_startPos, _radius, _rad) = (WPosition, StartRadius, rad);
        Place();
    }

    protected override void OnPhysicsStep(float seconds)
    {
        if (RunsOut(seconds))
            return;
        _rad = (_rad + speed * MathF.Tau * seconds) % MathF.Tau;
        _radius += GrowsBy * seconds;
        Place();
    }

    private void Place()
    {
        WPosition = _startPos + Utils.GetCircularPosition(_rad, _radius);
        SetScale(range * MathF.Min(_radius, 1)); // small at first: the hero stands in the middle
    }
}
