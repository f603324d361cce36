namespace Gloamfield.Client.Battles.Weapons.Brick;

public class BrickThrowData : BaseWeaponScriptableData
{
    /// <summary>Bricks per emission.</summary>
    public int[] Amount = new int[Const.MaxWeaponLevel];

    /// <summary>How many enemies each hits; at least one.</summary>
    public int[] PassThrough = new int[Const.MaxWeaponLevel];
}
