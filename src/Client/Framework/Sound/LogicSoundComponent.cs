using Gloamfield.Engine.Sound;
using AudioType = Gloamfield.Shared.Tables.TableDefine.Audio.Type;

namespace Gloamfield.Client.Framework;

/// <summary>Plays the sounds of the audio table, in four channels whose volumes the player sets.</summary>
public sealed partial class LogicSoundComponent : IClientComponent
{
    private const float BattleSoundEvery = 0.05f; // seconds: one sound begun five times in one instant is a bang
    private const float MusicBehindWindow = 0.4f;
    private const float MusicStepSeconds = 0.3f;

    private static readonly AudioType[] Channels = [AudioType.Voice, AudioType.Music, AudioType.Sound, AudioType.WeaponSound];

    private readonly Dictionary<string, DRAudio> _soundMap = [];
    private readonly Dictionary<DRAudio, Played> _playList = [];
    private float _musicShare = 1;

    /// <summary>Key of the last music started.</summary>
    public string CurrentMusic { get; private set; } = "";

    /// <summary>A window covers the fight, and its weapons are silent.</summary>
    public bool IsFightCovered { get; private set; }

    public override void OnInitComponent()
    {
        foreach (var channel in Channels)
        {
            Group(channel).Volume = Utils.Setting.GetFloat(VolumeKey(channel), 1);
            Group(channel).IsMuted = GetGlobalMute(channel);
        }
    }

    public override void OnDataTableLoaded()
    {
        foreach (var row in Utils.Table.LoadAll<DRAudio>())
            _soundMap[row.Key] = row;
    }

    /// <summary>Plays a sound by its table id; ids below 1 are none.</summary>
    public SoundHandle Play(int audioID, bool soundLoop = false)
    {
        if (audioID < 1)
            return default;
        return Utils.Table.Load<DRAudio>(audioID) is { } row ? Play(row, soundLoop, null) : Play($"{audioID}", soundLoop: soundLoop);
    }

    /// <param name="position">Where in the world it sounds; everywhere unless given.</param>
    public SoundHandle Play(string key, Vector2? position = null, bool soundLoop = false) =>
        Play(_soundMap.GetValueOrDefault(key), soundLoop, position, key);

    /// <param name="fade">Seconds until it is silent.</param>
    public void Stop(SoundHandle handle, float fade = 0) => handle.Stop(fade);

    public float GetGlobalVolume(AudioType channel) => Group(channel).Volume;

    public void SetGlobalVolume(AudioType channel, float volume, bool save)
    {
        Group(channel).Volume = volume;
        if (save)
            Utils.Setting.SetFloat(VolumeKey(channel), volume);
    }

    /// <summary>What the player has chosen; weapons may be silent for other reasons, too.</summary>
    public bool GetGlobalMute(AudioType channel) => Utils.Setting.GetBool(MuteKey(channel), false);

    public void SetGlobalMute(AudioType channel, bool mute)
    {
        if (channel != AudioType.WeaponSound || !IsFightCovered)
            Group(channel).IsMuted = mute;
        Utils.Setting.SetBool(MuteKey(channel), mute);
    }

    /// <summary>
    /// Silences the weapons while a window covers the fight, and lets the music step back. Afterwards they are as the player has set them.
    /// </summary>
    public void SetWeaponSound(bool mute)
    {
        IsFightCovered = mute;
        Group(AudioType.WeaponSound).IsMuted = mute || GetGlobalMute(AudioType.WeaponSound);
    }

    protected override void OnUpdated(float seconds)
    {
        if (LogicSceneBase.LogicCamera is { IsDestroyed: false } camera)
            Stage.Sounds.Listener = camera.mainCamera.Transform.Position;
        StepMusic();
    }

    /// <summary>Behind a window of the battle the music is softer, so that jingles are not in its way.</summary>
    private void StepMusic()
    {
        var target = IsFightCovered ? MusicBehindWindow : 1;
        if (_musicShare == target)
            return;
        var step = (1 - MusicBehindWindow) * Stage.Clock.RealDelta / MusicStepSeconds;
        _musicShare = Math.Clamp(target, _musicShare - step, _musicShare + step);
        Group(AudioType.Music).Mix = _mixer.Music * _musicShare;
    }

    private SoundHandle Play(DRAudio? row, bool soundLoop, Vector2? position, string key = "", float range = 0)
    {
        if (row == null)
        {
            Utils.Debugger.LogError($"Audio Map Is Null {key}");
            return default;
        }

        if (!_playList.TryGetValue(row, out var played))
            _playList[row] = played = new Played(TakesOf(row));
        if ((AudioType)row.Type == AudioType.Music)
        {
            if (HoldsBack(row))
                return default;
            CurrentMusic = row.Key;
            return Stage.Sounds.PlayMusic(played.NextTake());
        }

        played.Handles.RemoveAll(static handle => !handle.IsPlaying);
        if (played.Handles.Count >= row.LimitCount)
            return default;
        var now = Stage.Clock.RealTime;
        if ((AudioType)row.Type == AudioType.WeaponSound && !soundLoop && now < played.NextTime)
            return default;
        played.NextTime = now + BattleSoundEvery;

        var style = StyleOf(row, soundLoop);
        var sound = Stage.Sounds.Play(played.NextTake(), range > 0 ? style with { Range = range } : style, position);
        played.Handles.Add(sound);
        return sound;
    }

    private string[] TakesOf(DRAudio row)
    {
        var takes = new List<string> { FileOf(row) };
        while (_soundMap.TryGetValue($"{row.Key}-{takes.Count + 1}", out var next))
            takes.Add(FileOf(next));
        return [.. takes];
    }

    private static string FileOf(DRAudio row) =>
        $"{Definition.DataIndexPath.RuntimeDirectory(Definition.DataIndexPath.eDataPath.Sound)}/{row.AudioRes}";

    private static SoundStyle StyleOf(DRAudio row, bool loops) =>
        loops ? Styles.Loop((AudioType)row.Type) : Styles.Once((AudioType)row.Type);

    private SoundGroup Group(AudioType channel) => Stage.Sounds.Group(channel.ToString());

    private static Const.LocalSettingKey VolumeKey(AudioType channel) => channel switch
    {
        AudioType.Voice => Const.LocalSettingKey.Voice,
        AudioType.Music => Const.LocalSettingKey.Music,
        _ => Const.LocalSettingKey.Sound,
    };

    private static Const.LocalSettingKey MuteKey(AudioType channel) => channel switch
    {
        AudioType.Voice => Const.LocalSettingKey.VoiceMute,
        AudioType.Music => Const.LocalSettingKey.MusicMute,
        _ => Const.LocalSettingKey.SoundMute,
    };

    /// <summary>A sound that was played before: its takes, and where it sounds now.</summary>
    private sealed class Played(string[] takes)
    {
        private int _take;

        public List<SoundHandle> Handles { get; } = [];

        /// <summary>One after the other.</summary>
        public string NextTake() => takes[_take++ % takes.Length];

        /// <summary>From when on it may begin again, in real time, if it belongs to the fight.</summary>
        public double NextTime { get; set; }
    }

    /// <summary>One style for each channel, made once: sounds come thirty a second.</summary>
    private static class Styles
    {
        private const int Usual = 64; // of priority
        private const int Lasting = 32; // short ones give way to it: it would be missed for longer

        private static readonly SoundStyle[] OnceStyles = [.. Enum.GetValues<AudioType>().Select(static type => Make(type, loops: false))];
        private static readonly SoundStyle[] LoopStyles = [.. Enum.GetValues<AudioType>().Select(static type => Make(type, loops: true))];

        public static SoundStyle Once(AudioType type) => OnceStyles[(int)type];

        public static SoundStyle Loop(AudioType type) => LoopStyles[(int)type];

        private static SoundStyle Make(AudioType type, bool loops) => new()
        {
            Group = type.ToString(),
            Voices = int.MaxValue, // the table's own limit holds
            Loops = loops,
            Priority = loops ? Lasting : Usual,
            PitchSpread = type == AudioType.WeaponSound ? 0.06f : 0,
        };
    }
}
