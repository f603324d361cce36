namespace Gloamfield.Reserve.Widgets;

/// <summary>Lets a button breathe, and its picture and text fade with the breath.</summary>
public sealed class UIButtonBreathing : Component
{
    public Image buttonImg = null!;
    public Label buttonTxt = null!;
    public float hideAlpha = 0.5f;

    private UIScaleAnimation _breath = null!;

    protected override void OnStarted() => _breath = Object.GetOrAdd<UIScaleAnimation>();

    protected override void OnLateUpdated(float seconds) => buttonImg.Alpha = buttonTxt.Alpha = float.Lerp(hideAlpha, 1, _breath.Share);
}
