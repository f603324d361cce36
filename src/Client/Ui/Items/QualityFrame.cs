using Gloamfield.Engine.Graphics;

namespace Gloamfield.Client.Ui;

/// <summary>The frames of things, in the colours of their qualities.</summary>
public static class QualityFrame
{
    private static readonly string[] Names =
    [
        "ui/frame-white", "ui/frame-green", "ui/frame-blue", "ui/frame-purple", "ui/frame-golden", "ui/frame-red",
    ];

    /// <param name="quality">From white, 1, to red, 6.</param>
    public static Picture Of(int quality, PictureIndex pictures) => pictures.Find(Names[Math.Clamp(quality, 1, Names.Length) - 1]);
}
