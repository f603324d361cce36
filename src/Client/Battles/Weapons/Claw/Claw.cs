/*
 * Flies on through hits, since HitDestory is off, and leaves its end to the distance.
 */
namespace Gloamfield.Client.Battles.Weapons.Claw;

/// <summary>Flies its distance through everybody.</summary>
public sealed class Claw : Ballistic
{
    public void InitClaw(ClawWeapon weapon, Vector2 towards)
    {
        InitData(weapon, weapon.Owner, towards);
        HitDestory = false;
        destoryByDistance = true;
    }
}
