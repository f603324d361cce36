using System.Numerics;
using Gloamfield.Engine.Graphics;
using Gloamfield.Engine.Input;
using Gloamfield.Engine.Scenes;
using Gloamfield.Engine.Time;

namespace Gloamfield.Engine.Ui;

/// <summary>
/// What keys and gamepads point at. Arrows lead to the next thing in their direction, Tab to the next one past any list, and Enter
/// uses it. It shows itself when such a key is used and hides when a pointer is.
/// </summary>
public sealed class Focus
{
    private const int RepeatDelay = 24; // steps until a held direction goes on
    private const int RepeatInterval = 7;
    private const float DoublePress = 0.4f; // seconds between its halves, at most
    private const float StickThreshold = 0.6f;
    private const float ShortestScroll = 40; // less is only the rim of a list
    private const float PlainFrameWidth = 4;

    private readonly UiSystem _ui;
    private readonly InputState _input;
    private readonly Clock _clock;
    private readonly List<Touchable> _candidates = [];
    private readonly List<Touchable> _covered = []; // where the keys were when something opened above them, the latest last
    private readonly bool[] _isSpent = new bool[5]; // the four arrows and the stick
    private Touchable? _confirming;
    private Touchable? _used; // by Enter
    private double _usesOthersFrom; // in real time
    private Vector2 _heldWay;
    private int _repeatIn;
    private bool _servesElse; // the arrows do, or did, and the next page takes no clicks yet
    private bool _wasOn = true;

    internal Focus(UiSystem ui, Stage stage)
    {
        _ui = ui;
        (_input, _clock) = (stage.Input, stage.Clock);
    }

    /// <summary>Off while arrows and sticks serve something else, such as a hero. Then only Tab leads to things.</summary>
    public bool IsOn { get; set; } = true;

    public Touchable? Current { get; private set; }

    public bool IsVisible { get; private set; }

    /// <summary>Drawn around what the keys point at; a plain white one unless given.</summary>
    public Picture? Frame { get; set; }

    /// <summary>How far the frame stands off.</summary>
    public float FrameMargin { get; set; } = 8;

    /// <summary>What the keys point at, unless it is covered or can't be used.</summary>
    internal Touchable? InReach => Current != null && IsReachable(Current) ? Current : null;

    public void MoveTo(Touchable? target)
    {
        if (target == Current)
            return;
        var before = Current;
        Current = target;
        before?.OnFocusChanged();
        target?.OnFocusChanged();
    }

    /// <summary>
    /// For at least so many seconds of real time another Enter still means what the player did before: it uses nothing but that again,
    /// until he chooses with an arrow or Tab.
    /// </summary>
    /// <param name="used">What he used; none where that has gone.</param>
    public void HoldEnter(float seconds, Touchable? used = null) =>
        (_used, _usesOthersFrom) = (used, Math.Max(_usesOthersFrom, _clock.RealTime + seconds));

    internal void Advance()
    {
        if (Current is { IsWorking: false })
            MoveTo(null);
        if (_input.Mouse.Movement != Vector2.Zero || _input.Mouse.WasPressed)
            IsVisible = false;
        if (!IsVisible)
            _covered.Clear();
        if (!IsOn && (_wasOn || IsVisible && InReach == null))
        {
            IsVisible = false;
            TakeConfirming();
        }

        _wasOn = IsOn;
        if (IsVisible && InReach == null)
            GiveWay();
        if (IsOn || IsVisible)
            Confirm();
        if (_input.WasPressed(Key.Tab) || _input.Gamepad.WasPressed(GamepadButton.RightShoulder))
            Skip(_input.IsShiftHeld ? -1 : 1);
        else if (_input.Gamepad.WasPressed(GamepadButton.LeftShoulder))
            Skip(-1);
        else if (ReadDirection() is var way && way != Vector2.Zero)
            Move(way);
    }

    /// <summary>Draws the frame if it belongs around this object, before what lies on the object: a badge stays in front.</summary>
    internal void Draw(SceneObject thing, Batch batch)
    {
        if (!IsVisible || Current is not { IsWorking: true } || (Current.Framed ?? Current.Rect) != thing.Transform)
            return;
        var area = ((UiRect)thing.Transform).WorldArea.Grown(FrameMargin);
        if (Frame != null)
            batch.DrawSliced(Frame, Matrix3x2.Identity, area, Color.White);
        else
            DrawPlainFrame(batch, area);
    }

    private static void DrawPlainFrame(Batch batch, Area area)
    {
        var (inner, world) = (area.Grown(-PlainFrameWidth), Matrix3x2.Identity);
        batch.Fill(world, area with { Min = new(area.Min.X, inner.Max.Y) }, Color.White);
        batch.Fill(world, area with { Max = new(area.Max.X, inner.Min.Y) }, Color.White);
        batch.Fill(world, new Area(area.Min.X, inner.Min.Y, inner.Min.X, inner.Max.Y), Color.White);
        batch.Fill(world, new Area(inner.Max.X, inner.Min.Y, area.Max.X, inner.Max.Y), Color.White);
    }

    /// <summary>What the keys pointed at is covered or gone: they return to where they came from, or begin on what is new.</summary>
    private void GiveWay()
    {
        _covered.RemoveAll(static thing => !thing.IsWorking);
        if (Current is { IsUsable: true })
            _covered.Add(Current);
        for (var i = _covered.Count - 1; i >= 0; i--)
        {
            if (!IsReachable(_covered[i]))
                continue;
            MoveTo(_covered[i]);
            _covered.RemoveRange(i, _covered.Count - i);
            return;
        }

        MoveTo(_ui.TakesClicks ? FindFirst() : null); // until then the main button may still be on its way
        if (Current is { IsDefault: false })
            HoldEnter(DoublePress); // the player sees first where he was led
    }

    private void Confirm()
    {
        if (_input.WasPressed(Key.Enter) || _input.WasPressed(Key.KeypadEnter) || _input.Gamepad.WasPressed(GamepadButton.South))
        {
            var meant = IsVisible ? Current : FindFirst();
            if (!_ui.TakesClicks || meant != _used && _clock.RealTime < _usesOthersFrom)
                return;
            if (meant is { IsDefault: false } && !IsVisible)
            {
                Appear(); // let the player see first what a second press will do, also one who always strikes twice
                HoldEnter(DoublePress);
            }
            else if (meant != null)
            {
                _confirming = meant;
                meant.IsDown = true;
            }
        }
        else if (_confirming != null
            && !(_input.IsHeld(Key.Enter) || _input.IsHeld(Key.KeypadEnter) || _input.Gamepad.IsHeld(GamepadButton.South)))
        {
            if (TakeConfirming() is { } confirmed && IsReachable(confirmed))
            {
                HoldEnter(DoublePress, confirmed);
                confirmed.Click();
            }
        }
    }

    /// <summary>Lets go of what a key holds down.</summary>
    private Touchable? TakeConfirming()
    {
        var held = _confirming;
        _confirming = null;
        if (held != null)
            held.IsDown = false;
        return held;
    }

    private void Move(Vector2 way)
    {
        if (Current == null || !IsVisible && Current is not TextInput) // where the player writes is seen by the caret
        {
            Appear();
            return;
        }

        if (Current.TakesDirection(way))
            return;
        var next = FindNext(Current, way);
        if (ListOf(Current) is { } list && (next == null || ListOf(next) != list) && ScrollOn(list, way))
            return;
        Show(next);
    }

    /// <summary>Brings what is only to be read into view, before the keys leave a list. Returns whether they stay for that.</summary>
    private bool ScrollOn(Scroller list, Vector2 way)
    {
        var room = list.RoomTowards(way);
        if (room < 1 || !list.TakesWheel(way * list.NotchesOfHalf(way)) || room < ShortestScroll)
            return false;
        if (!list.Rect.WorldArea.Contains(Area.Around(Current!.Rect.WorldArea.Center - list.WorldWayLeft, Current.Rect.WorldArea.Size)))
            MoveTo(list);
        return true;
    }

    /// <summary>Goes round the screen in the order of its parts. Of a list it takes one entry.</summary>
    private void Skip(int step)
    {
        var stops = FindCandidates();
        var here = IsVisible && Current != null ? stops.IndexOf(Current) : -1;
        if (here < 0)
        {
            Show(IsOn || stops.Count == 0 ? FindFirst() : stops[step > 0 ? 0 : ^1]);
            return;
        }

        for (var i = 1; i < stops.Count; i++)
        {
            var stop = stops[(here + i * step + stops.Count) % stops.Count];
            if (ListOf(stop) is { } list && (list == ListOf(stops[here]) || !IsInView(stop)))
                continue;
            Show(stop);
            return;
        }
    }

    /// <summary>Where the keys were left, if that is still in reach.</summary>
    private void Appear() => Show(InReach ?? FindFirst());

    private void Show(Touchable? target)
    {
        if (target == null)
            return;
        MoveTo(target);
        IsVisible = true;
        _usesOthersFrom = 0;
        for (var around = target.Above; around != null; around = around.Above)
            (around as Scroller)?.Reveal(target.Rect, FrameMargin);
    }

    /// <summary>The default one or, without any, the first of the entries that stand in the middle of the screen.</summary>
    private Touchable? FindFirst()
    {
        var candidates = FindCandidates();
        Touchable? middle = null;
        foreach (var candidate in candidates)
        {
            if (middle == null || RankOf(candidate).CompareTo(RankOf(middle)) > 0)
                middle = candidate;
        }

        if (middle is not { IsDefault: false })
            return middle;
        var first = middle;
        foreach (var candidate in candidates)
        {
            if (AreAlike(candidate, middle) && IsInView(candidate) && IsReadBefore(candidate.Rect.WorldArea, first.Rect.WorldArea))
                first = candidate;
        }

        return first;
    }

    private static (bool, bool, float) RankOf(Touchable thing) =>
        (thing.IsDefault, thing is not Scroller, -thing.Rect.WorldArea.Center.Length());

    /// <summary>Entries of one list, row or grid: of one size, or side by side in one layout.</summary>
    private static bool AreAlike(Touchable one, Touchable other) =>
        Vector2.Distance(one.Rect.Area.Size, other.Rect.Area.Size) < 1
        || one.Object.Parent == other.Object.Parent && one.Object.Parent?.Get<Layout>() != null;

    private static bool IsReadBefore(Area one, Area other) =>
        one.Center.Y > other.Max.Y || one.Center.Y >= other.Min.Y && one.Center.X < other.Center.X;

    private Touchable? FindNext(Touchable from, Vector2 way)
    {
        var start = from.Rect.WorldArea;
        Touchable? best = null;
        var list = ListOf(from);
        var shortest = (LeavesRow: true, LeavesList: true, Distance: float.PositiveInfinity);
        foreach (var candidate in FindCandidates())
        {
            var (area, isInList) = (candidate.Rect.WorldArea, ListOf(candidate) == list);
            if (candidate == from || candidate == list || !isInList && !IsInView(candidate))
                continue; // a list is entered where it can be seen
            var ahead = Vector2.Dot(area.Center - start.Center, way);
            // From edge to edge: what lies straight ahead, even if its middle does not, comes first. Sideways, it always does.
            var gap = Vector2.Max(Vector2.Zero, Vector2.Max(area.Min - start.Max, start.Min - area.Max));
            var (along, across) = way.X != 0 ? (gap.X, gap.Y) : (gap.Y, gap.X);
            var aside = (area.Center - start.Center - ahead * way).Length(); // tells apart those that lie straight ahead
            var cost = (way.X != 0 && across > 0, list != null && !isInList, ahead + 3 * across + aside / 10);
            var isBeside = along == 0 && across > 0;
            if (ahead <= 1 || isBeside || cost.CompareTo(shortest) >= 0)
                continue;
            (best, shortest) = (candidate, cost);
        }

        return best ?? (way.X > 0 && list?.Limit.Y > 0 ? FindBelow(list) : null);
    }

    /// <summary>Over its right edge a long list is left for what follows it.</summary>
    private Touchable? FindBelow(Scroller list)
    {
        var foot = list.Rect.WorldArea.At(new Vector2(0.5f, 0));
        return _candidates.Where(thing => ListOf(thing) == null && thing.Rect.WorldArea.Center.Y < foot.Y)
            .MinBy(thing => Vector2.Distance(thing.Rect.WorldArea.Center, foot));
    }

    /// <summary>Arrows go on to its end before they leave it, though something outside lies nearer than its next entry.</summary>
    private static Scroller? ListOf(Touchable thing) => thing.Object.GetAbove<Scroller>();

    private static bool IsInView(Touchable thing) => ListOf(thing)?.Rect.Contains(thing.Rect.WorldArea.Center) != false;

    private static bool IsAtEdge(Scroller list, Touchable entry) =>
        MathF.Abs(entry.Rect.WorldArea.Center.Y - list.Rect.WorldArea.Center.Y) > list.Rect.WorldArea.Height / 2 - list.RevealMargin;

    private List<Touchable> FindCandidates()
    {
        _candidates.Clear();
        foreach (var canvas in _ui.Canvases)
            canvas.Object.GetAllBelow(_candidates);
        _candidates.RemoveAll(candidate => !candidate.TakesFocus || !IsReachable(candidate));
        for (var i = _candidates.Count - 1; i >= 0; i--) // a list itself is pointed at only where it shows nothing to use
        {
            if (_candidates[i] is Scroller list && list != Current
                && _candidates.Exists(entry => entry != list && ListOf(entry) == list && IsInView(entry)))
                _candidates.RemoveAt(i);
        }

        return _candidates;
    }

    /// <summary>Whether a click in its middle would reach it, or would once the list that holds it is scrolled there.</summary>
    private bool IsReachable(Touchable thing)
    {
        if (!thing.IsUsable)
            return false;
        var place = thing.Rect.WorldArea.Center;
        Touchable visible = thing;
        for (var above = thing.Object; above != null; above = above.Parent)
        {
            if (above.Transform is not UiRect { Mask: not null } window || window.Contains(place))
                continue;
            var area = window.WorldArea.Grown(-1);
            place = Vector2.Clamp(place, area.Min, area.Max);
            if (above.GetAbove<Touchable>() is not { } list)
                return false;
            visible = list;
        }

        // The edge of a list may lie below a bar.
        return Touch.IsWithin(_ui.TargetAt(place), visible)
            || ListOf(thing) is { } keeper && IsAtEdge(keeper, thing) && Touch.IsWithin(_ui.TargetAt(keeper.Rect.WorldArea.Center), keeper);
    }

    private Vector2 ReadDirection()
    {
        _servesElse = !IsOn || _servesElse && !_ui.TakesClicks;
        var stick = _input.Gamepad.LeftStick;
        var led = new Vector2(
            Lead(0, Key.Right, GamepadButton.Right) - Lead(1, Key.Left, GamepadButton.Left),
            Lead(2, Key.Up, GamepadButton.Up) - Lead(3, Key.Down, GamepadButton.Down))
            + stick * Lead(4, stick.Length() > StickThreshold);
        var way = MathF.Abs(led.X) >= MathF.Abs(led.Y) ? new Vector2(MathF.Sign(led.X), 0) : new Vector2(0, MathF.Sign(led.Y));
        if (way != _heldWay)
        {
            (_heldWay, _repeatIn) = (way, RepeatDelay);
            return way;
        }

        if (--_repeatIn > 0)
            return Vector2.Zero;
        _repeatIn = RepeatInterval;
        return way;
    }

    private int Lead(int arrow, Key key, GamepadButton button) => Lead(arrow, _input.IsHeld(key) || _input.Gamepad.IsHeld(button));

    /// <summary>1 while it leads somewhere. What was pressed for something else leads nowhere until it is let go.</summary>
    private int Lead(int arrow, bool isHeld)
    {
        _isSpent[arrow] = isHeld && (_isSpent[arrow] || _servesElse);
        return isHeld && !_isSpent[arrow] ? 1 : 0;
    }
}
