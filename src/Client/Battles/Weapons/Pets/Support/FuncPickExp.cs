using Gloamfield.Client.Battles.Drops;

namespace Gloamfield.Client.Battles.Weapons.Pets.Support;

/// <summary>Fetches all that lies on the ground around the pet.</summary>
public sealed class FuncPickExp : PetBaseWeapon
{
    public FuncPickExpData data = null!;

    /// <summary>Seconds that its first special effect takes off the cool-down.</summary>
    public float Eff_CD = 1;

    /// <summary>What its second makes of the range.</summary>
    public float Eff_Range = 1.5f;

    /// <summary>One unit across: it is shown as wide as the pet fetches.</summary>
    public string UseEffect = "";

    protected override void GetData() => InitBaseData(data);

    protected override void SpecialEffect1() => cooldownModify = Eff_CD;

    protected override void SpecialEffect2() => Effect_rangeModify = Eff_Range;

    protected override void Emitter()
    {
        PlayEffect(UseEffect, 2 * range);
        PlayMultipleEmitSound();
        foreach (var found in Battle.Instance.OverlapCircleAll(TF.Position, range, Const.Layer.ItemLayerMask))
            found.Object.Get<DropBase>()?.Pick(hero!.Transform);
    }
}
