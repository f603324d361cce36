using Gloamfield.Client.Framework;
using Gloamfield.Engine.Scenes;

namespace Gloamfield.Client.Reserve.Sound;

/// <summary>How loud each channel is in a scene, as a share of what the player has set.</summary>
public sealed class AudioMixer
{
    public float Voice = 1;
    public float Music = 1;
    public float Sound = 1;
    public float WeaponSound = 1;
}

/// <summary>Puts a mix of its own in force while it is shown.</summary>
public sealed class SoundMixer : Component
{
    public AudioMixer config = new();

    protected override void OnEnabled() => ClientEntry.LogicSound.SetAudioMixer(config);

    protected override void OnDisabled() => ClientEntry.LogicSound.SetDefaultAudioMixer();
}
