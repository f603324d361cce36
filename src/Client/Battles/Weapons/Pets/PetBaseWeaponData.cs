namespace Gloamfield.Client.Battles.Weapons.Pets;

/// <summary>What a pet's weapon or skill can do on each of its levels.</summary>
public abstract class PetBaseWeaponData : BaseWeaponScriptableData;
