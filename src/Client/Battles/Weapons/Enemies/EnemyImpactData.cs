namespace Gloamfield.Client.Battles.Weapons.Enemies;

/// <summary>A charge. It winds up with one animation and runs with the other.</summary>
public sealed class EnemyImpactData : EnemyWeaponData
{
    public float ImpactSpeed;

    /// <summary>How far it runs, and how long the mark is.</summary>
    public float ImpactDistance;

    /// <summary>Seconds between the patterns that it shoots on the way; 0 for none.</summary>
    public float BallisticDataIntarvalTime;

    /// <summary>Seconds between the places that it leaves on the way; 0 for none.</summary>
    public float EffectIntarvalTime;

    /// <summary>Seen on the enemy while it winds up.</summary>
    public string HoldEffect = "";

    /// <summary>Seen on the enemy while it runs.</summary>
    public string ImpactEffect = "";

    protected override void OnLoaded()
    {
        Need(ImpactSpeed);
        Need(ImpactDistance);
    }
}
