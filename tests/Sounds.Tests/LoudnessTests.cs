namespace Gloamfield.Sounds.Tests;

public sealed class LoudnessTests
{
    [Theory]
    [InlineData(997, 0, -23)] // what the measure is defined by: this tone reads as its own level
    [InlineData(997, -20, -43)]
    [InlineData(40, 0, -29.3)] // ears are dull down there
    [InlineData(6000, 0, -19.6)]
    public void A_tone_is_as_loud_as_ears_find_it(float frequency, float softer, float loudness)
    {
        var tone = new Stereo(5 * Stereo.Rate);
        for (var i = 0; i < tone.Length; i++)
            tone.Left[i] = tone.Right[i] = Decibels.ToGain(softer - 23) * MathF.Sin(2 * MathF.PI * frequency * i / Stereo.Rate);

        Assert.Equal(loudness, Loudness.OfMusic(tone), 0.5f);
        Assert.Equal(loudness, Loudness.OfShort(tone), 0.5f);
    }
}
