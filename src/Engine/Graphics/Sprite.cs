using System.Numerics;

namespace Gloamfield.Engine.Graphics;

/// <summary>Shows a picture where its object is.</summary>
public class Sprite : Drawable, ITinted
{
    private Color _tint = Color.White;
    private Paint _paint = Color.White;

    public Picture? Picture { get; set; }

    public Color Tint
    {
        get => _tint;
        set
        {
            _tint = value;
            _paint = new Paint(value) { Effects = _paint.Effects };
        }
    }

    public float Alpha
    {
        get => _tint.A / 255f;
        set => Tint = _tint.WithAlpha(value);
    }

    /// <summary>From 0 to 1, as the other effects: how far it is lit up in white.</summary>
    public float Flash { get => _paint.Flash; set => _paint = _paint with { Flash = value }; }

    public float Grey { get => _paint.Grey; set => _paint = _paint with { Grey = value }; }

    /// <summary>How much of it has crumbled away.</summary>
    public float Dissolve { get => _paint.Dissolve; set => _paint = _paint with { Dissolve = value }; }

    /// <summary>How far it adds light instead of covering what lies below.</summary>
    public float Glow { get => _paint.Glow; set => _paint = _paint with { Glow = value }; }

    /// <summary>Shows it mirrored, left to right.</summary>
    public bool FlipX { get; set; }

    /// <summary>Another size than the picture's own, in units.</summary>
    public Vector2? Size { get; set; }

    /// <summary>The tint with all effects.</summary>
    protected Paint Paint => _paint;

    internal override bool Shines => Picture is { Shines: true };

    public override void Draw(Batch batch) => Draw(batch, Transform.World);

    /// <summary>Draws it elsewhere than where its object is.</summary>
    protected void Draw(Batch batch, in Matrix3x2 world)
    {
        if (Picture is not { } picture || _tint.A == 0)
            return;
        if (Size == null && !FlipX)
        {
            batch.Draw(picture, world, _paint);
            return;
        }

        var size = Size ?? picture.Size;
        batch.Draw(picture, world, FlipX ? size with { X = -size.X } : size, _paint);
    }
}
