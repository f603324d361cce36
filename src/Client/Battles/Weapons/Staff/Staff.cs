/*
 * Flies its distance and hits through the base; once the weapon's Explodes is set, a hit also
 * damages a circle.
 */
using Gloamfield.Client.Battles.Actors;
using Gloamfield.Engine.Physics;

namespace Gloamfield.Client.Battles.Weapons.Staff;

/// <summary>A bolt of the staff. It may burst at each hit.</summary>
public sealed class Staff : Ballistic
{
    private StaffWeapon _weapon = null!;

    public void InitStaff(StaffWeapon weapon, Vector2 towards)
    {
        _weapon = weapon;
        destoryByDistance = true;
        InitData(weapon, weapon.Owner, towards);
    }

    protected override void HitEvent(IAtkable target, Contact? contact)
    {
        base.HitEvent(target, contact);
        // At a rate of 0.5, damage 5 bursts for 2, cut from 2.5; damage 1 would give 0 and is
        // lifted to 1.
        if (_weapon.Explodes)
            OverlapCircleDamage(_weapon.Eff_DmgRange, Math.Max(1, (int)(_weapon.Eff_DmgRate * damage)));
    }
}
