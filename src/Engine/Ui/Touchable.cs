using System.Numerics;
using Gloamfield.Engine.Input;
using Gloamfield.Engine.Templates;

namespace Gloamfield.Engine.Ui;

/// <summary>What a pointer does to a <see cref="Touchable"/>.</summary>
public enum TouchEvent { Enter, Leave, Press, Hold, Release, Click, DragBegin, Drag, DragEnd }

/// <summary>
/// Something on a canvas that pointers meet. It covers what lies behind it, so by itself it serves as a wall against touches: behind
/// a panel, or over the whole screen while the game waits.
/// </summary>
public class Touchable : UiPart
{
    public event Action? Clicked;

    /// <summary>Raised with everything that a pointer does to it, after the class itself has heard it.</summary>
    public event Action<TouchEvent, Touch>? Touched;

    /// <summary>Its own switch; see <see cref="IsUsable"/>.</summary>
    public bool Interactable { get; set; } = true;

    /// <summary>How far beyond its edges it can still be touched.</summary>
    public float Reach { get; set; }

    /// <summary>Gets the drags that begin on it or on what belongs to it, unless something in between takes them.</summary>
    [Authored("drags")]
    public bool TakesDrags { get; set; }

    /// <summary>How far a pointer goes before this becomes a drag.</summary>
    public float DragDistance { get; set; } = 12;

    /// <summary>What Enter uses when nothing is chosen: the main button of a screen.</summary>
    [Authored("default")]
    public bool IsDefault { get; set; }

    /// <summary>The part that the keys' frame goes around, where another part would cover a frame around the whole.</summary>
    public UiRect? Framed { get; set; }

    /// <summary>Held down, by a pointer that is on it or by a key.</summary>
    public bool IsDown { get; internal set; }

    /// <summary>A pointer is on it.</summary>
    public bool IsHovered { get; private set; }

    /// <summary>Works, and nothing here or above keeps the player from using it.</summary>
    public bool IsUsable
    {
        get
        {
            if (!Interactable || !IsWorking)
                return false;
            for (var here = Object; here != null; here = here.Parent)
            {
                if (here.Transform is UiRect { FadeGroup.Interactable: false })
                    return false;
            }

            return true;
        }
    }

    /// <summary>Whether keys and gamepads can go to it.</summary>
    protected internal virtual bool TakesFocus => false;

    /// <summary>The next one around it.</summary>
    internal Touchable? Above
    {
        get
        {
            for (var here = Object.Parent; here != null; here = here.Parent)
            {
                if (here.Transform is UiRect { Touchable: { } above })
                    return above;
            }

            return null;
        }
    }

    /// <summary>Does what a click does, whatever may lie above it.</summary>
    public void Click() => Hear(TouchEvent.Click, null);

    /// <summary>Hands this one thing an event, as pointers do; for whoever passes a touch on to a chosen thing.</summary>
    public void Receive(TouchEvent what, Touch touch) => Hear(what, touch);

    protected internal virtual bool TakesDrag(Vector2 way) => TakesDrags;

    /// <summary>Does what the mouse wheel asks for, unless it has no use for it.</summary>
    protected internal virtual bool TakesWheel(Vector2 notches) => false;

    /// <summary>Does what an arrow key or stick asks for, unless it has no use for it: then the focus moves on.</summary>
    protected internal virtual bool TakesDirection(Vector2 way) => false;

    protected virtual void OnEntered(Touch touch) { }

    protected virtual void OnLeft(Touch touch) { }

    protected virtual void OnPressed(Touch touch) { }

    /// <summary>Each step between press and release, until it becomes a drag.</summary>
    protected virtual void OnHeld(Touch touch) { }

    /// <summary>The pointer went up, anywhere, or drags something else from now on.</summary>
    protected virtual void OnReleased(Touch touch) { }

    /// <summary>Asked before each click; a no drops it.</summary>
    protected virtual bool AllowsClick() => true;

    /// <summary>Pressed and released in the same place, or confirmed with a key.</summary>
    protected virtual void OnClicked() { }

    protected virtual void OnDragBegan(Touch touch) { }

    protected virtual void OnDragged(Touch touch) { }

    protected virtual void OnDragEnded(Touch touch) { }

    /// <summary>Keys have come to it, or gone on from it.</summary>
    protected internal virtual void OnFocusChanged() { }

    /// <summary>Works with keys and typed text while it has the focus. Returns whether it leaves none of them to others.</summary>
    protected internal virtual bool TakesKeys(InputState input) => false;

    /// <summary>Its rectangle and all around it have found their size in this step; what is below it comes next.</summary>
    internal virtual void OnRefreshed() { }

    private protected override void OnSwitched()
    {
        Rect.Touchable = IsWorking ? this : null;
        IsDown = IsHovered = false;
    }

    /// <summary>Raises an event; a listener that fails stops nothing else.</summary>
    private protected void Raise<T>(Action<T>? listeners, T about)
    {
        try
        {
            listeners?.Invoke(about);
        }
        catch (Exception fault)
        {
            Stage.Log.Error($"A listener of {this} failed", fault);
        }
    }

    private protected void Raise(Action? listeners)
    {
        if (listeners != null)
            Raise(static call => call(), listeners);
    }

    private void Hear(TouchEvent what, Touch? touch)
    {
        try
        {
            if (what == TouchEvent.Click && !(IsUsable && AllowsClick()))
                return;
            if (touch == null)
                OnClicked();
            else
                Call(what, touch);
            if (what == TouchEvent.Click)
                Clicked?.Invoke();
            if (touch != null)
                Touched?.Invoke(what, touch);
        }
        catch (Exception fault)
        {
            Stage.Log.Error($"{this} failed when it was touched", fault);
        }
    }

    private void Call(TouchEvent what, Touch touch)
    {
        switch (what)
        {
            case TouchEvent.Enter:
                IsHovered = true;
                IsDown = touch.IsPressing(this);
                OnEntered(touch);
                break;
            case TouchEvent.Leave:
                IsHovered = IsDown = false;
                OnLeft(touch);
                break;
            case TouchEvent.Press:
                IsDown = true;
                OnPressed(touch);
                break;
            case TouchEvent.Hold:
                OnHeld(touch);
                break;
            case TouchEvent.Release:
                IsDown = false;
                OnReleased(touch);
                break;
            case TouchEvent.Click:
                OnClicked();
                break;
            case TouchEvent.DragBegin:
                OnDragBegan(touch);
                break;
            case TouchEvent.Drag:
                OnDragged(touch);
                break;
            case TouchEvent.DragEnd:
                OnDragEnded(touch);
                break;
        }
    }
}
