/*
 * Sets up a burning patch from its weapon's range and interval, hurting enemies only if a hero
 * wears the cloak.
 */
namespace Gloamfield.Client.Battles.Weapons.FireCloak;

/// <summary>A patch of ground that burns for a while.</summary>
public sealed class FireCloak : LastingArea
{
    public void InitFireColak(FireCloakWeapon weapon)
    {
        SetActorType(hitEnemy: weapon.Owner.IsHero);
        InitBaseData(weapon);
        if (weapon.Owner.IsHero)
            InitArea(weapon.range, weapon.Interval);
        else
            InitDangerousArea(weapon.range, weapon.Interval);
    }

    /// <summary>
    /// Leaves the weapon's list first, or Check would still count this spot as burning.
    /// </summary>
    protected override void TimeOver()
    {
        ((FireCloakWeapon)parent!).DeleteFireCloak(this);
        base.TimeOver();
    }
}
