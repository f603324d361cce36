/*
 * Checks the reader of written scores. Each test writes a small score to a temporary file, has
 * ScoreReader read it, and compares the notes of its parts or the message of the error.
 */
namespace Gloamfield.Sounds.Tests;

public sealed class ScoreReaderTests : IDisposable
{
    /// <summary>
    /// xUnit makes a new object for each test case, so no two cases share a file.
    /// </summary>
    private readonly string _file = Path.GetTempFileName();

    public void Dispose() => File.Delete(_file);

    /// <summary>
    /// Expected notes are written as start+length:semitone, in beats, with ! for a louder and ? for
    /// a softer note. In the first case four words share a bar of 4 beats: d4 is held for two, a
    /// follows at beat 2, and the last beat is silent.
    /// </summary>
    [Theory]
    [InlineData("| D | | d4 - a . |", "0+2:62 2+1:69")] // words share the bar, "-" holds, "." rests
    [InlineData("| D | | d5 c c#4 a! |", "0+1:74 1+1:72 2+1:61 3+1:69!")] // the octave stays until another is named
    [InlineData("| Dm | | 1 3 5 10 |", "0+1:50 1+1:53 2+1:57 3+1:65")] // steps of the chord, from d3 up
    [InlineData("| A7 | | 7 8, 2' 5 |", "0+1:67 1+1:57 2+1:71 3+1:64")]
    [InlineData("| G A | | * - - - |", "0+2:50 0+2:55 0+2:59 2+2:52 2+2:57 2+2:61")] // a held chord follows the harmony
    [InlineData("| D | D | | d4 | - |", "0+8:62")]
    [InlineData("| D | G | | 1 |", "0+4:50 4+4:55")] // what is short begins again
    [InlineData("| D | | x.Xo |", "0+1:50 2+1:50! 3+1:50?")]
    public void A_player_plays_what_is_written(string bars, string notes)
    {
        // Cuts the harmony from the player's line at the empty bar between them, then puts both
        // into a score with one section and one player.
        var lines = bars.Split(" | | ");
        File.WriteAllText(_file, $"order A\n[band]\nlead mallet from=d3\n[A]\nchords {lines[0]} |\nlead | {lines[1]}");

        var heard = ScoreReader.Read(_file).Parts[0].Notes
            .Select(note => $"{note.Start}+{note.Length}:{note.Semitone}{(note.Gain > 1 ? "!" : note.Gain < 1 ? "?" : "")}");

        Assert.Equal(notes, string.Join(' ', heard));
    }

    [Fact]
    public void A_section_like_another_changes_only_the_lines_it_gives()
    {
        // B takes chords and bass from A and replaces the lead, whose two lines follow each other
        // as 64 and 65. In A the single bar of lead fills two bars of chords, hence 62 twice; the
        // bass does so in both sections.
        File.WriteAllText(_file,
            "order A B\n[band]\nlead mallet\nbass\n[A]\nchords | D | D |\nlead | d4 |\nbass | d2 |\n[B = A]\nlead | e4 |\nlead | f4 |");

        var parts = ScoreReader.Read(_file).Parts;

        Assert.Equal([62, 62, 64, 65], parts[0].Notes.Select(note => note.Semitone));
        Assert.Equal([38, 38, 38, 38], parts[1].Notes.Select(note => note.Semitone));
    }

    [Fact]
    public void A_mistake_is_told_with_its_line()
    {
        File.WriteAllText(_file, "order A\n[band]\nlead mallet lvel=3");

        // The message must give the line, counted from 1, and the word that was not understood.
        Assert.Contains(":3: \"lvel\"", Assert.Throws<InvalidDataException>(() => ScoreReader.Read(_file)).Message);
    }
}
