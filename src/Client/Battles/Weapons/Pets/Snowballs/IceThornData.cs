namespace Gloamfield.Client.Battles.Weapons.Pets.Snowballs;

public class IceThornData : PetBaseWeaponData
{
    /// <summary>How far a hit throws back.</summary>
    public float[] BeatBackDistance = new float[Const.MaxWeaponLevel];
}
