namespace Gloamfield.Engine.Sound;

/// <summary>Sounds that are made louder, quieter or silent together.</summary>
public sealed class SoundGroup(string name)
{
    public string Name { get; } = name;

    /// <summary>From 0 to 1.</summary>
    public float Volume { get; set; } = 1;

    /// <summary>The share of that volume which a scene leaves it.</summary>
    public float Mix { get; set; } = 1;

    /// <summary>Muted sounds go on unheard.</summary>
    public bool IsMuted { get; set; }

    /// <summary>How many of its sounds can be heard at once.</summary>
    public int Voices { get; set; } = 16;

    internal float Gain => IsMuted ? 0 : Volume * Mix;
}
