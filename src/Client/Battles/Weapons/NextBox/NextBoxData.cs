namespace Gloamfield.Client.Battles.Weapons.NextBox;

public class NextBoxData : BaseWeaponScriptableData
{
    /// <summary>How many boxes may lie on the ground; an emission that begins below that is finished.</summary>
    public int[] MaxAmount = new int[Const.MaxWeaponLevel];

    /// <summary>Boxes per emission.</summary>
    public int[] Amount = new int[Const.MaxWeaponLevel];
}
