namespace Gloamfield.Client.Battles.Weapons.Pets.Eggs;

/// <summary>Says also how the flames spray sparks.</summary>
public sealed class SuperFlamingLotusData : FlamingLotusData
{
    /// <summary>Seconds from one spark to the next.</summary>
    public float shootSubInterval = 0.2f;

    /// <summary>How far from its flame a spark begins.</summary>
    public float offset = 1;

    /// <summary>Degrees from one spark to the next.</summary>
    public float angle = 40;

    public string ShootRes = "";
}
