namespace Gloamfield.Client.Battles.Actors;

/// <summary>What a buff does; the numbers stand in the table.</summary>
public enum BuffType
{
    None,
    SpeedSlow,
    Bleeding,
    Burn,
    Vertigo,
    Freeze,
    Recovery = 100,
    PowerUp,
    PowerDown,
    Invincible,
}

/// <summary>What ends a buff: its time, a hit on its carrier, or only whoever gave it.</summary>
public enum BuffOverType { Time, BeHurt, External }
