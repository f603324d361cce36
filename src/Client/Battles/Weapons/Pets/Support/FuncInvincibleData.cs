namespace Gloamfield.Client.Battles.Weapons.Pets.Support;

/// <summary>Its duration is how long nothing hurts the hero.</summary>
public sealed class FuncInvincibleData : PetBaseWeaponData;
