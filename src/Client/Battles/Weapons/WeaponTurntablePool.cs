namespace Gloamfield.Client.Battles.Weapons;

/// <summary>What the turntable may give.</summary>
/// <param name="Amount">How often at most in one draw.</param>
/// <param name="super">It is the form into which a weapon of the hero would evolve.</param>
public readonly record struct WeaponTurntablePool(int WeaponID, int Amount, bool super);
