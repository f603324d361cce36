namespace Gloamfield.Client.Battles.Weapons.Pets.Support;

/// <summary>Its range is the radius from which things are fetched.</summary>
public sealed class FuncPickExpData : PetBaseWeaponData;
