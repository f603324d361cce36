using Gloamfield.Engine.Motion;

namespace Gloamfield.Client.Ui;

/// <summary>A number that rolls from what it shows to a new value.</summary>
/// <param name="owner">The rolling ends with it.</param>
/// <param name="show">Writes a value on the way.</param>
public sealed class RollingNumber(Component owner, Action<long> show)
{
    private const float Seconds = 1;

    private Tween _roll;
    private long _shown;

    /// <summary>Where it stands, or will stand when it has rolled.</summary>
    public long Value { get; private set; }

    public void Set(long value)
    {
        _roll.Kill();
        Value = value;
        Show(value);
    }

    public void RollTo(long value)
    {
        if (value == Value)
            return;
        _roll.Kill();
        Value = value;
        var from = _shown;
        _roll = owner.Stage.Tweens.Value(0, 1, Seconds, share => Show(from + (long)((value - from) * (double)share)))
            .Ease(Ease.Linear).OwnedBy(owner);
    }

    private void Show(long value)
    {
        _shown = value;
        show(value);
    }
}
