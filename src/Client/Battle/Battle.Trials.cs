namespace Gloamfield.Client.Battle;

// Weapons and pets that the hero may try.
public sealed partial class Battle
{
    /// <summary>The equipment that is offered to try, or was taken.</summary>
    public int TryWeaponID { get; set; }

    /// <summary>It was taken.</summary>
    public bool IsTryWeapon { get; set; }
}
