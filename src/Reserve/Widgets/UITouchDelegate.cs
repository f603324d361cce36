/*
 * Turns the pointer state of each update into touch, long touch, drag and click events. A press
 * inside the rectangle makes a gesture, later updates feed it time and movement, and the release
 * reports the ends and drops it. The gesture's flags keep what the finger may still become. While
 * a second finger is down, updates are skipped and the gesture waits.
 */
using Gloamfield.Engine.Input;

namespace Gloamfield.Reserve.Widgets;

/// <summary>
/// Tells what one finger does that went down on its rectangle, whatever lies above it. With two fingers it tells nothing.
/// </summary>
public sealed class UITouchDelegate : UiPart
{
    private const float HoldSlack = 10;
    private const float ClickSlack = 20;
    private const float DirectionSlack = 2;

    public bool _enableLongTouch;

    /// <summary>Seconds until a touch is a long one.</summary>
    public float _longTouchDispatchTime = 1;

    /// <summary>Its own unless given.</summary>
    public UiRect? _rectBase;

    /// <summary>A touch that sets out another way is no drag.</summary>
    public DragDirection _dragDirection;

    private Gesture? _gesture;

    public event Action<Vector2, SceneObject>? TouchBegin, LongTouchBegin, DragBegin, Click;

    public event Action<Vector2>? TouchMove, TouchEnd, LongTouchEnd, Drag, DragEnd;

    public enum DragDirection { Vertical, Horizon, Both }

    public bool EnableTouch { get; set; } = true;

    protected override void OnUpdated(float seconds)
    {
        if (!EnableTouch || OnlyFinger() is not { } finger)
            return;
        if (finger.WasPressed)
            Begin(finger.Position);
        else if (_gesture != null && finger.WasReleased)
            End(_gesture, finger.Position);
        else if (_gesture != null)
            Continue(_gesture, finger, seconds);
    }

    private Pointer? OnlyFinger()
    {
        Pointer? only = null;
        for (var i = 0; i < Stage.Input.Pointers.Count; i++)
        {
            // A finger released in this update still counts, as its gesture could not be ended
            // otherwise.
            if (Stage.Input.Pointers[i] is not ({ IsHeld: true } or { WasReleased: true }))
                continue;
            if (only != null)
                return null;
            only = Stage.Input.Pointers[i];
        }

        return only;
    }

    private void Begin(Vector2 place)
    {
        _gesture = (_rectBase ?? Rect).Contains(place) ? new Gesture(place) : null;
        if (_gesture != null)
            TouchBegin?.Invoke(place, Object);
    }

    private void Continue(Gesture gesture, Pointer finger, float seconds)
    {
        var way = Vector2.Abs(finger.Position - gesture.Origin);
        var (along, across) = _dragDirection == DragDirection.Vertical ? (way.Y, way.X) : (way.X, way.Y);
        gesture.Seconds += seconds;
        // This flag and the next can only turn false: a finger that strays more than 10 units can
        // no longer hold, even if it comes back.
        gesture.CanHold &= way.Length() <= HoldSlack;
        // With Vertical, 5 across and 6 along leads by just 1 and rules dragging out, while 5 and
        // 8 leads by 3 and passes.
        gesture.CanDrag &= _dragDirection == DragDirection.Both || across <= DirectionSlack || along - across >= DirectionSlack;
        if (_enableLongTouch && gesture is { CanHold: true, IsLong: false } && gesture.Seconds >= _longTouchDispatchTime)
        {
            gesture.IsLong = true;
            LongTouchBegin?.Invoke(gesture.Origin, Object);
        }
        else if (finger.Movement != Vector2.Zero)
        {
            Move(gesture, finger.Position);
        }
    }

    private void Move(Gesture gesture, Vector2 place)
    {
        // The update that begins a drag reports only the origin; moves and drags follow with the
        // next movement. A drag once begun goes on even if CanDrag turns false.
        if (gesture is { CanDrag: true, IsDrag: false })
        {
            gesture.IsDrag = true;
            DragBegin?.Invoke(gesture.Origin, Object);
            return;
        }

        TouchMove?.Invoke(place);
        if (gesture.IsDrag)
            Drag?.Invoke(place);
    }

    private void End(Gesture gesture, Vector2 place)
    {
        // Cleared before the events, so a handler that throws leaves no gesture behind.
        _gesture = null;
        TouchEnd?.Invoke(place);
        if (gesture.IsLong)
            LongTouchEnd?.Invoke(place);
        if (gesture.IsDrag)
            DragEnd?.Invoke(place);
        // Only the distance from press to release counts, so a long touch or drag that ends near
        // its origin clicks too.
        if (Vector2.Distance(place, gesture.Origin) < ClickSlack)
            Click?.Invoke(place, Object);
    }

    private sealed record Gesture(Vector2 Origin)
    {
        public float Seconds { get; set; }
        public bool CanHold { get; set; } = true;
        public bool CanDrag { get; set; } = true;
        public bool IsLong { get; set; }
        public bool IsDrag { get; set; }
    }
}
