namespace Gloamfield.Reserve.Widgets;

/// <summary>Tells of drags on it, from their first movement on.</summary>
public sealed class UIDragComponent : Touchable
{
    public UIDragComponent() => (TakesDrags, DragDistance) = (true, 0);

    public event Action<Touch>? onBeginDrag, onDrag, onEndDrag;

    protected override void OnDragBegan(Touch touch) => onBeginDrag?.Invoke(touch);

    protected override void OnDragged(Touch touch) => onDrag?.Invoke(touch);

    protected override void OnDragEnded(Touch touch) => onEndDrag?.Invoke(touch);
}
