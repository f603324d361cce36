using System.Numerics;
using Gloamfield.Engine.Graphics;
using Gloamfield.Engine.Input;
using Gloamfield.Engine.Scenes;

namespace Gloamfield.Engine.Ui;

/// <summary>Everything that lies on the screen, above the world: its canvases, and who is touched there.</summary>
public sealed class UiSystem
{
    private static readonly Area Screen = Area.Around(Vector2.Zero, Field.CanvasSize);

    private readonly Stage _stage;
    private readonly List<Canvas> _canvases = [];
    private readonly Touch[] _touches;
    private readonly List<Touchable> _found = [];
    private double _holdsClicksUntil;

    internal UiSystem(Stage stage)
    {
        _stage = stage;
        _touches = [.. stage.Input.Pointers.Select(pointer => new Touch(this, pointer))];
        Focus = new Focus(this, stage);
    }

    /// <summary>Escape was pressed, or what stands for it on a gamepad.</summary>
    public event Action? BackPressed;

    /// <summary>From the lowest to the topmost.</summary>
    public IReadOnlyList<Canvas> Canvases => _canvases;

    /// <summary>The mouse, then the fingers.</summary>
    public IReadOnlyList<Touch> Touches => _touches;

    /// <summary>What the keys point at.</summary>
    public Focus Focus { get; }

    /// <summary>Presses mean clicks, and not something that was there a moment ago.</summary>
    public bool TakesClicks => _stage.Clock.RealTime >= _holdsClicksUntil;

    /// <summary>
    /// What lies on the screen has changed under the player's hand. For so many seconds of real time whatever he presses, he means what
    /// he saw before: it is no click.
    /// </summary>
    public void HoldClicks(float seconds) => _holdsClicksUntil = Math.Max(_holdsClicksUntil, _stage.Clock.RealTime + seconds);

    /// <summary>The topmost thing at a place, or none: then the world is touched there.</summary>
    public Touchable? TargetAt(Vector2 place)
    {
        _found.Clear();
        Find(place, _found, onlyFirst: true);
        return _found.Count > 0 ? _found[0] : null;
    }

    /// <summary>Adds all things at a place to <paramref name="found"/>, the topmost first.</summary>
    public void TargetsAt(Vector2 place, List<Touchable> found) => Find(place, found, onlyFirst: false);

    /// <summary>It closes before anybody else hears of going back.</summary>
    internal DropDown? OpenDropDown { get; set; }

    /// <summary>The working ones.</summary>
    internal List<Scroller> Scrollers { get; } = [];

    internal void Add(Canvas canvas)
    {
        var place = _canvases.FindIndex(other => other.Depth > canvas.Depth);
        _canvases.Insert(place < 0 ? _canvases.Count : place, canvas);
    }

    internal void Remove(Canvas canvas) => _canvases.Remove(canvas);

    internal void Sort(Canvas canvas)
    {
        Remove(canvas);
        Add(canvas);
    }

    /// <summary>Tells the things on the screen what the player did.</summary>
    internal void TakeInput()
    {
        var input = _stage.Input;
        foreach (var touch in _touches)
            touch.Advance();
        if (input.Wheel != Vector2.Zero)
            TurnWheel(input.Wheel);
        for (var i = Scrollers.Count - 1; i >= 0; i--)
            Scrollers[i].Advance();

        if (Focus.InReach is { } editor && editor.TakesKeys(input))
            return;
        if (input.WasPressed(Key.Escape) || input.Gamepad.WasPressed(GamepadButton.East))
            GoBack();
        Focus.Advance();
    }

    /// <summary>Finds sizes and places anew, now that everybody has had his say.</summary>
    internal void Refresh()
    {
        for (var i = 0; i < _canvases.Count; i++) // rows that are filled may open others
        {
            try
            {
                _canvases[i].Rect.Refresh();
            }
            catch (Exception fault)
            {
                _stage.Log.Error($"{_canvases[i]} could not be laid out", fault);
            }
        }
    }

    internal void Draw(Batch batch)
    {
        foreach (var canvas in _canvases)
            Draw(canvas.Object, batch);
    }

    private void Find(Vector2 place, List<Touchable> found, bool onlyFirst)
    {
        if (!Screen.Contains(place))
            return; // beside the game, where pages may wait for their turn
        for (var i = _canvases.Count - 1; i >= 0 && !(onlyFirst && found.Count > 0); i--)
            Find(_canvases[i].Object, place, found, onlyFirst);
    }

    private static void Find(SceneObject thing, Vector2 place, List<Touchable> found, bool onlyFirst)
    {
        var rect = thing.Transform as UiRect;
        if (rect is { FadeGroup.LetsThrough: true } || rect is { Mask: not null } && !rect.Contains(place))
            return;
        for (var i = thing.ChildList.Count - 1; i >= 0; i--)
        {
            if (!thing.ChildList[i].Active)
                continue;
            Find(thing.ChildList[i], place, found, onlyFirst);
            if (onlyFirst && found.Count > 0)
                return;
        }

        if (rect is { Touchable: { } touchable } && rect.Contains(place, touchable.Reach))
            found.Add(touchable);
    }

    private void TurnWheel(Vector2 notches)
    {
        var target = _touches[0].Target;
        while (target != null && !target.TakesWheel(notches))
            target = target.Above;
    }

    private void GoBack()
    {
        if (OpenDropDown != null)
        {
            OpenDropDown.Close();
            return;
        }

        try
        {
            BackPressed?.Invoke();
        }
        catch (Exception fault)
        {
            _stage.Log.Error("Going back failed", fault);
        }
    }

    internal void Draw(SceneObject thing, Batch batch)
    {
        var rect = thing.Transform as UiRect;
        var fade = batch.Fade;
        if (rect?.FadeGroup is { } group)
            batch.Fade = fade * group.Alpha;
        if (batch.Fade > 0)
        {
            DrawOwn(thing, batch);
            Focus.Draw(thing, batch);
            if (rect?.Mask != null)
                batch.PushClip(rect.World, rect.Area);
            foreach (var child in thing.ChildList)
            {
                if (child.Active)
                    Draw(child, batch);
            }

            if (rect?.Mask != null)
                batch.PopClip();
        }

        batch.Fade = fade;
    }

    private void DrawOwn(SceneObject thing, Batch batch)
    {
        foreach (var component in thing.ComponentList)
        {
            if (component is not Drawable { IsWorking: true } drawable)
                continue;
            try
            {
                drawable.Draw(batch);
            }
            catch (Exception fault)
            {
                _stage.Log.Error($"{drawable} could not be drawn", fault);
            }
        }
    }
}
