using Gloamfield.Engine;
using Gloamfield.Engine.Motion;

namespace Gloamfield.Client.Screens.Growth;

/// <summary>The hero's attack or health in a pill. It rolls to a new value: green on the way up, red on the way down.</summary>
public sealed class TotalPill : UiPart
{
    private const float AnimTime = 1;

    private static readonly Color Gain = Color.Parse("#9bf27a");
    private static readonly Color Loss = Color.Parse("#ff9480");

    public Label number = null!;

    private int _goal;

    /// <summary>What can be read now.</summary>
    public int Value { get; private set; }

    public void Show(int value, bool rolls)
    {
        if (rolls && value == _goal)
            return;
        Stage.Tweens.Kill(this);
        (_goal, Transform.LocalScale) = (value, Vector2.One);
        if (!rolls)
        {
            Rest();
            return;
        }

        number.Color = value > Value ? Gain : Loss;
        Stage.Tweens.PunchScale(Transform, new Vector2(0.16f), 0.35f).InRealTime().OwnedBy(this);
        Stage.Tweens.Value(Value, value, AnimTime, Write).Ease(Ease.OutCubic).InRealTime().OwnedBy(this).OnDone(Rest);
    }

    private void Rest()
    {
        number.Color = Color.White;
        Write(_goal);
    }

    private void Write(float value) => number.SetNumber(Value = (int)value);
}
