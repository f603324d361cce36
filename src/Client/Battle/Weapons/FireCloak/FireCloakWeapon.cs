namespace Gloamfield.Client.Battle.Weapons.FireCloak;

/// <summary>Leaves burning ground behind whoever wears it.</summary>
public class FireCloakWeapon : BaseWeapon
{
    private const float FasterBy = 1.1f;

    /// <summary>None in an enemy's cloak, which has numbers of its own.</summary>
    public FireCloakData? data;

    /// <summary>Seconds from hit to hit.</summary>
    public virtual float Interval => data!.Interval[Level];

    public override WeaponType GetWeaponType() => WeaponType.FireCloak;

    protected override void GetData() => InitBaseData(data);

    protected override void SpecialEffect1() => Owner.ModifySpeed = FasterBy;

    protected override void Emitter()
    {
        if (!IsContinueSoundOn)
        {
            PlayMultipleEmitSound();
            PlayContinueSound();
        }

        Launch<FireCloak>(ResName, Owner.WPosition)?.InitFireColak(this);
    }
}
