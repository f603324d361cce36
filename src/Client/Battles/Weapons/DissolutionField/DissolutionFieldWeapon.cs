namespace Gloamfield.Client.Battles.Weapons.DissolutionField;

/// <summary>A circle around the hero in which enemies dissolve. It never rests.</summary>
public class DissolutionFieldWeapon : BaseWeapon
{
    public DissolutionFieldData data = null!;
    public Field FieldObject = null!;

    /// <summary>Seconds from hit to hit.</summary>
    public float Interval => data.DmgIntervals[Level];

    public override WeaponType GetWeaponType() => WeaponType.DissolutionField;

    public override bool HurtsOverTime => true;

    protected override void GetData()
    {
        InitBaseData(data);
        FieldObject.InitDissolutionField(this);
    }

    protected override void SpecialEffect1() => (damageModify, Effect_rangeModify) = (2, 0.5f);

    /// <summary>Its shot is only to take over what the hero has gained in range.</summary>
    protected override void Emitter() => FieldObject.UpdateRange(range);
}
