namespace Gloamfield.Client.Battles.Weapons.Claw;

/// <summary>Throws every fan twice.</summary>
public sealed class SuperClawWeapon : ClawWeapon
{
    /// <summary>Seconds from the first throw to the second.</summary>
    public float doubleIntervalTime = 0.2f;

    public override WeaponType GetWeaponType() => WeaponType.SuperClaw;

    protected override int Throws => 2;

    protected override float BetweenThrows => doubleIntervalTime;

    protected override void Emitter()
    {
        if (!IsVolleyRunning)
            base.Emitter();
    }
}
