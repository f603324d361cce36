namespace Gloamfield.Engine.Ui;

/// <summary>
/// Shows an amount. What stretches in it covers so much of its width; anything else, such as a knob, stands where the amount ends.
/// </summary>
public sealed class Bar : Layout
{
    private float _amount;

    /// <summary>From 0 to 1.</summary>
    public float Amount
    {
        get => _amount;
        set => _amount = Math.Clamp(value, 0, 1);
    }

    /// <summary>The amount that ends at a place in its own space.</summary>
    internal float AmountAt(float x) => Inner.Width > 0 ? Math.Clamp((x - Inner.Min.X) / Inner.Width, 0, 1) : 0;

    private protected override void Arrange(List<UiRect> items)
    {
        var room = Inner;
        var end = room.Min.X + room.Width * _amount;
        foreach (var item in items)
        {
            item.Place(item.Stretches(Stretch.X)
                ? new Area(room.Min, room.Max with { X = end })
                : Area.Around(new(end, room.Center.Y), new(item.WantedWidth, item.WantedHeight(item.WantedWidth))));
        }
    }
}
