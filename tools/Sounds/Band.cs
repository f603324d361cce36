namespace Gloamfield.Sounds;

/// <summary>Plays a score into a loop: whatever rings on after its end is heard at its beginning.</summary>
public sealed class Band(Score score, IReadOnlyDictionary<string, Recipe> instruments)
{
    public const float Loudness = -20;

    private const float Timing = 0.004f; // seconds that players are early or late
    private const float Touch = 0.1f; // how much louder or softer a note may come out
    private const float RoomSeconds = 1.7f;
    private const float EchoFade = 0.45f;
    private const int Echoes = 4;

    private readonly Player _player = new(instruments);
    private readonly Random _chance = new(score.Name.Length);

    public Stereo Play()
    {
        var length = (int)(score.Seconds * Stereo.Rate);
        var (mix, room, echo, sound) = (new Stereo(length), new Stereo(length), new Stereo(length), new Stereo(length));
        var kicks = score.Parts.Where(line => line.Part.Name == "kick").SelectMany(line => line.Notes).Select(note => note.Start).ToList();
        foreach (var (part, notes) in score.Parts.Where(line => line.Notes.Count > 0))
        {
            PlayPart(part, notes, sound);
            if (part.Duck > 0)
                Duck(sound, kicks, part.Duck);
            var gain = Decibels.ToGain(Loudness + part.Level - Sounds.Loudness.OfMusic(sound));
            mix.AddAround(sound, 0, gain, part.Pan);
            room.AddAround(sound, 0, gain * part.Room, part.Pan);
            if (part.Echo > 0)
                echo.AddAround(sound, 0, gain * part.Echo, part.Pan);
        }

        for (var i = 1; i <= Echoes; i++) // after three eighths, then from the other side
            mix.AddAround(echo, (int)(i * 0.75f * 60 / score.Tempo * Stereo.Rate), MathF.Pow(EchoFade, i - 1), i % 2 == 0 ? -0.6f : 0.6f);
        AddRoom(mix, room);
        AddAir(mix.Left);
        AddAir(mix.Right);
        Mastering.Finish(mix, Loudness, Sounds.Loudness.OfMusic);
        return mix;
    }

    private void PlayPart(Part part, List<Note> notes, Stereo sound)
    {
        sound.Clear();
        var played = new Dictionary<(int Semitone, int Milliseconds), Stereo>();
        foreach (var note in notes)
        {
            var start = score.SecondsAt(note.Start);
            var held = (int)(1000 * part.Held * (score.SecondsAt(note.Start + note.Length) - start));
            if (!played.TryGetValue((note.Semitone, held), out var tone))
            {
                tone = _player.Play(instruments[part.Instrument], Pitch.Frequency(note.Semitone), held / 1000f, note.Semitone);
                played.Add((note.Semitone, held), tone);
            }

            start += Timing * (2 * _chance.NextSingle() - 1);
            sound.AddAround(tone, (int)(start * Stereo.Rate), note.Gain * (1 + Touch * (2 * _chance.NextSingle() - 1)));
        }
    }

    /// <summary>Lets a sound step back for a moment at each kick, so that both have room.</summary>
    private void Duck(Stereo sound, List<float> kicks, float depth)
    {
        const float seconds = 0.16f;
        foreach (var kick in kicks)
        {
            var start = (int)(score.SecondsAt(kick) * Stereo.Rate);
            for (var i = 0; i < seconds * Stereo.Rate; i++)
            {
                var way = i / (seconds * Stereo.Rate);
                var gain = 1 - depth * MathF.Min(1, way * 20) * (1 - way) * (1 - way);
                sound.Left[(start + i) % sound.Length] *= gain;
                sound.Right[(start + i) % sound.Length] *= gain;
            }
        }
    }

    /// <summary>The room has heard the end of the loop before it hears the beginning.</summary>
    private static void AddRoom(Stereo mix, Stereo heard)
    {
        var room = new Room(RoomSeconds);
        for (var i = heard.Length - (int)(RoomSeconds * Stereo.Rate); i < heard.Length; i++)
            room.Next(heard.Left[i], heard.Right[i]);
        for (var i = 0; i < heard.Length; i++)
        {
            var (left, right) = room.Next(heard.Left[i], heard.Right[i]);
            mix.Left[i] += left;
            mix.Right[i] += right;
        }
    }

    /// <summary>Lifts everything above the melodies by 4 dB: soft instruments together would sound as if behind a curtain.</summary>
    private static void AddAir(float[] samples)
    {
        const float from = 1800;
        const float share = 0.6f;
        var filter = new Filter();
        filter.Tune(from, 0.7f);
        foreach (var before in samples.AsSpan(samples.Length - Stereo.Rate / 10))
            filter.High(before);
        for (var i = 0; i < samples.Length; i++)
            samples[i] += share * filter.High(samples[i]);
    }
}
