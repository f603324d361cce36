namespace Gloamfield.Client.Battles.Weapons.Pets.Snowballs;

/// <summary>Rolls one snowball down the field and one up. They go through everybody, and shove them aside.</summary>
public class IceThorn : PetBaseWeapon
{
    public IceThornData data = null!;

    /// <summary>The buff that its first special effect gives.</summary>
    public int Eff_BuffID = 5;

    /// <summary>Seconds that its second takes off the cool-down.</summary>
    public float Eff_CD = 1;

    protected override void GetData()
    {
        InitBaseData(data);
        knockBack = data.BeatBackDistance[Level];
    }

    protected override void SpecialEffect1() => BuffID = Eff_BuffID;

    protected override void SpecialEffect2() => cooldownModify = Eff_CD;

    protected override void Emitter() => ShootRing(Vector2.UnitY, count: 2);

    protected override void Shoot(int index, Vector2 towards) => Launch<SpoondriftEff>(ResName, TF.Position)?.Init(this, towards);
}
