namespace Gloamfield.Client.Battles.Weapons.Thunder;

/// <summary>Each of its bolts sends out a ring.</summary>
public sealed class SuperThunderWeapon : ThunderWeapon
{
    public string shockWaveRes = "";

    /// <summary>What a ring does of a bolt's damage.</summary>
    public float shockWaveDmg = 1;

    public override WeaponType GetWeaponType() => WeaponType.SuperThunder;

    protected override Thunder? Strike(Vector2 place)
    {
        var bolt = base.Strike(place);
        bolt?.InitShockWave(shockWaveRes);
        return bolt;
    }
}
