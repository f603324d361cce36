/*
 * Sets up a burst at a place and applies it when the hit event fires. Both kinds of wave go
 * through Begin, which stores the numbers that TriggerEvent later reads to search the circle. A
 * clearing wave removes shots and pushes enemies without hurting them; the other kind hurts them
 * and pushes if it has a distance.
 */
using Gloamfield.Client.Battles.Actors;
using Gloamfield.Client.Battles.Weapons;
using Gloamfield.Client.Battles.Weapons.Enemies;

namespace Gloamfield.Client.Battles.Equipment;

/// <summary>A burst that hits once all around: it hurts, throws back, or sweeps away shots.</summary>
public class EquipEff_SuperShockWave : EquipmentEffIns
{
    private float _radius;
    private float _repelDis;
    private bool _clearBullet;
    private Action? _triggerEvent;

    public void InitShockWave(Hero hero, Vector2 position, float radius, float repel, float hurtRate) =>
        Begin(hero, position, (radius, repel, hurtRate), clearBullet: false);

    /// <summary>It hurts nobody, but no shot gets through.</summary>
    public void InitSuperShockWave(Hero hero, float radius, float repel) =>
        Begin(hero, hero.WPosition, (radius, repel, 0), clearBullet: true);

    private void Begin(Hero hero, Vector2 position, (float Radius, float Repel, float HurtRate) wave, bool clearBullet)
    {
        InitEff(hero, wave.HurtRate);
        (_radius, _repelDis, _clearBullet) = (wave.Radius, wave.Repel, clearBullet);
        SetEffect(position);
        // The scale is a diameter: a radius of 3 gives 6.
        Transform.LocalScale = new Vector2(2 * _radius);
        // The delegate is made once and kept, so later bursts of this instance don't allocate
        // another.
        SetHitEvent(_triggerEvent ??= TriggerEvent);
    }

    private void TriggerEvent()
    {
        // Shots are searched for only when they are to be cleared.
        foreach (var found in OverlapCircleAll(_radius, _clearBullet ? Const.Layer.EnemyAndWeaponLayerMask : Const.Layer.EnemyLayerMask))
        {
            if (found.Object.Get<Enemy>() is { } enemy)
            {
                if (!_clearBullet)
                    enemy.Hurt(damage, owner.Atk);
                // A distance of 0, as EquipEff_RangeDmg passes, leaves enemies where they stand.
                if (_repelDis > 0)
                    enemy.ActorRepel(_repelDis, WPosition);
            }
            else if (_clearBullet)
            {
                BattleEntityPool.Release(found.Object.Get<EnemyBallistic>());
            }
        }
    }
}
