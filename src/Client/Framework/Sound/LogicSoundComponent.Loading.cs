using Gloamfield.Engine.Sound;
using AudioType = Gloamfield.Shared.Tables.TableDefine.Audio.Type;

namespace Gloamfield.Client.Framework;

// Music that has the stage to itself while something loads, sounds with a reach of their own, and a scene's own mix.
public sealed partial class LogicSoundComponent
{
    private readonly Dictionary<AudioType, float> _recordVolume = [];
    private AudioMixer _mixer = new();
    private bool _isLoading;
    private string? _readyPlayAudio; // the music that was asked for meanwhile

    public bool EventIdIsExist(string key) => _soundMap.ContainsKey(key);

    public DRAudio? GetAudioEventByAudioEventId(string key) => _soundMap.GetValueOrDefault(key);

    /// <param name="maxDistance">From where on it is not heard; 0 for the usual reach.</param>
    public SoundHandle Play(string key, Vector2 position, float maxDistance) =>
        Play(GetAudioEventByAudioEventId(key), soundLoop: false, position, key, maxDistance);

    public void PlayLoadingBGM(string key)
    {
        if (_isLoading)
            return;
        OnlyPlayLoadingBGM();
        Play(key);
        _isLoading = true;
    }

    public void StopLoadingBGM()
    {
        if (!_isLoading)
            return;
        _isLoading = false;
        RecoverLoadingOffSound();
        if (_readyPlayAudio != null)
            Play(_readyPlayAudio);
        _readyPlayAudio = null;
    }

    /// <summary>Silences all but the music.</summary>
    public void OnlyPlayLoadingBGM()
    {
        foreach (var channel in Channels.Where(static channel => channel != AudioType.Music))
        {
            _recordVolume.TryAdd(channel, Group(channel).Volume);
            Group(channel).Volume = 0;
        }
    }

    public void RecoverLoadingOffSound()
    {
        foreach (var (channel, volume) in _recordVolume)
            Group(channel).Volume = volume;
        _recordVolume.Clear();
    }

    public void SetAudioMixer(AudioMixer mixer)
    {
        _mixer = mixer;
        (Group(AudioType.Voice).Mix, Group(AudioType.Music).Mix, Group(AudioType.Sound).Mix, Group(AudioType.WeaponSound).Mix) =
            (mixer.Voice, mixer.Music * _musicShare, mixer.Sound, mixer.WeaponSound);
    }

    public void SetDefaultAudioMixer() => SetAudioMixer(new AudioMixer());

    /// <returns>Whether the music has to wait for the end of the loading.</returns>
    private bool HoldsBack(DRAudio music)
    {
        if (_isLoading)
            _readyPlayAudio = music.Key;
        return _isLoading;
    }
}
