/*
 * Compares the finished sound files with the plans they were made from. The names come from the
 * plans in the sound folder, so a planned sound whose file is missing fails its test. Each file is
 * read and measured once, and the measures are then held against its plan and against limits for
 * its kind.
 */
namespace Gloamfield.Sounds.Tests;

/// <summary>Listens to the files that the game plays.</summary>
public sealed class FinishedSoundTests
{
    private const float LoudestPeak = -1; // decibels: above it, some loudspeakers crackle
    private const float ShortestMusic = 60; // seconds

    private static readonly SoundLibrary Library = new(Path.Combine(Repository.Root, "sound"));

    public static TheoryData<string> Names => new(Library.Works().Select(work => work.Name));

    [Theory]
    [MemberData(nameof(Names))]
    public void A_sound_is_as_loud_and_as_long_as_planned_and_never_clicks(string name)
    {
        var plan = Library.Works().First(work => work.Name == name);
        var heard = Measures.Of(SoundReader.Read(Path.Combine(Repository.Root, "content", "Index", "Sound", name + ".ogg")));

        // The last argument is a tolerance: the loudness may be off by 1 either way.
        Assert.Equal(plan.Loudness, heard.Loudness, 1f);
        Assert.InRange(heard.Peak, -40, LoudestPeak);
        Assert.InRange(heard.Seam, 0, 1.5f);
        // A sound without a loop length is not held to one; a loop must match to a thousandth of a
        // second.
        if (plan.LoopSeconds > 0)
            Assert.Equal(plan.LoopSeconds, heard.Seconds, 0.001f);
        if (name.StartsWith("Music/", StringComparison.Ordinal))
            Assert.True(heard.Seconds >= ShortestMusic);
        if (name.StartsWith("Battle/hit", StringComparison.Ordinal))
            Assert.True(heard.Seconds <= 0.25f, "thirty hits a second must not pile up");
    }
}
