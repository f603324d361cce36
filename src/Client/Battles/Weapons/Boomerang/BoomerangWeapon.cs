namespace Gloamfield.Client.Battles.Weapons.Boomerang;

/// <summary>Throws boomerangs at anybody in view. Each flies out and home again, and beyond.</summary>
public sealed class BoomerangWeapon : BaseWeapon
{
    public BoomerangData data = null!;

    public override WeaponType GetWeaponType() => WeaponType.Boomerang;

    protected override void GetData()
    {
        InitBaseData(data);
        Amount = data.Amount[Level] + EffectAmount;
    }

    protected override void SpecialEffect1() => EffectAmount = 1;

    protected override void Emitter() => StartVolley(Amount, data.Intervals[Level]);

    protected override void Shoot(int index, Vector2 towards) => LaunchAtAnybody<Boomerang>(out towards)?.InitBoomerang(this, towards);
}
