/*
 * Cuts through targets until the distance given to InitSickle is flown. Each hit goes through the
 * base first and only then asks the weapon for a heal.
 */
using Gloamfield.Client.Battles.Actors;
using Gloamfield.Engine.Physics;

namespace Gloamfield.Client.Battles.Weapons.Sickle;

/// <summary>Flies its distance, whoever stands in its way.</summary>
public sealed class Sickle : Ballistic
{
    private SickleWeapon _weapon = null!;

    public void InitSickle(SickleWeapon weapon, Vector2 towards, float distance)
    {
        _weapon = weapon;
        InitData(weapon, weapon.Owner, towards);
        HitDestory = false;
        destoryByDistance = true;
        ChangeInfo(distance);
    }

    protected override void HitEvent(IAtkable target, Contact? contact)
    {
        base.HitEvent(target, contact);
        // Asking uses the heal up, so all sickles of one emission share a single one.
        if (_weapon.TakeHeal())
            LifeRecovery();
    }
}
