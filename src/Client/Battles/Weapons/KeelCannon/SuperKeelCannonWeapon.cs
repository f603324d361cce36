namespace Gloamfield.Client.Battles.Weapons.KeelCannon;

/// <summary>Its holes leave a shield behind that keeps enemies off.</summary>
public sealed class SuperKeelCannonWeapon : KeelCannonWeapon
{
    public string ShieldRes = "KeelCannonShield";

    /// <summary>Seconds for which it stays.</summary>
    public float ShieldTime = 3;

    public override WeaponType GetWeaponType() => WeaponType.SuperKeelCannon;

    internal override void HoleClosed(Vector2 place) => Launch<Shield>(ShieldRes, place)?.InitShield(this);
}
