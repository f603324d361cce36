namespace Gloamfield.Client.Battles.Weapons.Enemies;

/// <summary>A pattern of shots. Its <see cref="BaseWeaponScriptableData.Speed"/> is in radians a second for spirals.</summary>
public sealed class EnemyBallisticData : EnemyFanData
{
    public BallisticType ballisticType;

    /// <summary>How far a shot flies; the radians that it turns in a spiral.</summary>
    public float Distance;

    /// <summary>Seconds between two hits while the hero stands in a shot; 0 hits once, when they meet.</summary>
    public float dmgInterval;

    /// <summary>Above 0 a shot flies on through its first targets.</summary>
    public int passthrough;

    /// <summary>Fences throw it back.</summary>
    public bool rebound;

    /// <summary>Seconds from its end to its blast.</summary>
    public float ExplodeDmgTime;

    /// <summary>Above 0 it ends in a blast, as wide as the shot's range.</summary>
    public float ExplodeRange;

    public string ExplodeRes = "";

    /// <summary>How fast a spiral widens, per radian.</summary>
    public float RotRadiusSpeed;

    public string BallisticRes = "";

    /// <summary>The hero's guardian balls don't stop it.</summary>
    public bool Strong;

    /// <summary>The share by which a bending shot turns towards the hero in each physics step.</summary>
    public float CurveTrackingLerpVal = 0.01f;

    protected override void OnLoaded()
    {
        Need(DmgParams[0]);
        Need(Range[0]);
        Need(Speed[0]);
        Need(Distance);
        NeedThrows(inLines: ballisticType is BallisticType.Normal or BallisticType.Curve);
    }
}
