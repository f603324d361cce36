using System.Numerics;
using Gloamfield.Engine.Input;
using Gloamfield.Engine.Time;

namespace Gloamfield.Engine.Ui;

/// <summary>What one pointer does on the canvases, from its press to its release.</summary>
public sealed class Touch
{
    private readonly UiSystem _ui;
    private Touchable? _start; // what it went down on
    private Touchable? _pressed;
    private Touchable? _dragged;
    private bool _isMeant; // for what lies there now

    internal Touch(UiSystem ui, Pointer pointer)
    {
        _ui = ui;
        Pointer = pointer;
    }

    public Pointer Pointer { get; }

    public Vector2 Position => Pointer.Position;

    /// <summary>Where it went down.</summary>
    public Vector2 Start { get; private set; }

    /// <summary>Real time since it went down.</summary>
    public float Seconds { get; private set; }

    /// <summary>The topmost thing under the pointer now.</summary>
    public Touchable? Target { get; private set; }

    /// <summary>Went so far that it became a drag: it will be no click.</summary>
    public bool IsDrag => _dragged != null;

    /// <summary>Whether the pointer is on this thing or on something that belongs to it.</summary>
    public bool IsOn(Touchable thing) => IsWithin(Target, thing);

    internal bool IsPressing(Touchable thing) => _pressed == thing;

    internal void Advance()
    {
        Forget(ref _start);
        Forget(ref _pressed);
        Forget(ref _dragged);
        Hover(Pointer.IsPresent ? _ui.TargetAt(Position) : null);
        if (Pointer.WasPressed)
            Begin();
        else if (Pointer.IsHeld)
            Continue();
        else if (Pointer.WasReleased)
            End();
    }

    private void Hover(Touchable? target)
    {
        if (target == Target)
            return;
        var before = Target;
        Target = target;
        for (var left = before; left.IsAlive(); left = left.Above)
        {
            if (!IsWithin(target, left))
                left.Receive(TouchEvent.Leave, this);
        }

        for (var entered = target; entered != null; entered = entered.Above)
        {
            if (!IsWithin(before, entered))
                entered.Receive(TouchEvent.Enter, this);
        }
    }

    private void Begin()
    {
        (Start, Seconds, _isMeant) = (Position, 0, _ui.TakesClicks);
        _start = Target;
        _pressed = Target is { IsUsable: true } && !CatchList() ? Target : null;
        _ui.Focus.MoveTo(_pressed is { TakesFocus: true } ? _pressed : null);
        _pressed?.Receive(TouchEvent.Press, this);
    }

    private void Continue()
    {
        Seconds += Clock.Step;
        if (_dragged == null)
            FindDragged();
        else if (Pointer.Movement != Vector2.Zero)
            _dragged.Receive(TouchEvent.Drag, this);
        if (_dragged == null)
            _pressed?.Receive(TouchEvent.Hold, this);
    }

    /// <summary>A touch on a list that runs on stops it and means nothing else.</summary>
    private bool CatchList()
    {
        for (var around = Target; around != null; around = around.Above)
        {
            if (around is not Scroller { IsCoasting: true } list)
                continue;
            list.Stop();
            return true;
        }

        return false;
    }

    /// <summary>
    /// Hands the drag to the first that wants it: what was pressed, or something around it, such as the list that its row is in.
    /// </summary>
    private void FindDragged()
    {
        var way = Position - Start;
        var length = way.Length();
        var taker = _start;
        while (taker != null && !(length > taker.DragDistance && taker.IsUsable && taker.TakesDrag(way)))
            taker = taker.Above;
        if (taker == null)
            return;

        _dragged = taker;
        if (_pressed != taker)
        {
            _pressed?.Receive(TouchEvent.Release, this);
            _pressed = null;
        }

        taker.Receive(TouchEvent.DragBegin, this);
    }

    private void End()
    {
        var (pressed, dragged) = (_pressed, _dragged);
        dragged?.Receive(TouchEvent.DragEnd, this);
        pressed?.Receive(TouchEvent.Release, this);
        if (dragged == null && pressed != null && _isMeant && IsOn(pressed))
            pressed.Receive(TouchEvent.Click, this);
        _start = _pressed = _dragged = null;
    }

    private static void Forget(ref Touchable? thing)
    {
        if (thing is { IsWorking: false })
            thing = null;
    }

    internal static bool IsWithin(Touchable? inner, Touchable outer)
    {
        for (; inner != null; inner = inner.Above)
        {
            if (inner == outer)
                return true;
        }

        return false;
    }
}
