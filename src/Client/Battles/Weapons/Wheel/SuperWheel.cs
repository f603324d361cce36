namespace Gloamfield.Client.Battles.Weapons.Wheel;

/// <summary>A wheel that fires all around while it rolls.</summary>
public sealed class SuperWheel : Wheel
{
    /// <summary>Seconds from shot to shot.</summary>
    public float shootSubInterval = 0.2f;

    /// <summary>How far from its middle they begin.</summary>
    public float offset = 1;

    /// <summary>Degrees from shot to shot.</summary>
    public float angle = 40;

    public string ShootRes = "SuperWheelBullet";

    private float _curTime;
    private Vector2 _shootDir = Vector2.UnitX;

    protected override void OnPhysicsStep(float seconds)
    {
        base.OnPhysicsStep(seconds);
        _curTime += seconds;
        if (_curTime < shootSubInterval || !IsInit)
            return;
        _curTime -= shootSubInterval;
        _shootDir = Utils.Math.VecRotateRoundDir(_shootDir, angle);
        Weapon.Launch<WheelBullet>(ShootRes, WPosition + _shootDir * offset)?.InitData(Weapon, owner, _shootDir);
    }
}
