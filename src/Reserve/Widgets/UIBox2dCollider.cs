using Gloamfield.Engine.Physics;

namespace Gloamfield.Reserve.Widgets;

/// <summary>Keeps a box collider over its rectangle.</summary>
public sealed class UIBox2dCollider : UiPart
{
    /// <summary>One on its own object unless given.</summary>
    public BoxCollider? _Box;

    protected override void OnUpdated(float seconds)
    {
        _Box ??= Object.GetOrAdd<BoxCollider>();
        if (_Box.Size != Rect.Area.Size)
            (_Box.Size, _Box.Offset) = (Rect.Area.Size, Rect.Area.Center);
    }
}
