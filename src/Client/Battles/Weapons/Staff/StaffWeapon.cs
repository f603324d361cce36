namespace Gloamfield.Client.Battles.Weapons.Staff;

/// <summary>Fires fans of bolts before the hero, all from where he stood at the first.</summary>
public class StaffWeapon : BaseWeapon
{
    public StaffData data = null!;

    /// <summary>Percentage points that the first special effect takes off the cool-down.</summary>
    public float Eff_CD = 1;

    /// <summary>The diameter of the bursts that the third special effect brings.</summary>
    public float Eff_DmgRange = 1;

    /// <summary>The share of a bolt's damage that they do.</summary>
    public float Eff_DmgRate = 0.5f;

    private int _oneCountEx;
    private Vector2 _useStartPos;

    /// <summary>Bolts burst where they hit.</summary>
    public bool Explodes { get; private set; }

    public override WeaponType GetWeaponType() => WeaponType.Staff;

    protected override void GetData()
    {
        InitBaseData(data);
        Amount = data.LineCount[Level];
        Distance = data.Distance[Level];
        Passthrough = data.Passthrough[Level];
        BuffID = data.Buff[Level];
    }

    protected override void SpecialEffect1() => cooldownModifyRate = Eff_CD;

    protected override void SpecialEffect2() => _oneCountEx = 1;

    protected override void SpecialEffect3() => Explodes = true;

    protected override void Emitter()
    {
        _useStartPos = TF.Position;
        StartVolley(data.OneCount[Level] + _oneCountEx, data.Interval[Level], Dir);
    }

    protected override void Shoot(int index, Vector2 towards)
    {
        for (var i = 0; i < Amount; i++)
        {
            PlayMultipleEmitSound();
            Launch<Staff>(ResName, _useStartPos)?.InitStaff(this, FanDirection(towards, data.Angle[Level] / Amount, i, Amount));
        }
    }
}
