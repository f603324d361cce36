using System.Numerics;

namespace Gloamfield.Engine.Ui;

/// <summary>Makes the <see cref="Bar"/> that it is on a thing to set a value with.</summary>
public class Slider : Touchable
{
    private const int KeyPresses = 20; // from one end to the other

    private float _value;

    public Slider() => DragDistance = 0;

    /// <summary>Raised when the value has changed, whoever changed it.</summary>
    public event Action<float>? Changed;

    public float Min { get; set; }

    public float Max { get; set; } = 1;

    /// <summary>The distance of the values that it can have; 0 allows all.</summary>
    public float Step { get; set; }

    public float Value
    {
        get => _value;
        set
        {
            if (SetSilently(value))
                Raise(Changed, _value);
        }
    }

    protected internal override bool TakesFocus => true;

    private Bar Bar => Rect as Bar ?? throw new InvalidOperationException($"{this} needs a Bar");

    /// <summary>Sets the value without telling anybody. Returns whether it is another one than before.</summary>
    public bool SetSilently(float value)
    {
        if (IsWorking) // until then the ends may not have been given
        {
            if (Step > 0)
                value = Min + MathF.Round((value - Min) / Step) * Step;
            value = Math.Clamp(value, Min, MathF.Max(Min, Max));
            Bar.Amount = Max > Min ? (value - Min) / (Max - Min) : 0;
        }

        var isNew = value != _value;
        _value = value;
        return isNew;
    }

    protected internal override bool TakesDrag(Vector2 way) => MathF.Abs(way.X) >= MathF.Abs(way.Y);

    protected internal override bool TakesDirection(Vector2 way)
    {
        if (way.X == 0)
            return false;
        Value += way.X * (Step > 0 ? Step : (Max - Min) / KeyPresses);
        return true;
    }

    protected override void OnPressed(Touch touch) => Follow(touch);

    protected override void OnDragBegan(Touch touch) => Follow(touch);

    protected override void OnDragged(Touch touch) => Follow(touch);

    private protected override void OnSwitched()
    {
        base.OnSwitched();
        SetSilently(_value);
    }

    private void Follow(Touch touch) => Value = Min + Bar.AmountAt(Rect.ToLocal(touch.Position).X) * (Max - Min);
}
