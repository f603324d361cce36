namespace Gloamfield.Client.Battles.Weapons.Pets.Support;

/// <summary>Its damage is the share of an hour's patrol that one find is worth.</summary>
public sealed class FuncCreateGoldData : PetBaseWeaponData;
