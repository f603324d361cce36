namespace Gloamfield.Sounds;

/// <summary>Turns a recipe into a finished sound of the game: looped or ended, in its room, at its loudness.</summary>
public static class Effect
{
    private const float RoomSeconds = 0.5f;
    private const float Silence = 0.0005f;

    public static Stereo Render(Recipe recipe, Player player)
    {
        var isLoop = recipe.Loop > 0;
        var sound = player.Play(recipe, Pitch.Frequency(60), isLoop ? 2 * recipe.Loop : 1, recipe.Name.Length);
        if (recipe.Room > 0)
            sound = PutInRoom(sound, recipe.Room);
        sound = isLoop ? Close(sound, (int)(recipe.Loop * Stereo.Rate)) : End(sound);
        Mastering.Finish(sound, recipe.Loudness, Loudness.OfShort);
        return sound;
    }

    private static Stereo PutInRoom(Stereo sound, float share)
    {
        var room = new Room(RoomSeconds, 0.6f);
        var result = new Stereo(sound.Length + (int)(RoomSeconds * Stereo.Rate));
        result.AddAround(sound, 0, 1);
        for (var i = 0; i < result.Length; i++)
        {
            var (left, right) = room.Next(result.Left[i], result.Right[i]);
            result.Left[i] += left * share;
            result.Right[i] += right * share;
        }

        return result;
    }

    /// <summary>Cuts a loop out of a longer sound: its end turns into what was heard just before its beginning.</summary>
    private static Stereo Close(Stereo sound, int length)
    {
        var overlap = length / 4;
        var loop = sound.Slice(length, length);
        Blend(loop.Left.AsSpan(length - overlap), sound.Left.AsSpan(length - overlap, overlap));
        Blend(loop.Right.AsSpan(length - overlap), sound.Right.AsSpan(length - overlap, overlap));
        return loop;
    }

    /// <summary>
    /// Turns one sound into another. Tones that are alike add up more than noise does, so what they have in common counts.
    /// </summary>
    private static void Blend(Span<float> from, ReadOnlySpan<float> to)
    {
        var likeness = Likeness(from, to);
        for (var i = 0; i < from.Length; i++)
        {
            var (after, before) = ((float)i / from.Length, 1 - (float)i / from.Length);
            var loudness = MathF.Sqrt(before * before + after * after + 2 * likeness * before * after);
            from[i] = (from[i] * before + to[i] * after) / loudness;
        }
    }

    private static float Likeness(ReadOnlySpan<float> one, ReadOnlySpan<float> other)
    {
        var (shared, first, second) = (0.0, 1e-12, 1e-12);
        for (var i = 0; i < one.Length; i++)
        {
            shared += one[i] * other[i];
            first += one[i] * one[i];
            second += other[i] * other[i];
        }

        return (float)(shared / Math.Sqrt(first * second));
    }

    /// <summary>Leaves out the silence after a sound and lets the rest end at zero.</summary>
    private static Stereo End(Stereo sound)
    {
        var loudest = sound.Peak;
        var length = sound.Length;
        while (length > 1 && MathF.Max(MathF.Abs(sound.Left[length - 1]), MathF.Abs(sound.Right[length - 1])) < loudest * Silence)
            length--;
        var result = sound.Slice(0, length);
        var fade = Math.Min(length, Stereo.Rate / 100);
        for (var i = 0; i < fade; i++)
        {
            result.Left[length - 1 - i] *= (float)i / fade;
            result.Right[length - 1 - i] *= (float)i / fade;
        }

        return result;
    }
}
