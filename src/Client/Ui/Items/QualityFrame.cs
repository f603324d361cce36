using Gloamfield.Engine.Graphics;

namespace Gloamfield.Client.Ui;

/// <summary>The colours of qualities, from white, 1, to red, 6.</summary>
public static class QualityFrame
{
    private static readonly string[] Colours = ["white", "green", "blue", "purple", "golden", "red"];

    public static Picture Of(int quality) => ClientEntry.MaterialCache.ItemQualityFrameList[IndexOf(quality)];

    /// <summary>As cards, marks and banners call it.</summary>
    public static string ColourOf(int quality) => Colours[IndexOf(quality)];

    private static int IndexOf(int quality) => Math.Clamp(quality, 1, Colours.Length) - 1;
}
