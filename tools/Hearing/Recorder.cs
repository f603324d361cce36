/*
 * Mixes in memory what the game asks of its sound card. Prepare reads a sound file once and hands
 * out speakers, which join a shared list on Start and leave it on Stop. Step lengthens the three
 * tracks, lets the speakers in that list add their samples to music or effects, sums both into the
 * mix and limits it. It also notes a peak and a flag for the step, from which PeakOf and LimitedOf
 * answer.
 */
using Gloamfield.Engine.Sound;
using Gloamfield.Sounds;
using Limiter = Gloamfield.Engine.Sound.Limiter;

namespace Gloamfield.Hearing;

/// <summary>Takes the sound card's place and writes down what it would play.</summary>
internal sealed class Recorder : ISoundCard
{
    private const int StepSamples = Stereo.Rate / 60;

    /// <summary>
    /// Speakers of the same file share one Heard, so plays and seconds add up by file and not by
    /// speaker.
    /// </summary>
    private readonly Dictionary<SoundFile, (Stereo Sound, Heard Heard)> _files = [];
    private readonly List<Speaker> _speaking = [];
    private readonly Limiter _limiter = new();
    private readonly List<(float Peak, bool IsLimited)> _steps = [];

    public Track Music { get; } = new();

    public Track Effects { get; } = new();

    /// <summary>Both, as loud as loudspeakers can be.</summary>
    public Track Mix { get; } = new();

    public IEnumerable<Heard> Heard => _files.Values.Select(static file => file.Heard);

    public ISpeaker? Prepare(SoundFile file, bool loops, float pitch)
    {
        if (!_files.TryGetValue(file, out var known))
        {
            var sound = SoundReader.Read(file.Path);
            _files[file] = known = (sound, new Heard(Path.GetFileNameWithoutExtension(file.Path), sound));
        }

        return new Speaker(this, known.Sound, known.Heard, loops, pitch);
    }

    /// <summary>Another step of the game has passed.</summary>
    public void Step()
    {
        // These spans point into the tracks' own lists and hold only until the same track grows
        // again.
        var music = Music.Grow(StepSamples);
        var effects = Effects.Grow(StepSamples);
        var mix = Mix.Grow(StepSamples);
        foreach (var speaker in _speaking)
            speaker.Speak(speaker.IsMusic ? music : effects);
        var peak = 0f;
        for (var i = 0; i < mix.Length; i++)
        {
            mix[i] = music[i] + effects[i];
            peak = MathF.Max(peak, MathF.Abs(mix[i]));
        }

        // The limiter works in place, so the last sample is kept to compare: the step counts as
        // limited if that one sample has changed.
        var last = mix[^1];
        _limiter.Process(mix);
        _steps.Add((peak, mix[^1] != last));
    }

    /// <summary>Before it was limited; over 1 is more than loudspeakers can do.</summary>
    public float PeakOf(int start, int length) => Steps(start, length).Max(static step => step.Peak);

    /// <summary>The percentage of the time in which the mix was turned down.</summary>
    public float LimitedOf(int start, int length) => Steps(start, length).Average(static step => step.IsLimited ? 100f : 0);

    public void Dispose() { }

    /// <summary>
    /// Start and length count samples of one channel, as in Stereo, and are turned into whole steps
    /// here.
    /// </summary>
    private IEnumerable<(float Peak, bool IsLimited)> Steps(int start, int length) =>
        _steps.Skip(start / StepSamples).Take(length / StepSamples);

    private sealed class Speaker(Recorder recorder, Stereo sound, Heard heard, bool loops, float pitch) : ISpeaker
    {
        private const float MusicFrom = 20; // seconds

        private double _at;
        private float _volume;
        private float _side;

        /// <summary>
        /// Length alone decides: a sound of exactly 20 seconds is still an effect.
        /// </summary>
        public bool IsMusic { get; } = sound.Length > MusicFrom * Stereo.Rate;

        public void Set(float volume, float side) => (_volume, _side) = (volume, side);

        public void Start()
        {
            recorder._speaking.Add(this);
            heard.Plays++;
        }

        public void Stop() => recorder._speaking.Remove(this);

        public void Speak(Span<float> into)
        {
            var start = _at;
            // The side turns down only the far ear: at 0.5 the left gets half the volume and the
            // right all of it.
            var (left, right) = (_volume * MathF.Min(1, 1 - _side), _volume * MathF.Min(1, 1 + _side));
            for (var i = 0; i < into.Length && (loops || _at < sound.Length); i += 2, _at += pitch)
            {
                // A loop's position runs on past the end, so that Heard can count its rounds; only
                // the index wraps.
                var at = (int)(_at % sound.Length);
                into[i] += sound.Left[at] * left;
                into[i + 1] += sound.Right[at] * right;
            }

            heard.Add(start, _at, _volume);
        }
    }
}
