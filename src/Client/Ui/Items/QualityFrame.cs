using Gloamfield.Client.Framework;
using Gloamfield.Engine.Graphics;

namespace Gloamfield.Client.Ui;

/// <summary>The colours of qualities, from white, 1, to red, 6.</summary>
public static class QualityFrame
{
    private static readonly string[] Colours = ["white", "green", "blue", "purple", "golden", "red"];
    private static readonly string[] NightInks = ["#f4f1fa", "#c8ff8e", "#a6e2ff", "#e0a8ff", "#ffd94e", "#ff9480"];

    public static Picture Of(int quality) => ClientEntry.MaterialCache.ItemQualityFrameList[IndexOf(quality)];

    /// <summary>As cards, marks and banners call it.</summary>
    public static string ColourOf(int quality) => Colours[IndexOf(quality)];

    /// <summary>A name in the light tone of its frame, which can be read on a night panel.</summary>
    public static string OnNight(int quality, string name) => $"<color={NightInks[IndexOf(quality)]}>{name}</color>";

    private static int IndexOf(int quality) => Math.Clamp(quality, 1, Colours.Length) - 1;
}
