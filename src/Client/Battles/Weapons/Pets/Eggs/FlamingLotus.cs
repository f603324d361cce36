namespace Gloamfield.Client.Battles.Weapons.Pets.Eggs;

/// <summary>Throws a ring of flames that slow down, lie still and burst.</summary>
public class FlamingLotus : PetBaseWeapon
{
    public FlamingLotusData data = null!;
    public string ExplodeRes = "";

    /// <summary>Seconds from the first sight of a blast to its damage.</summary>
    public float ExplodeDmgDelay;

    /// <summary>The speed that a flame loses in each physics step.</summary>
    public float speedSlowVal = 0.01f;

    /// <summary>The buff that its first special effect gives.</summary>
    public int Eff_BuffID;

    protected override void GetData()
    {
        InitBaseData(data);
        ExplodeDmgParam = data.ExplodeDmg[Level];
        ExplodeRange = data.ExplodeRange[Level];
        Amount = data.Amount[Level];
    }

    protected override void SpecialEffect1() => BuffID = Eff_BuffID;

    protected override void SpecialEffect2() => effectExistTime = 1;

    protected override void Emitter() => ShootRing(-Vector2.UnitX, Amount);

    protected override void Shoot(int index, Vector2 towards) =>
        Launch<FlamingLotusEff>(ResName, TF.Position)?.Init(this, towards, data as SuperFlamingLotusData);
}
