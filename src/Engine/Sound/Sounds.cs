using System.Numerics;
using Gloamfield.Engine.Templates;
using Gloamfield.Engine.Time;

namespace Gloamfield.Engine.Sound;

/// <summary>
/// Everything that is heard. Sounds are named like all content, with their ending: "Sounds/hit.ogg". They begin and end in real
/// time, whether the game stands still or not, and alike on a machine without loudspeakers: there they are only silent.
/// </summary>
public sealed class Sounds : IDisposable
{
    private readonly ContentLoader _content;
    private readonly Clock _clock;
    private readonly Log _log;
    private readonly Dictionary<string, SoundFile?> _files = []; // nothing for those that can't be played
    private readonly Dictionary<string, SoundGroup> _groups = [];
    private readonly List<Voice> _voices = []; // from the oldest to the newest
    private readonly Stack<Voice> _resting = new();
    private ISoundCard? _card;
    private SoundHandle _music;

    internal Sounds(ContentLoader content, Clock clock, Log log)
    {
        _content = content;
        _clock = clock;
        _log = log;
    }

    /// <summary>Where sounds with a place are heard from.</summary>
    public Vector2 Listener { get; set; }

    /// <summary>Makes sounds heard from now on, if this machine can.</summary>
    public void TurnOn() => _card ??= SoundCard.Open(_log);

    internal void TurnOn(ISoundCard card) => _card = card;

    /// <summary>A group by name; it is there as soon as somebody asks for it.</summary>
    public SoundGroup Group(string name) => _groups.TryGetValue(name, out var group) ? group : _groups[name] = new SoundGroup(name);

    /// <param name="place">Where in the world it sounds; everywhere unless given.</param>
    /// <returns>A handle that is not playing when there is no such sound, or when more important ones fill its group.</returns>
    public SoundHandle Play(string name, SoundStyle? style = null, Vector2? place = null)
    {
        style ??= SoundStyle.Plain;
        var group = Group(style.Group);
        if (FileOf(name) is not { } file || !MakeRoom(file, style, group))
            return default;

        var pitch = 1 + style.PitchSpread * (Random.Shared.NextSingle() * 2 - 1); // heard only, so the game's own chance stays as it is
        var voice = _resting.TryPop(out var rested) ? rested : new Voice();
        voice.Begin(file, style, group, place, pitch, _clock.RealTime);
        _voices.Add(voice);
        voice.Start(_card?.Prepare(file, style.Loops, pitch), Listener);
        return new SoundHandle(voice);
    }

    /// <summary>Plays a track over and over, and lets the one before fade away meanwhile.</summary>
    /// <param name="style">Its group is "Music" unless given.</param>
    public SoundHandle PlayMusic(string name, float fade = 1, SoundStyle? style = null)
    {
        style = (style ?? new SoundStyle { Group = "Music", Priority = 0 }) with { Loops = true, FadeIn = _music.IsPlaying ? fade : 0 };
        _music.Stop(fade);
        return _music = Play(name, style);
    }

    public void StopMusic(float fade = 1) => _music.Stop(fade);

    /// <summary>Stops all sounds, or those of a group.</summary>
    public void StopAll(string? group = null, float fade = 0)
    {
        foreach (var voice in _voices)
        {
            if (group == null || voice.Group.Name == group)
                voice.Leave(fade);
        }
    }

    public void Dispose()
    {
        foreach (var voice in _voices)
            voice.End();
        _voices.Clear();
        _card?.Dispose();
        _card = null;
    }

    internal void Step()
    {
        var kept = 0;
        for (var i = 0; i < _voices.Count; i++)
        {
            var voice = _voices[i];
            if (voice.Advance(_clock.RealTime, _clock.RealDelta, Listener))
            {
                _voices[kept++] = voice;
                continue;
            }

            voice.End();
            _resting.Push(voice);
        }

        _voices.RemoveRange(kept, _voices.Count - kept);
    }

    private SoundFile? FileOf(string name)
    {
        if (_files.TryGetValue(name, out var known))
            return known;
        try
        {
            return _files[name] = SoundFile.Read(_content.PathOf(name, ""));
        }
        catch (Exception fault) when (fault is IOException or InvalidDataException)
        {
            _log.Warning($"The sound \"{name}\" can't be played: {fault.Message}");
            return _files[name] = null;
        }
    }

    /// <summary>Ends what has to give way, so that sounds pile up neither in number nor in loudness.</summary>
    private bool MakeRoom(SoundFile file, SoundStyle style, SoundGroup group)
    {
        var (same, inGroup) = (0, 0);
        Voice? oldestSame = null;
        Voice? leastImportant = null;
        foreach (var voice in _voices)
        {
            if (voice.IsLeaving || voice.Group != group)
                continue;
            inGroup++;
            if (leastImportant == null || voice.Style.Priority > leastImportant.Style.Priority)
                leastImportant = voice;
            if (voice.File != file)
                continue;
            same++;
            oldestSame ??= voice;
        }

        if (same >= style.Voices)
            oldestSame?.Leave(0);
        else if (inGroup < group.Voices)
            return true;
        else if (leastImportant == null || leastImportant.Style.Priority < style.Priority)
            return false;
        else
            leastImportant.Leave(0);
        return true;
    }
}
