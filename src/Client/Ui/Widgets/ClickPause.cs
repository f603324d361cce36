namespace Gloamfield.Client.Ui;

/// <summary>
/// Belongs to all that appears under the player's hand: a window, a panel, or buttons that were not there before. A late click was
/// meant for what it covers, and when it goes, the second half of a double click was meant for what has gone: neither hits anything.
/// </summary>
public sealed class ClickPause : Component
{
    private const float AfterOpening = 0.5f; // seconds for which it has been seen
    private const float AfterClosing = 0.4f; // besides the time for which it is seen going

    /// <summary>Seconds until it can be seen.</summary>
    public float Delay { get; set; }

    protected override void OnEnabled() => Stage.Ui.HoldClicks(Delay + AfterOpening);

    protected override void OnDisabled() => Stage.Ui.HoldClicks(AfterClosing);
}
