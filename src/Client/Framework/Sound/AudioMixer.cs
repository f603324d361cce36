namespace Gloamfield.Client.Framework;

/// <summary>How loud each channel is in a scene, as a share of what the player has set.</summary>
public sealed class AudioMixer
{
    public float Voice = 1;
    public float Music = 1;
    public float Sound = 1;
    public float WeaponSound = 1;
}
