namespace Gloamfield.Client.Battles.Weapons.Enemies;

/// <summary>How boomerangs are thrown.</summary>
public sealed class EnemyBoomerangData : EnemyFanData
{
    /// <summary>Seconds of the way out.</summary>
    public float FlyTime;

    /// <summary>How far from the enemy it turns.</summary>
    public float Distance;

    /// <summary>Units a second on the way home.</summary>
    public float backSpeed;

    protected override void OnLoaded()
    {
        Need(DmgParams[0]);
        Need(Range[0]);
        Need(Distance);
        Need(backSpeed);
        NeedThrows();
    }
}
