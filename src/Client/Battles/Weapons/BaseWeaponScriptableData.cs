using Gloamfield.Engine.Templates;

namespace Gloamfield.Client.Battles.Weapons;

/// <summary>What a weapon can do on each of its five levels.</summary>
public abstract class BaseWeaponScriptableData : DataAsset
{
    // Effects that are there from the start; equipment unlocks others
    public bool SpecialEffect1;
    public bool SpecialEffect2;
    public bool SpecialEffect3;

    /// <summary>Damage as a multiple of the owner's attack.</summary>
    public float[] DmgParams = new float[Const.MaxWeaponLevel];

    public float[] CoolDown = new float[Const.MaxWeaponLevel];

    /// <summary>Seconds that an attack takes, on top of the cool-down.</summary>
    public float[] UseTime = new float[Const.MaxWeaponLevel];

    public float[] Duration = new float[Const.MaxWeaponLevel];

    /// <summary>The diameter of areas.</summary>
    public float[] Range = new float[Const.MaxWeaponLevel];

    public float[] Speed = new float[Const.MaxWeaponLevel];

    protected override void OnLoaded()
    {
        foreach (var field in GetType().GetFields())
        {
            if (field.GetValue(this) is Array { Length: not Const.MaxWeaponLevel } levels)
                throw new FormatException(
                    $"{field.Name} has {levels.Length} values instead of one for each of {Const.MaxWeaponLevel} levels");
        }
    }
}
