/*
 * Raises the throws of ClawWeapon to two and lets an emission pass while a volley still runs.
 */
namespace Gloamfield.Client.Battle.Weapons.Claw;

/// <summary>Throws every fan twice.</summary>
public sealed class SuperClawWeapon : ClawWeapon
{
    public override WeaponType GetWeaponType() => WeaponType.SuperClaw;

    protected override int Throws => 2;

    protected override void Emitter()
    {
        // The cool-down is already back at 0 here, so a skipped emission is lost, not postponed.
        if (!IsVolleyRunning)
            base.Emitter();
    }
}
