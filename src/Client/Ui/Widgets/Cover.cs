namespace Gloamfield.Client.Ui;

/// <summary>
/// Lies over the whole screen behind a window or panel. When it comes, a late click was meant for what it covers; when it goes, the
/// second half of a double click was meant for the window. So neither hits anything.
/// </summary>
public sealed class Cover : Touchable
{
    private const float AfterOpening = 0.5f; // seconds
    private const float AfterClosing = 0.3f; // besides the time for which the window is seen going

    protected override void OnEnabled() => Stage.Ui.HoldClicks(AfterOpening);

    protected override void OnDisabled() => Stage.Ui.HoldClicks(AfterClosing);
}
