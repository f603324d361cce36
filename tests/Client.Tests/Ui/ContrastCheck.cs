using Gloamfield.Engine;
using Gloamfield.Engine.Graphics;

namespace Gloamfield.Client.Tests.Ui;

/// <summary>Finds texts that can hardly be told from what lies behind them, by drawing a screen with and without its texts.</summary>
internal static class ContrastCheck
{
    private const int Width = 720;
    private const int Height = 1280;
    private const float Least = 2; // the palest text that is meant to be read has 3, white on cream 1.2
    private const int FewPixels = 20; // a text that is scrolled away but for a sliver

    public static IEnumerable<string> Complaints(GameWindow window, Component screen)
    {
        var labels = ScreenCheck.SeenLabels(screen).FindAll(static label => label.Style.Outline == 0); // others bring their own ground
        var with = window.Capture(screen.Stage, Width, Height);
        var tints = labels.ConvertAll(static label => label.Tint);
        labels.ForEach(static label => label.Alpha = 0);
        var without = window.Capture(screen.Stage, Width, Height);
        foreach (var (label, tint) in labels.Zip(tints))
            label.Tint = tint;

        foreach (var label in labels)
        {
            var contrasts = Contrasts(label.Layout.Bounds.Transformed(label.Transform.World), with, without);
            if (contrasts.Count >= FewPixels && contrasts[contrasts.Count * 9 / 10] < Least)
                yield return $"{label}: \"{label.Text}\" is hard to read: on a light ground it wants Style=\"Body\"";
        }
    }

    /// <summary>Of each pixel that the text has changed, the lowest first.</summary>
    private static List<float> Contrasts(Area area, byte[] with, byte[] without)
    {
        var contrasts = new List<float>();
        var (left, right) = (Math.Max(0, (int)area.Min.X + Width / 2), Math.Min(Width, (int)area.Max.X + Width / 2));
        var (top, bottom) = (Math.Max(0, Height / 2 - (int)area.Max.Y), Math.Min(Height, Height / 2 - (int)area.Min.Y));
        for (var y = top; y < bottom; y++)
        {
            for (var x = left; x < right; x++)
            {
                var pixel = 4 * (y * Width + x);
                if (!with.AsSpan(pixel, 3).SequenceEqual(without.AsSpan(pixel, 3)))
                    contrasts.Add(Contrast(LightOf(with, pixel), LightOf(without, pixel)));
            }
        }

        contrasts.Sort();
        return contrasts;
    }

    private static float Contrast(float one, float other) => (MathF.Max(one, other) + 0.05f) / (MathF.Min(one, other) + 0.05f);

    /// <summary>As bright as the eye sees it, from 0 to 1.</summary>
    private static float LightOf(byte[] picture, int pixel) =>
        0.2126f * Linear(picture[pixel]) + 0.7152f * Linear(picture[pixel + 1]) + 0.0722f * Linear(picture[pixel + 2]);

    /// <summary>A part of a colour as light, from 0 to 1.</summary>
    internal static float Linear(byte value) => MathF.Pow(value / 255f, 2.2f);
}
