namespace Gloamfield.Client.Battles.Weapons.Enemies;

/// <summary>How the shots or bombs of an attack are spread in space and time.</summary>
public abstract class EnemyFanData : EnemyWeaponData
{
    /// <summary>The first one flies to the left of the aim, the others follow clockwise.</summary>
    public bool clockwise = true;

    /// <summary>Degrees that all directions share; 360 is a ring.</summary>
    public float Angle;

    /// <summary>Directions.</summary>
    public float LineCount;

    /// <summary>How many fly in each direction.</summary>
    public float OneCount;

    /// <summary>Seconds between two in one direction.</summary>
    public float Interval;

    /// <summary>Seconds between two directions.</summary>
    public float LineInterval;

    protected void NeedThrows(bool inLines = true)
    {
        Need(OneCount);
        if (inLines)
            Need(LineCount);
    }
}
