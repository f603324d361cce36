using System.Numerics;

namespace Gloamfield.Engine.Ui;

/// <summary>A window onto something larger, which pointers, the wheel and the focus move behind it.</summary>
public abstract class Scroller : Touchable
{
    private const float WheelStep = 90;
    private const float WheelTime = 0.18f;
    private const float RevealTime = 0.15f;

    private protected readonly ScrollAxis X = new();
    private protected readonly ScrollAxis Y = new();

    protected Scroller() => TakesDrags = true;

    public event Action? Scrolled;

    /// <summary>Whether it runs on when a pointer lets go.</summary>
    public bool HasInertia { get; set; } = true;

    /// <summary>How far from the window's edges a revealed thing comes to rest.</summary>
    public float RevealMargin { get; set; }

    /// <summary>How far it is scrolled from the upper left: x to the right, y down.</summary>
    public Vector2 Position
    {
        get => new(X.Position, Y.Position);
        set => ScrollTo(value);
    }

    /// <summary>The position as a share of the way: (0, 0) is the upper left end, (1, 1) the lower right one.</summary>
    public Vector2 Share
    {
        get => new(Limit.X > 0 ? Position.X / Limit.X : 0, Limit.Y > 0 ? Position.Y / Limit.Y : 0);
        set => Position = value * Limit;
    }

    public bool IsDragged => X.IsDragged || Y.IsDragged;

    public bool IsMoving => X.IsMoving || Y.IsMoving;

    /// <summary>Thrown by a pointer, and still on its way.</summary>
    internal bool IsCoasting => X.IsCoasting || Y.IsCoasting;

    /// <summary>How far it can be scrolled.</summary>
    public abstract Vector2 Limit { get; }

    /// <summary>How far it still goes to where it was sent, as seen on the canvas.</summary>
    internal Vector2 WorldWayLeft => new Vector2(X.Destination - X.Position, Y.Position - Y.Destination) * Rect.Scale;

    protected internal override bool TakesFocus => TakesDrags && Limit.Length() > 1;

    /// <summary>The directions in which it moves.</summary>
    private protected abstract Stretch Axes { get; }

    public void ScrollTo(Vector2 position, float seconds = 0)
    {
        SetLimits();
        if (Axes.Has(Stretch.X))
            X.MoveTo(position.X, seconds);
        if (Axes.Has(Stretch.Y))
            Y.MoveTo(position.Y, seconds);
        if (seconds <= 0)
            Follow();
    }

    /// <summary>Ends all motion where it is.</summary>
    public void Stop() => ScrollTo(Position);

    /// <summary>Scrolls just so far that something below it is wholly in view.</summary>
    public void Reveal(UiRect thing, float margin = 0)
    {
        if (!Matrix3x2.Invert(Rect.World, out var toLocal))
            return;
        var (wanted, window) = (thing.Area.Transformed(thing.World * toLocal).Grown(MathF.Max(margin, RevealMargin)), Rect.Area);
        var way = Vector2.Max(Vector2.Zero, wanted.Max - window.Max) + Vector2.Min(Vector2.Zero, wanted.Min - window.Min);
        if (way != Vector2.Zero)
            ScrollTo(Position + new Vector2(way.X, -way.Y), RevealTime);
    }

    /// <summary>How far the wheel is turned for half a window.</summary>
    internal float NotchesOfHalf(Vector2 way) => MathF.Abs(Vector2.Dot(Rect.Size, way)) / 2 / WheelStep;

    /// <summary>How much lies beyond the window on one side.</summary>
    internal float RoomTowards(Vector2 way) => way switch
    {
        { X: < 0 } when Axes.Has(Stretch.X) => float.IsFinite(Limit.X) ? Position.X : Limit.X,
        { X: > 0 } when Axes.Has(Stretch.X) => Limit.X - Position.X,
        { Y: > 0 } when Axes.Has(Stretch.Y) => float.IsFinite(Limit.Y) ? Position.Y : Limit.Y,
        { Y: < 0 } when Axes.Has(Stretch.Y) => Limit.Y - Position.Y,
        _ => 0,
    };

    /// <summary>The position has changed: what is behind the window has to follow.</summary>
    private protected abstract void Follow();

    /// <summary>A pointer has let go: the last chance to say where to come to rest.</summary>
    private protected virtual void Settle() { }

    internal void Advance()
    {
        if (!IsMoving && Position == Vector2.Clamp(Position, Vector2.Zero, Limit))
            return;
        var before = Position;
        SetLimits();
        X.Advance();
        Y.Advance();
        if (Position == before)
            return;
        Follow();
        Raise(Scrolled);
    }

    protected internal override bool TakesDrag(Vector2 way) =>
        TakesDrags && (Axes == Stretch.All || Axes == (MathF.Abs(way.X) > MathF.Abs(way.Y) ? Stretch.X : Stretch.Y));

    protected internal override bool TakesWheel(Vector2 notches)
    {
        if (!TakesDrags || !IsUsable)
            return false;
        var way = new Vector2(notches.X, -notches.Y);
        if (Axes == Stretch.X && way.X == 0 && Above is not Scroller)
            way.X = way.Y; // the plain wheel will do where nothing goes up and down
        if (!Axes.Has(Stretch.X) && way.Y == 0 || !Axes.Has(Stretch.Y) && way.X == 0)
            return false;
        ScrollTo(new Vector2(X.Destination, Y.Destination) + way * WheelStep, WheelTime);
        return true;
    }

    protected override void OnDragBegan(Touch touch)
    {
        if (Axes.Has(Stretch.X))
            X.Grab();
        if (Axes.Has(Stretch.Y))
            Y.Grab();
    }

    protected override void OnDragged(Touch touch)
    {
        SetLimits();
        var way = touch.Pointer.Movement / Rect.Scale;
        if (X.IsDragged)
            X.Drag(-way.X);
        if (Y.IsDragged)
            Y.Drag(way.Y);
        Follow();
        Raise(Scrolled);
    }

    protected override void OnDragEnded(Touch touch) => LetGo();

    private protected override void OnSwitched()
    {
        base.OnSwitched();
        if (IsWorking)
        {
            Object.GetOrAdd<Mask>();
            Stage.Ui.Scrollers.Add(this);
        }
        else
        {
            Stage.Ui.Scrollers.Remove(this);
            LetGo();
        }
    }

    private void LetGo()
    {
        X.LetGo(HasInertia);
        Y.LetGo(HasInertia);
        Settle();
    }

    private void SetLimits()
    {
        var limit = Limit;
        (X.Limit, Y.Limit) = (limit.X, limit.Y);
    }
}
