/*
 * Renders a recipe by giving each start of each layer its own sound, mixing these at their
 * offsets, then driving and low-passing the whole. A layer whose source names an instrument goes
 * back through Play with that instrument's recipe; any other is synthesised voice by voice. Seeds
 * are derived on the way down, so equal arguments give equal seeds.
 */
namespace Gloamfield.Sounds;

/// <summary>Plays recipes into memory.</summary>
public sealed class Player(IReadOnlyDictionary<string, Recipe> instruments)
{
    private const int ControlStep = 16; // samples between two looks at the curves: a third of a millisecond

    /// <param name="note">The frequency that "x1" means.</param>
    /// <param name="seconds">How long the note is held.</param>
    public Stereo Play(Recipe recipe, float note, float seconds, int seed)
    {
        var parts = new List<(Stereo Sound, int At, float Gain)>();
        foreach (var layer in recipe.Layers)
        {
            var gain = layer.Level;
            for (var i = 0; i < layer.Starts.Length; i++)
            {
                // Notes come round again: three over five starts play 0, 1, 2, 0, 1.
                var pitch = layer.Notes?[i % layer.Notes.Length] ?? note;
                var sound = PlayLayer(layer, pitch, layer.Length > 0 ? layer.Length : seconds, seed = seed * 31 + 17);
                parts.Add((sound, (int)(layer.Starts[i] * Stereo.Rate), gain));
                gain *= layer.Fade;
            }
        }

        // Long enough for whatever ends last. Max throws on an empty list, so a recipe needs at
        // least one start.
        var mix = new Stereo(parts.Max(part => part.At + part.Sound.Length));
        foreach (var (sound, at, gain) in parts)
            mix.AddAround(sound, at, gain);
        // Full scale stays at 1 while quieter samples rise: drive 0.5 multiplies by 3, so 0.1
        // becomes tanh(0.3) / tanh(3), about 0.29.
        if (recipe.Drive > 0)
            mix.Change(sample => Saturate(sample, recipe.Drive));
        if (recipe.LowPass > 0)
            Soften(mix, recipe.LowPass);
        return mix;
    }

    /// <summary>Rounds the tops of a wave, as a small loudspeaker or a tape does.</summary>
    private static float Saturate(float sample, float drive) => MathF.Tanh(sample * (1 + 4 * drive)) / MathF.Tanh(1 + 4 * drive);

    private static void Soften(Stereo sound, float frequency)
    {
        foreach (var side in new[] { sound.Left, sound.Right })
        {
            // A filter carries state from sample to sample, so each side needs its own.
            var filter = new Filter();
            filter.Tune(frequency, 0.7f);
            for (var i = 0; i < side.Length; i++)
                side[i] = filter.Low(side[i]);
        }
    }

    private Stereo PlayLayer(Layer layer, float note, float seconds, int seed)
    {
        // Only the pitch at time 0 is handed on; the layer's envelope, filters, voices and pan
        // don't apply here.
        if (instruments.TryGetValue(layer.Source, out var instrument))
            return Play(instrument, layer.Pitch.At(0, note), seconds, seed);

        var samples = new float[(int)(layer.Envelope.Seconds(seconds) * Stereo.Rate)];
        var mix = new Stereo(samples.Length);
        for (var voice = 0; voice < layer.Voices; voice++)
        {
            // Three voices lie at -1, 0 and 1; a lone one would divide zero by zero.
            var side = layer.Voices == 1 ? 0 : 2f * voice / (layer.Voices - 1) - 1;
            // Side spans 2, hence 24: detune 0.12 puts the outer voices 0.06 semitones either way.
            PlayVoice(layer, note * MathF.Pow(2, side * layer.Detune / 24), seconds, seed + voice, samples);
            // The buffer is shared, so it must be mixed in before the next voice overwrites it.
            mix.Add(samples, 0, 1 / MathF.Sqrt(layer.Voices), Math.Clamp(layer.Pan + side * 0.7f, -1, 1));
        }

        return mix;
    }

    private static void PlayVoice(Layer layer, float note, float seconds, int seed, float[] samples)
    {
        var wave = new Wave(layer, seed);
        var (high, band, low) = (new Filter(), new Filter(), new Filter());
        var (frequency, bend, loudness) = (0f, 0f, 1f);
        for (var i = 0; i < samples.Length; i++)
        {
            var time = (float)i / Stereo.Rate;
            // True at sample 0 too, so the filters are tuned before their first use.
            if (i % ControlStep == 0)
            {
                frequency = layer.Pitch.At(time, note) * MathF.Pow(2, layer.Vibrato.At(time) / 12);
                bend = layer.Ratio > 0 ? layer.Index.At(time, 1) : 0;
                loudness = 1 + layer.Tremolo.At(time);
                Tune(ref high, layer.HighPass, time);
                Tune(ref band, layer.BandPass, time);
                Tune(ref low, layer.LowPass, time);
            }

            var sample = wave.Next(frequency, bend);
            if (layer.HighPass != null)
                sample = high.High(sample);
            if (layer.BandPass != null)
                sample = band.Band(sample);
            if (layer.LowPass != null)
                sample = low.Low(sample);
            if (layer.Drive > 0)
                sample = Saturate(sample, layer.Drive);
            // The envelope comes after the drive, so fading doesn't change the distortion.
            samples[i] = sample * loudness * layer.Envelope.At(time, seconds);
        }

        void Tune(ref Filter filter, Curve? curve, float time)
        {
            if (curve != null)
                filter.Tune(curve.At(time, note), layer.Resonance);
        }
    }
}
