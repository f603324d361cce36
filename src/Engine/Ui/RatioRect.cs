using System.Numerics;

namespace Gloamfield.Engine.Ui;

/// <summary>A rectangle that keeps its shape. Stretched, it stands in the middle of its parent, as large as fits or as covers it.</summary>
public sealed class RatioRect : UiRect
{
    private float _ratio = 1;
    private bool _covers;

    /// <summary>Width by height.</summary>
    public float Ratio
    {
        get => _ratio;
        set
        {
            _ratio = value;
            Fit();
        }
    }

    /// <summary>Leaves nothing of the parent free, even if it stands out on two sides.</summary>
    public bool Covers
    {
        get => _covers;
        set
        {
            _covers = value;
            Fit();
        }
    }

    protected override Vector2 SizeWithin(Vector2 room)
    {
        var byWidth = new Vector2(room.X, room.X / Ratio);
        var byHeight = new Vector2(room.Y * Ratio, room.Y);
        return byWidth.Y > room.Y == Covers ? byWidth : byHeight;
    }

    protected override float ContentHeight(float width) => width / Ratio;
}
