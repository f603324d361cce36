using Gloamfield.Client.Battles.Actors;

namespace Gloamfield.Client.Battles.Weapons.Enemies;

/// <summary>The blast of an enemy's bomb. It hurts once and may throw out shots or leave a burning place.</summary>
public sealed class EnemyBombExplode : DamageCustom
{
    /// <summary>Seconds from its beginning to the moment that hurts.</summary>
    public float damageTime = 0.15f;

    /// <summary>Seconds for which it is seen.</summary>
    public float destoryTime = 1;

    private EnemyBombWeapon _weapon = null!;
    private EnemyBombData _data = null!;
    private Action<float>? _blast;
    private Action<float>? _release;

    public void InitData(EnemyBombWeapon weapon, EnemyBombData pattern)
    {
        (_weapon, _data) = (weapon, pattern);
        SetActorType(hitEnemy: false);
        InitBaseData(weapon);
        SchedulerTrigger(damageTime, _blast ??= _ => Blast());
        SchedulerTrigger(destoryTime, _release ??= _ => BattleEntityPool.Release(this));
    }

    private void Blast()
    {
        CastDamage();
        if (_data.triggerData != null && !_weapon.IsDestroyed && _weapon.Owner is Enemy { Weapon: { } weapons })
            weapons.ManualEmitterBallistic(WPosition, _data.triggerData);
        _weapon.LeaveTrap(_data.EffectRes, WPosition, damage);
    }
}
