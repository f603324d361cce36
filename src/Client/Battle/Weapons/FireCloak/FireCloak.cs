/*
 * Set up from its weapon, the patch deals its hits before it counts duration down in each late
 * update, then returns to the pool.
 */
namespace Gloamfield.Client.Battle.Weapons.FireCloak;

/// <summary>A patch of ground that burns for a while.</summary>
public sealed class FireCloak : DamageArea
{
    public void InitFireColak(FireCloakWeapon weapon)
    {
        InitBaseData(weapon);
        InitArea(weapon.range, weapon.Interval);
    }

    protected override void OnLateUpdated(float seconds)
    {
        UpdateArea(seconds);
        duration -= seconds;
        if (duration <= 0)
            BattleEntityPool.Release(this);
    }
}
