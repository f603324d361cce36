namespace Gloamfield.Client.Ui;

/// <summary>The way into a feature: an icon and a word, with the function's gate, a red dot and the time that is left.</summary>
public sealed class Entry : UiPart
{
    public UILogicButton button = null!;
    public CheckFuncOpen gate = null!;
    public FuncUnLockTag unlockTag = null!;
    public RedDotItem redDotItem = null!;
    public Image picture = null!;
    public SceneObject timer = null!;
    public CountdownCommon countdown = null!;

    /// <summary>When what lies behind it ends, on the server's clock; 0 for never.</summary>
    public Func<long>? EndTime { get; set; }

    /// <summary>The key of its word.</summary>
    public Func<string> Word { get; set; } = static () => "";

    /// <summary>Looks again at its gate, its word, its dot and its time.</summary>
    public void Refresh()
    {
        gate.FuncUpdate();
        if (!Object.Active)
            return;
        button.SetText(Word(), replace: true);
        redDotItem.RedUpdate();
        var end = EndTime?.Invoke() ?? 0;
        timer.Active = end > Utils.TimeHelp.CurTime;
        if (timer.Active)
            countdown.Until(end, ended: Refresh);
    }
}
