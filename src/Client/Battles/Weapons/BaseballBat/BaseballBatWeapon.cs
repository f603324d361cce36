namespace Gloamfield.Client.Battles.Weapons.BaseballBat;

/// <summary>Swings once around the hero's aim: short, heavy, always at hand.</summary>
public class BaseballBatWeapon : BaseWeapon
{
    public BaseballBatData? data;
    public Bat BatObject = null!;

    /// <summary>The buff that its first special effect gives.</summary>
    public int EffBuff = 2;

    /// <summary>Every swing goes all the way round.</summary>
    public bool CircleAtk { get; private set; }

    public override WeaponType GetWeaponType() => WeaponType.BaseballBat;

    protected override void GetData() => InitBaseData(data);

    protected override void SpecialEffect1() => BuffID = EffBuff;

    protected override void SpecialEffect2() => BeatBackPower = 2;

    protected override void SpecialEffect3() => CircleAtk = true;

    protected override void Emitter()
    {
        BatObject.Transform.LocalRotation = direction?.angle ?? 0;
        BatObject.InitBaseballBat(this);
    }
}
