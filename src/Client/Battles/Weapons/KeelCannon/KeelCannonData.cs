namespace Gloamfield.Client.Battles.Weapons.KeelCannon;

public class KeelCannonData : BaseWeaponScriptableData
{
    /// <summary>The diameter of a hole.</summary>
    public float[] HoleRange = new float[Const.MaxWeaponLevel];

    /// <summary>Seconds from hit to hit in a hole.</summary>
    public float[] Intarval = new float[Const.MaxWeaponLevel];

    protected override void OnLoaded()
    {
        Range = HoleRange; // what makes weapons larger makes the hole larger
        base.OnLoaded();
    }
}
