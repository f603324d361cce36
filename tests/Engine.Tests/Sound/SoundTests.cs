/*
 * Checks which sounds play, which give way and how loud they are. The constructor writes short
 * wave files and a broken one into the content folder, so they are there before a test asks for
 * them. Most tests play them through the stage's Sounds and look at IsPlaying on the handles they
 * get back, letting the stage run where time matters. Volume and limiting are checked on a Voice
 * and a Limiter directly, with the times and samples given by hand.
 */
using System.Numerics;
using Gloamfield.Engine.Sound;

namespace Gloamfield.Engine.Tests.Sound;

public sealed class SoundTests : IDisposable
{
    private readonly TestStage _test = new();

    public SoundTests()
    {
        WriteWave("hit.wav", seconds: 0.5f);
        WriteWave("hum.wav", seconds: 0.2f);
        WriteWave("tune.wav", seconds: 0.3f);
        File.WriteAllText(Path.Combine(_test.Stage.Content.Folder, "broken.ogg"), "no sound at all");
    }

    private Stage Stage => _test.Stage;

    private Sounds Sounds => _test.Stage.Sounds;

    [Fact]
    public void Sounds_end_in_real_time_while_the_game_stands_still()
    {
        // The game clock stands still, but the 0.5 second sound must be over after 0.45 + 0.1
        // seconds all the same. The loop outlasts its own 0.2 seconds.
        Stage.Clock.Scale = 0;
        var hit = Sounds.Play("hit.wav");
        var hum = Sounds.Play("hum.wav", new SoundStyle { Loops = true });
        Assert.Equal(0.5f, hit.Seconds, 3);

        Stage.Run(seconds: 0.45f);
        Assert.True(hit.IsPlaying);
        Stage.Run(seconds: 0.1f);
        Assert.False(hit.IsPlaying);
        Assert.True(hum.IsPlaying);

        hum.Stop(fade: 0.5f);
        // A stopped sound counts as no longer playing at once, even while it fades.
        Assert.False(hum.IsPlaying);
    }

    [Fact]
    public void The_oldest_gives_way_when_a_sound_has_no_voice_left()
    {
        var style = new SoundStyle { Voices = 2 };
        var plays = new[] { Sounds.Play("hit.wav", style), Sounds.Play("hit.wav", style), Sounds.Play("hit.wav", style) };

        // Two voices are allowed, so the third play takes the place of the first.
        Assert.Equal([false, true, true], plays.Select(play => play.IsPlaying));
    }

    [Fact]
    public void In_a_full_group_the_important_are_heard()
    {
        Sounds.Group("Sound").Voices = 2;
        var first = Sounds.Play("hit.wav", new SoundStyle { Priority = 10 });
        var second = Sounds.Play("hum.wav", new SoundStyle { Priority = 90 });

        // A lower number is more important. With 10 and 90 playing, 99 is turned away, while 0
        // pushes out the 90.
        var unimportant = Sounds.Play("tune.wav", new SoundStyle { Priority = 99 });
        Assert.Equal([true, true, false], [first.IsPlaying, second.IsPlaying, unimportant.IsPlaying]);

        var important = Sounds.Play("tune.wav", new SoundStyle { Priority = 0 });
        Assert.Equal([true, false, true], [first.IsPlaying, second.IsPlaying, important.IsPlaying]);
        // Groups have their own limits: the full "Sound" group, where plays without a named group
        // go, does not keep this one out.
        Assert.True(Sounds.Play("hum.wav", new SoundStyle { Group = "Voice" }).IsPlaying);
    }

    [Fact]
    public void A_new_track_takes_over_from_the_old_one()
    {
        var first = Sounds.PlayMusic("tune.wav");
        // The track is 0.3 seconds long and was not asked to loop; music does so by itself.
        Stage.Run(seconds: 1);
        Assert.True(first.IsPlaying); // it goes round

        var second = Sounds.PlayMusic("hum.wav");
        Assert.Equal([false, true], [first.IsPlaying, second.IsPlaying]);
        Sounds.StopMusic();
        Assert.False(second.IsPlaying);
    }

    [Fact]
    public void An_old_handle_stops_nobody_else()
    {
        var old = Sounds.Play("hum.wav");
        Stage.Run(seconds: 0.3f);
        var next = Sounds.Play("hit.wav");
        // The first sound has run out, so its voice may by now serve the second. A handle must not
        // reach past the sound it was given for.
        old.Stop();

        Assert.True(next.IsPlaying);
        Assert.Equal(0, old.Seconds);
    }

    [Theory]
    [InlineData("broken.ogg")]
    [InlineData("nowhere.ogg")]
    public void What_cannot_be_played_is_reported_once_and_harms_nobody(string name)
    {
        var warnings = 0;
        Stage.Log.Written += (level, _, _) => warnings += level == LogLevel.Warning ? 1 : 0;

        // Play does not throw for a bad name but returns a handle that is not playing. The second
        // try must stay silent in the log.
        Assert.False(Sounds.Play(name).IsPlaying);
        Assert.False(Sounds.Play(name).IsPlaying);

        Assert.Equal(1, warnings);
    }

    [Fact]
    public void Fades_groups_and_places_make_a_sound_louder_or_quieter()
    {
        var speaker = new Ear();
        var group = new SoundGroup("Sound") { Volume = 0.5f };
        var voice = new Voice();
        var file = SoundFile.Read(Path.Combine(Stage.Content.Folder, "hit.wav"));
        var style = new SoundStyle { Volume = 0.8f, FadeIn = 0.2f, Loops = true, Range = 10 };
        voice.Begin(file, style, group, new Vector2(5, 0), pitch: 1, now: 0);

        voice.Start(speaker, Vector2.Zero);
        Assert.Equal(0, speaker.Volume);
        voice.Advance(now: 0.1, seconds: 0.1f, Vector2.Zero);
        // Group 0.5, style 0.8, fade 0.1 / 0.2 = 0.5 and distance 1 - 5 / 10 = 0.5 multiply to
        // 0.1. The side is 5 / 10, to the right of the listener.
        Assert.Equal((0.5f * 0.8f * 0.5f * 0.5f, 0.5f), (speaker.Volume, speaker.Side));
        // The listener now stands at the sound and the fade is over, which leaves 0.5 * 0.8 = 0.4
        // and no side.
        voice.Advance(now: 0.3, seconds: 0.2f, new Vector2(5, 0));
        Assert.Equal((0.4f, 0), (speaker.Volume, speaker.Side));
        group.IsMuted = true;
        voice.Advance(now: 0.4, seconds: 0.1f, Vector2.Zero);
        Assert.Equal(0, speaker.Volume);
    }

    [Fact]
    public void A_crowd_of_sounds_never_exceeds_what_speakers_can_do()
    {
        var limiter = new Limiter();
        var loudest = 0f;
        for (var block = 0; block < 200; block++)
        {
            var samples = new float[960];
            // Blocks 51 to 99 are three times too loud. The whole-number division i / 2 gives
            // samples in equal pairs, as left and right lie in interleaved stereo.
            for (var i = 0; i < samples.Length; i++)
                samples[i] = (block is > 50 and < 100 ? 3 : 0.5f) * MathF.Sin(i / 2 * 0.05f);
            limiter.Process(samples);
            loudest = MathF.Max(loudest, samples.Max());
            if (block == 199)
                Assert.Equal(0.5f, samples.Max(), 2); // and is as before when they are over
        }

        // The lower bound matters as well: the loud part must be held just under full level, not
        // pressed down further than needed.
        Assert.InRange(loudest, 0.9f, 0.98f);
    }

    public void Dispose() => _test.Dispose();

    /// <summary>A tone in a wave file.</summary>
    private void WriteWave(string name, float seconds)
    {
        const int rate = 8000;
        var samples = (int)(rate * seconds);
        using var file = new BinaryWriter(File.Create(Path.Combine(Stage.Content.Folder, name)));
        file.Write("RIFF"u8);
        // The size of all that follows this field: 36 more bytes of header and 2 for each sample.
        // For 0.5 seconds that is 36 + 8000.
        file.Write(36 + samples * 2);
        file.Write("WAVEfmt "u8);
        file.Write(16);
        // Plain PCM, then one channel. The casts matter, since BinaryWriter picks the width by
        // type and an int here would shift the rest of the header.
        file.Write((short)1);
        file.Write((short)1);
        file.Write(rate);
        file.Write(rate * 2);
        file.Write((short)2);
        file.Write((short)16);
        file.Write("data"u8);
        file.Write(samples * 2);
        for (var i = 0; i < samples; i++)
            file.Write((short)(8000 * MathF.Sin(i * 0.3f)));
    }

    /// <summary>
    /// Stands in for a sound device and keeps the last volume and side it was set to.
    /// </summary>
    private sealed class Ear : ISpeaker
    {
        public float Volume { get; private set; }

        public float Side { get; private set; }

        public void Set(float volume, float side) => (Volume, Side) = (volume, side);

        public void Start() { }

        public void Stop() { }
    }
}
