namespace Gloamfield.Client.Battles.Weapons.Morvek;

/// <summary>Fires to four sides at once, always the same ones. The two sisters differ in their sides.</summary>
public sealed class MorvekWeapon : BaseWeapon
{
    private const int Sides = 4;

    public MorvekData data = null!;
    public Vector2 StartDir = Vector2.UnitX;

    /// <summary>Seconds from wave to wave.</summary>
    public float Intarval = 0.2f;

    public override WeaponType GetWeaponType() => WeaponType.A_Morvek;

    protected override void GetData()
    {
        InitBaseData(data);
        Amount = data.Amount[Level];
        Passthrough = EffectpassthroughAmout;
    }

    protected override void SpecialEffect1() => EffectpassthroughAmout = 1;

    protected override void Emitter() => StartVolley(Amount, Intarval);

    protected override void Shoot(int index, Vector2 towards)
    {
        for (var i = 0; i < Sides; i++)
        {
            PlayMultipleEmitSound();
            var side = Utils.Math.VecRotateRoundDir(Vector2.Normalize(StartDir), 90 * i);
            Launch<Ballistic>(ResName, TF.Position)?.InitData(this, Owner, side);
        }
    }
}
