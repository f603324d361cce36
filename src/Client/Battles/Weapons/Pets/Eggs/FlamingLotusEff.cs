namespace Gloamfield.Client.Battles.Weapons.Pets.Eggs;

/// <summary>One flame. It hurts whom it touches, bounces off walls, and bursts when its time is over.</summary>
public sealed class FlamingLotusEff : Ballistic
{
    private const float WallReach = 0.3f;

    /// <summary>What a spark hurts, as a multiple of a hit.</summary>
    public float bulletDmgModify = 1;

    private FlamingLotus _weapon = null!;
    private SuperFlamingLotusData? _spray;
    private Vector2 _shootDir = Vector2.UnitX;
    private float _curTime;
    private Action<float>? _blast;

    /// <param name="spray">How it throws sparks; none for a flame that doesn't.</param>
    public void Init(FlamingLotus weapon, Vector2 towards, SuperFlamingLotusData? spray)
    {
        (_weapon, _spray, _curTime) = (weapon, spray, 0);
        InitData(weapon, weapon.Owner, towards, fixAngle: true);
        HitDestory = usePassthough = false;
    }

    protected override void FixedUpdateCustom(float seconds)
    {
        speed = MathF.Max(0, speed - _weapon.speedSlowVal);
        if (Stage.Physics.RayCast(WPosition, Towards, WallReach, Const.Layer.EnemyBlockLayerMask, out var wall))
            Towards = Vector2.Reflect(Towards, wall.Normal);
        if (_spray == null || (_curTime += seconds) < _spray.shootSubInterval)
            return;
        _curTime -= _spray.shootSubInterval;
        _shootDir = Vector2.Normalize(Utils.Math.VecRotateRoundDir(_shootDir, _spray.angle));
        var spark = _weapon.Launch<FlamingLotus_Bullet_eff>(_spray.ShootRes, WPosition + _shootDir * _spray.offset);
        spark?.Init(_weapon, _shootDir, bulletDmgModify);
    }

    protected override void DestoryThis()
    {
        IsInit = false;
        SimplePlayEffect(_weapon.ExplodeRes, WPosition, _weapon.ExplodeRange);
        SchedulerTrigger(_weapon.ExplodeDmgDelay, _blast ??= _ => Blast());
    }

    private void Blast()
    {
        _weapon.PlayHitSound();
        OverlapCircleDamage(_weapon.ExplodeRange, (int)(_weapon.ExplodeDmgParam * damage));
        base.DestoryThis();
    }
}
