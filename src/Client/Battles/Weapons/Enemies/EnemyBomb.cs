using Gloamfield.Engine.Graphics;

namespace Gloamfield.Client.Battles.Weapons.Enemies;

/// <summary>
/// Slides over the ground, lies there with a burning fuse and bursts. All the while it shows how far its blast will reach.
/// </summary>
public sealed class EnemyBomb : BaseWeaponEntity
{
    private const float BowHeight = 1.2f;

    /// <summary>Shows where the blast will be.</summary>
    public Transform Mark = null!;

    /// <summary>Its filling grows until the blast.</summary>
    public Shape shape = null!;

    /// <summary>The bomb itself, with its shadow. It has one size, however far its blast reaches.</summary>
    public Transform Picture = null!;

    public Transform Ball = null!;

    private EnemyBombWeapon _weapon = null!;
    private EnemyBombData _data = null!;
    private Vector2 _towards;
    private float _way;
    private Action<float>? _burst;

    /// <summary>Throws it from where it is.</summary>
    public void InitData(EnemyBombWeapon weapon, EnemyBombData pattern, Vector2 towards)
    {
        (_weapon, _data, _towards) = (weapon, pattern, towards);
        _way = weapon.Distance;
        SetActorType(hitEnemy: false);
        InitBaseData(weapon);
        Object.Layer = Const.Layer.EnemyWeaponLayer;
        if (!pattern.FixedSelfAngle && _way > 0)
            Transform.Right = towards;
        Picture.LocalScale = Vector2.One / range;
        Ball.LocalPosition = Vector2.Zero;
        Mark.Object.Active = false;
        IsInit = true;
    }

    protected override void OnLateUpdated(float seconds)
    {
        if (!IsInit)
            return;
        _way -= speed * seconds;
        if (_way > 0)
        {
            WPosition += _towards * (speed * seconds);
            var flown = 1 - _way / _weapon.Distance;
            Ball.LocalPosition = new Vector2(0, 4 * BowHeight * flown * (1 - flown));
            return;
        }

        IsInit = false; // from now on it lies still
        if (_data.DelayBomb > 0)
            Lie(_data.DelayBomb);
        else
            Burst();
    }

    private void Lie(float seconds)
    {
        Ball.LocalPosition = Vector2.Zero;
        Mark.Object.Active = true;
        shape.Growth = 0;
        AutoKillTweener(Stage.Tweens.Value(shape, 0, 1, seconds, static (shape, growth) => shape.Growth = growth));
        SchedulerTrigger(seconds, _burst ??= _ => Burst());
    }

    private void Burst()
    {
        _weapon.Launch<EnemyBombExplode>(_data.ExplodeRes, WPosition)?.InitData(_weapon, _data);
        BattleEntityPool.Release(this);
    }
}
