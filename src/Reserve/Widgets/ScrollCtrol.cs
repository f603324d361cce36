namespace Gloamfield.Reserve.Widgets;

/// <summary>Keeps a button in a list deaf for a moment after the list was dragged by it.</summary>
public sealed class ScrollCtrol : ComponentBase
{
    private const float DeafSeconds = 0.5f;

    /// <summary>The one on its own object unless given.</summary>
    public UILogicButton? button;

    protected override void CpnAwake()
    {
        button ??= Get<UILogicButton>();
        if (Object.GetAbove<Scroller>() is { } scroll)
            this.Listen(() => scroll.Touched += Hear, () => scroll.Touched -= Hear);
    }

    private void Hear(TouchEvent what, Touch touch)
    {
        if (button is not { IsUpdateButonEvent: true })
            return;
        if (what == TouchEvent.DragBegin && button.Rect.Contains(touch.Start))
            button.IsResponse = false;
        else if (what == TouchEvent.DragEnd && !button.IsResponse)
            SchedulerTrigger(DeafSeconds, _ => button.IsResponse = true);
    }
}
