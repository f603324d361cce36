namespace Gloamfield.Client.Screens.Hub;

/// <summary>Lies over a step's control, and passes a click or Enter on to it.</summary>
public sealed class GuideEventPenetrate : Button
{
    private Touchable target = null!;
    private DRGuide tableData = null!;
    private Vector2? _pressedAt; // none for a key

    private GuidePrefab Step => Object.GetAbove<GuidePrefab>()!;

    public void SetPenetrateTarget(Touchable control, DRGuide row)
    {
        (target, tableData) = (control, row);
        var area = control.Rect.WorldArea;
        (Rect.Offset, Rect.Size) = (area.Center, area.Size);
    }

    protected override bool AllowsClick() => Step.CanClick;

    protected override void OnPressed(Touch touch) => _pressedAt = touch.Position;

    protected override void OnClicked()
    {
        var receivers = tableData.RayAll ? PartsHit() : [target];
        _pressedAt = null;
        receivers.ForEach(static receiver => receiver.Click());
        if (receivers.Count > 0)
            Step.OnClickClose();
    }

    /// <summary>The parts of the control that the step allows and the pointer is on. A key takes the first.</summary>
    private List<Touchable> PartsHit()
    {
        var parts = new List<Touchable>();
        target.Object.GetAllBelow(parts);
        parts.RemoveAll(part => part == target || (tableData.UIObject != "" && part.Object.Name != tableData.UIObject));
        return _pressedAt is { } place ? parts.FindAll(part => part.Rect.WorldArea.Contains(place)) : [.. parts.Take(1)];
    }
}
