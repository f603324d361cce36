using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Gloamfield.Engine.Sound;

/// <summary>
/// The way to the loudspeakers. Short sounds lie in memory as they are played; what loops is unpacked as it goes, on a thread of
/// its own. Files are read here, since on Windows the library finds none whose path has letters of another language than the system's.
/// </summary>
internal sealed unsafe class SoundCard : ISoundCard
{
    private const int StreamPause = 10; // milliseconds; without new samples a stream falls silent after about 100

    private static readonly Limiter Limiter = new(); // there is one sound card, and it calls a static method

    private readonly Log _log;
    private readonly Dictionary<SoundFile, Raylib_cs.Sound> _samples = [];
    private readonly Dictionary<(SoundFile File, bool Loops), Stack<ISpeaker>> _resting = [];
    private readonly List<Stream> _streams = []; // locked: the thread goes through them
    private readonly Thread _thread;
    private volatile bool _isClosing;

    private SoundCard(Log log)
    {
        _log = log;
        Raylib.AttachAudioMixedProcessor(&Limit);
        _thread = new Thread(FeedStreams) { Name = "Music", IsBackground = true, Priority = ThreadPriority.AboveNormal };
        _thread.Start();
    }

    /// <summary>None when this machine has no loudspeakers.</summary>
    public static SoundCard? Open(Log log)
    {
        if (MayHaveSound())
        {
            Raylib.SetTraceLogLevel(TraceLogLevel.None); // a machine without sound is no fault
            Raylib.InitAudioDevice();
            Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
            if (Raylib.IsAudioDeviceReady())
                return new SoundCard(log);
        }

        log.Info("There is no sound card: the game is silent");
        return null;
    }

    public ISpeaker? Prepare(SoundFile file, bool loops, float pitch)
    {
        if (!_resting.TryGetValue((file, loops), out var resting))
            _resting[(file, loops)] = resting = new Stack<ISpeaker>();
        if (!resting.TryPop(out var speaker))
            speaker = loops ? OpenStream(file, resting) : OpenShot(file, resting);
        (speaker as Shot)?.SetPitch(pitch);
        return speaker;
    }

    public void Dispose()
    {
        _isClosing = true;
        _thread.Join();
        Raylib.DetachAudioMixedProcessor(&Limit);
        foreach (var speaker in _resting.Values.SelectMany(resting => resting))
            (speaker as IDisposable)?.Dispose();
        foreach (var sample in _samples.Values)
            Raylib.UnloadSound(sample);
        Raylib.CloseAudioDevice();
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Limit(void* samples, uint frames) => Limiter.Process(new Span<float>(samples, (int)frames * 2));

    private Shot? OpenShot(SoundFile file, Stack<ISpeaker> home)
    {
        if (!_samples.TryGetValue(file, out var sample))
            _samples[file] = sample = LoadSample(file);
        if (Raylib.IsSoundValid(sample)) // a copy of an invalid one ends the process
            return new Shot(Raylib.LoadSoundAlias(sample), home);
        _log.Warning($"{file.Path} can't be played");
        return null;
    }

    private static Raylib_cs.Sound LoadSample(SoundFile file)
    {
        var wave = Raylib.LoadWaveFromMemory(Path.GetExtension(file.Path), File.ReadAllBytes(file.Path));
        var sample = Raylib.LoadSoundFromWave(wave);
        Raylib.UnloadWave(wave);
        return sample;
    }

    private Stream? OpenStream(SoundFile file, Stack<ISpeaker> home)
    {
        var data = ReadPinned(file);
        var music = Raylib.LoadMusicStreamFromMemory(Path.GetExtension(file.Path), data);
        if (Raylib.IsMusicValid(music))
            return new Stream(music, data, home, _streams);
        _log.Warning($"{file.Path} can't be played");
        return null;
    }

    /// <summary>The library goes on reading from this memory, so it must not move.</summary>
    private static byte[] ReadPinned(SoundFile file)
    {
        using var stream = File.OpenRead(file.Path);
        var data = GC.AllocateUninitializedArray<byte>((int)stream.Length, pinned: true);
        stream.ReadExactly(data);
        return data;
    }

    private void FeedStreams()
    {
        while (!_isClosing)
        {
            lock (_streams)
            {
                foreach (var stream in _streams)
                    stream.Feed();
            }

            Thread.Sleep(StreamPause);
        }
    }

    /// <summary>Its panning counts from the right, 0.5 being the middle.</summary>
    private static float Pan(float side) => (1 - side) / 2;

    private sealed class Shot(Raylib_cs.Sound sound, Stack<ISpeaker> home) : ISpeaker, IDisposable
    {
        public void SetPitch(float pitch) => Raylib.SetSoundPitch(sound, pitch);

        public void Set(float volume, float side)
        {
            Raylib.SetSoundVolume(sound, volume);
            Raylib.SetSoundPan(sound, Pan(side));
        }

        public void Start() => Raylib.PlaySound(sound);

        public void Stop()
        {
            Raylib.StopSound(sound);
            home.Push(this);
        }

        public void Dispose() => Raylib.UnloadSoundAlias(sound);
    }

    private sealed class Stream(Music music, byte[] data, Stack<ISpeaker> home, List<Stream> playing) : ISpeaker, IDisposable
    {
        public void Feed() => Raylib.UpdateMusicStream(music);

        public void Set(float volume, float side)
        {
            Raylib.SetMusicVolume(music, volume);
            Raylib.SetMusicPan(music, Pan(side));
        }

        public void Start()
        {
            lock (playing)
            {
                Raylib.PlayMusicStream(music);
                playing.Add(this);
            }
        }

        public void Stop()
        {
            lock (playing)
            {
                playing.Remove(this);
                Raylib.StopMusicStream(music);
            }

            home.Push(this);
        }

        public void Dispose()
        {
            Raylib.UnloadMusicStream(music);
            GC.KeepAlive(data); // it was read from until now
        }
    }

    /// <summary>
    /// On Linux, asking for a card where neither a card nor a sound server is fills the terminal with complaints of the system's.
    /// </summary>
    private static bool MayHaveSound() =>
        !OperatingSystem.IsLinux()
        || Directory.Exists("/dev/snd")
        || Environment.GetEnvironmentVariable("PULSE_SERVER") is { Length: > 0 }
        || HasSoundSocket(Environment.GetEnvironmentVariable("XDG_RUNTIME_DIR"));

    private static bool HasSoundSocket(string? folder) => folder is { Length: > 0 } && Directory.Exists(Path.Combine(folder, "pulse"));
}
