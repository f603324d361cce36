namespace Gloamfield.Client.Battles.Weapons.FireCloak;

/// <summary>Leaves burning ground behind whoever wears it.</summary>
public class FireCloakWeapon : BaseWeapon
{
    private const float FasterBy = 1.1f;

    /// <summary>None in an enemy's cloak, which has numbers of its own.</summary>
    public FireCloakData? data;

    /// <summary>Within this distance of a patch the ground counts as burning.</summary>
    public float minCheck = 0.5f;

    /// <summary>Its patches that still burn.</summary>
    public List<FireCloak> CacheFireCloak { get; } = [];

    /// <summary>Seconds from hit to hit.</summary>
    public virtual float Interval => data!.Interval[Level];

    public override WeaponType GetWeaponType() => WeaponType.FireCloak;

    public override bool HurtsOverTime => true;

    /// <summary>Whether the ground here does not burn yet.</summary>
    public bool Check() => CacheFireCloak.TrueForAll(patch => Vector2.Distance(patch.WPosition, Owner.WPosition) >= minCheck);

    public void DeleteFireCloak(FireCloak patch) => CacheFireCloak.Remove(patch);

    protected override void GetData() => InitBaseData(data);

    protected override void SpecialEffect1() => Owner.ModifySpeed = FasterBy;

    protected override void Emitter()
    {
        if (!IsContinueSoundOn)
        {
            PlayMultipleEmitSound();
            PlayContinueSound();
        }

        if (Launch<FireCloak>(ResName, Owner.WPosition) is not { } patch)
            return;
        patch.InitFireColak(this);
        CacheFireCloak.Add(patch);
    }
}
