namespace Gloamfield.Client.Battles.Weapons.NextBox;

/// <summary>Wherever one of its boxes goes, the ground stays dangerous for a while.</summary>
public sealed class SuperNextBoxWeapon : NextBoxWeapon
{
    public string AreaDamageRes = "NextBoxAreaDamage";

    /// <summary>The diameter of that ground.</summary>
    public float DamageAreaRange = 2;

    /// <summary>Seconds from hit to hit.</summary>
    public float DamageAreaInterval = 0.25f;

    /// <summary>Seconds for which it lasts.</summary>
    public float DamageAreaExistTime = 3;

    /// <summary>What a hit there does of a blast's.</summary>
    public float AreaAtkDamageRate = 1;

    public override WeaponType GetWeaponType() => WeaponType.SuperNextBox;

    internal override void Delete(Vector2 place)
    {
        base.Delete(place);
        if (Battle.Instance.CheckHeroVaild)
            Launch<NextBoxAreaDamage>(AreaDamageRes, place)?.InitNextBoxArea(this);
    }
}
