/*
 * Reads each score and lists the pairs of notes that clash for too long; the test fails with that
 * list, which names beat, players and pitches.
 */
namespace Gloamfield.Sounds.Tests;

/// <summary>Finds the wrong notes in the music that ships.</summary>
[Trait("Category", "Content")]
public sealed class HarmonyTests
{
    private const float Noticed = 0.95f; // beats: shorter rubs are passing notes, and welcome

    private static readonly string Folder = Path.Combine(Repository.Root, "sound", "music");

    public static TheoryData<string> Scores => new(Directory.EnumerateFiles(Folder).Select(file => Path.GetFileName(file)));

    [Theory]
    [MemberData(nameof(Scores))]
    public void No_two_players_hold_notes_that_rub(string name)
    {
        var score = ScoreReader.Read(Path.Combine(Folder, name));
        // A part that stays on a single pitch is taken for drums and left out.
        var players = score.Parts.Where(line => line.Notes.DistinctBy(note => note.Semitone).Count() > 1).ToList(); // no drums
        // Players are paired in both orders and with themselves, but a distance above 0 keeps a
        // clash from being listed twice. Octaves do not matter: 1, 11, 13 and 23 semitones all
        // rub. Notes 62 from beat 0 and 73 from beat 1, both 2 beats long, share one beat, which
        // is more than 0.95, and are named.
        var rubs = from one in players
                   from other in players
                   from note in one.Notes
                   from second in other.Notes
                   where (second.Semitone - note.Semitone) is > 0 and var distance && distance % 12 is 1 or 11
                   let start = MathF.Max(note.Start, second.Start)
                   where MathF.Min(note.Start + note.Length, second.Start + second.Length) - start > Noticed
                   select $"beat {start}: {one.Part.Name} {note.Semitone} and {other.Part.Name} {second.Semitone}";

        Assert.Empty(rubs);
    }
}
