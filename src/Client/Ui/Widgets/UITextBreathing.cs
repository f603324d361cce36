namespace Gloamfield.Client.Ui;

/// <summary>Fades the label beside it in and out, in step with its <see cref="UIScaleAnimation"/>.</summary>
public sealed class UITextBreathing : GameComponent
{
    public float hideAlpha { get; set; } = 0.5f;

    protected override void OnLateUpdated(float seconds) =>
        Get<Label>()!.Alpha = hideAlpha + (1 - hideAlpha) * Get<UIScaleAnimation>()!.Share;
}
