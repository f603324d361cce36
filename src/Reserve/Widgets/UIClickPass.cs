namespace Gloamfield.Reserve.Widgets;

/// <summary>Hears presses and clicks, and lets the next thing behind it have them too.</summary>
public sealed class UIClickPass : Touchable
{
    private readonly List<Touchable> _below = [];

    public UIClickPass() => Touched += Pass;

    private void Pass(TouchEvent what, Touch touch)
    {
        if (what is not (TouchEvent.Press or TouchEvent.Release or TouchEvent.Click))
            return;
        _below.Clear();
        Stage.Ui.TargetsAt(touch.Position, _below);
        _below.ElementAtOrDefault(_below.IndexOf(this) + 1)?.Receive(what, touch);
    }
}
