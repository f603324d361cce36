namespace Gloamfield.Client.Screens.Hub;

/// <summary>An amount in the top bar, and the way to more of it.</summary>
public sealed class TopCounter : Component
{
    private const float Pulse = 0.18f;
    private const float PulseTime = 0.32f;

    public UILogicButton button = null!;
    public Image icon = null!;
    public Label amount = null!;
    public SceneObject plus = null!;

    public Func<long, string> Format { get; set; } = static value => value.ToString();

    /// <summary>What it shows once it has rolled.</summary>
    public long Value => Number.Value;

    private RollingNumber Number => field ??= new RollingNumber(this, value => amount.Text = Format(value));

    public void Set(long value) => Number.Set(value);

    public void RollTo(long value)
    {
        if (value == Value)
            amount.Text = Format(value); // its limit may have changed
        if (value > Value)
            PlayAnimation();
        Number.RollTo(value);
    }

    /// <summary>Its icon jumps once.</summary>
    public void PlayAnimation()
    {
        Stage.Tweens.Kill(icon.Object, complete: true);
        Stage.Tweens.PunchScale(icon.Transform, new Vector2(Pulse), PulseTime).InRealTime();
    }
}
