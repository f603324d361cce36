namespace Gloamfield.Client.Battles.Weapons.Pets.Snowballs;

public sealed class SuperIceThornData : IceThornData
{
    /// <summary>Snowballs in the ring, on every level.</summary>
    public int Amount;
}
