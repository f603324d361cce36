namespace Gloamfield.Client.Battles.Weapons.Enemies;

/// <summary>How bombs are thrown. Their <see cref="BaseWeaponScriptableData.Range"/> is the width of the blast.</summary>
public sealed class EnemyBombData : EnemyFanData
{
    /// <summary>How far a bomb slides; 0 lays one where the enemy stands.</summary>
    public float reachDistance;

    /// <summary>Seconds that it lies until it bursts.</summary>
    public float DelayBomb;

    public string ExplodeRes = "";

    protected override void OnLoaded()
    {
        Need(DmgParams[0]);
        Need(Range[0]);
        if (reachDistance <= 0)
            return;
        Need(Speed[0]);
        NeedThrows();
    }
}
