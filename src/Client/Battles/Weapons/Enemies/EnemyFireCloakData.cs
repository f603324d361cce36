namespace Gloamfield.Client.Battles.Weapons.Enemies;

/// <summary>A trail of fire. Its range is the width of a patch, its duration how long one burns.</summary>
public sealed class EnemyFireCloakData : EnemyWeaponData
{
    /// <summary>Seconds from hit to hit.</summary>
    public float Interval;

    protected override void OnLoaded()
    {
        Need(DmgParams[0]);
        Need(Range[0]);
        Need(Duration[0]);
    }
}
