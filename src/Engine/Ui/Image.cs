using System.Numerics;
using Gloamfield.Engine.Graphics;

namespace Gloamfield.Engine.Ui;

/// <summary>
/// A picture over its rectangle. One made for stretching keeps its borders; any other is drawn as it is. A rectangle without a size
/// takes the picture's own.
/// </summary>
public class Image : Sprite, IContent
{
    /// <summary>Repeats the picture instead of stretching it.</summary>
    public bool IsTiled { get; set; }

    /// <summary>Shows it as large as fits into the rectangle, in its own shape.</summary>
    public bool KeepsShape { get; set; }

    /// <summary>How much of it is shown, from 0 to 1.</summary>
    public float Amount { get; set; } = 1;

    /// <summary>Where the shown part begins.</summary>
    public FillFrom From { get; set; }

    float IContent.WantedWidth => Picture?.Size.X ?? 0;

    float IContent.WantedHeight(float width) => Picture?.Size.Y ?? 0;

    public override void Draw(Batch batch)
    {
        if (Picture is not { } picture || Alpha == 0 || Transform is not UiRect rect)
            return;
        var area = KeepsShape ? Fit(picture.Size, rect.Area) : rect.Area;
        if (Amount < 1)
            batch.DrawFilled(picture, rect.World, area, Paint, From, Amount);
        else if (IsTiled)
            batch.DrawTiled(picture, rect.World, area, area.Min, Paint);
        else
            batch.DrawSliced(picture, rect.World, area, Paint);
    }

    private static Area Fit(Vector2 size, Area area)
    {
        var scale = MathF.Min(area.Width / size.X, area.Height / size.Y);
        return Area.Around(area.Center, size * scale);
    }
}
