/*
 * Builds one colour filter from a layer's options, or null if they hold no colour word. Of adds a
 * matrix for each word through Then, in a fixed order whatever the order in the recipe. The
 * matrices have a row each for red, green, blue and alpha, with four factors and an amount to add;
 * alpha passes unchanged.
 */
using SkiaSharp;

namespace Gloamfield.Pictures;

/// <summary>Recolours a layer by the words hue (degrees), saturation, brightness and grey (factors), in this order.</summary>
public static class Tint
{
    public static SKColorFilter? Of(Options options)
    {
        SKColorFilter? filter = null;
        if (options.Has("hue"))
            filter = Then(filter, TurnHue(options.Number("hue", 0)));
        if (options.Has("saturation"))
            filter = Then(filter, Saturate(options.Number("saturation", 1)));
        // grey=1 becomes saturation 0, where the three colour rows are equal and so red, green and
        // blue come out the same.
        if (options.Has("grey"))
            filter = Then(filter, Saturate(1 - options.Number("grey", 0)));
        if (options.Has("brightness"))
            filter = Then(filter, Scale(options.Number("brightness", 1)));
        return filter;
    }

    private static SKColorFilter Then(SKColorFilter? first, float[] matrix)
    {
        var next = SKColorFilter.CreateColorMatrix(matrix);
        // CreateCompose applies its second argument first, so the new step works on the result of
        // the earlier ones.
        return first is null ? next : SKColorFilter.CreateCompose(next, first);
    }

    /// <summary>
    /// At 0 degrees this changes nothing. Each colour row adds up to 1 at any angle, so greys stay
    /// as they are.
    /// </summary>
    private static float[] TurnHue(float degrees)
    {
        var (sin, cos) = MathF.SinCos(degrees * MathF.PI / 180);
        return
        [
            0.213f + cos * 0.787f - sin * 0.213f, 0.715f - cos * 0.715f - sin * 0.715f, 0.072f - cos * 0.072f + sin * 0.928f, 0, 0,
            0.213f - cos * 0.213f + sin * 0.143f, 0.715f + cos * 0.285f + sin * 0.140f, 0.072f - cos * 0.072f - sin * 0.283f, 0, 0,
            0.213f - cos * 0.213f - sin * 0.787f, 0.715f - cos * 0.715f + sin * 0.715f, 0.072f + cos * 0.928f + sin * 0.072f, 0, 0,
            0, 0, 0, 1, 0,
        ];
    }

    private static float[] Saturate(float by) =>
    [
        0.213f + 0.787f * by, 0.715f - 0.715f * by, 0.072f - 0.072f * by, 0, 0,
        0.213f - 0.213f * by, 0.715f + 0.285f * by, 0.072f - 0.072f * by, 0, 0,
        0.213f - 0.213f * by, 0.715f - 0.715f * by, 0.072f + 0.928f * by, 0, 0,
        0, 0, 0, 1, 0,
    ];

    private static float[] Scale(float by) => [by, 0, 0, 0, 0, 0, by, 0, 0, 0, 0, 0, by, 0, 0, 0, 0, 0, 1, 0];
}
