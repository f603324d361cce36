namespace Gloamfield.Client.Battle.Weapons.FireCloak;

/// <summary>Leaves burning ground behind whoever wears it.</summary>
public class FireCloakWeapon : BaseWeapon
{
    private const float FasterBy = 1.1f;

    public FireCloakData data = null!;

    /// <summary>Seconds from hit to hit.</summary>
    public virtual float Interval => data.Interval[Level];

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
