namespace Gloamfield.Reserve.Sound;

/// <summary>Puts a mix of its own in force while it is shown.</summary>
public sealed class SoundMixer : Component
{
    public AudioMixer config = new();

    protected override void OnEnabled() => ClientEntry.LogicSound.SetAudioMixer(config);

    protected override void OnDisabled() => ClientEntry.LogicSound.SetDefaultAudioMixer();
}
