using System.Reflection;
using Gloamfield.Engine;
using Gloamfield.Engine.Graphics;
using Gloamfield.Engine.Input;

namespace Gloamfield.Client.Tests.Ui;

/// <summary>
/// Finds out what a mouse could use on the screen as it stands, and then tries to get to all of that with keys. He never moves the
/// focus himself, so a corner that the keys can't leave again stops him as it would stop a player.
/// </summary>
internal sealed class KeyWalk(TestScreens screens)
{
    private const float Slack = 4; // canvas units that nobody notices
    private const float ListEnd = 40; // nothing to read lies so near to the end of a list
    private const int StrikesPerControl = 25;

    private static readonly Area Screen = Area.Around(default, Field.CanvasSize);
    private static readonly Key[] Arrows = [Key.Down, Key.Right, Key.Up, Key.Left];
    private static readonly Vector2[] Spots = [new(0.5f, 0.5f), new(0.15f, 0.15f), new(0.85f, 0.15f), new(0.15f, 0.85f), new(0.85f, 0.85f)];
    private static readonly FieldInfo Listeners = typeof(Touchable).GetField("Clicked", BindingFlags.NonPublic | BindingFlags.Instance)!;

    private readonly HashSet<string> _missing = []; // controls and the ends of lists
    private readonly SortedSet<string> _unframed = [];
    private readonly List<Scroller> _lists = [];
    private readonly Dictionary<(string From, Key Key), (string To, int Times)> _tried = [];
    private int _round;

    private Focus Focus => screens.Stage.Ui.Focus;

    /// <summary>While the arrows lead the hero, there is only Tab.</summary>
    private Key[] Keys => Focus.IsOn ? [.. Arrows[_round..], .. Arrows[.._round]] : [Key.Tab];

    /// <param name="open">Opens the screen anew: some things go when the keys move on, so each arrow gets its turn to be first.</param>
    public List<string> Complaints(Action open)
    {
        open();
        var strikes = Survey();
        for (_round = 0; _round < Arrows.Length && _missing.Count > 0; _round++)
        {
            if (_round > 0)
                open();
            Walk(strikes, until: () => _missing.Count == 0);
        }

        _round = 0;
        return
        [
            .. _missing.Select(static name => $"no key leads to {name}"),
            .. _unframed.Select(static name => $"the keys' frame is not wholly seen on {name}"),
        ];
    }

    /// <summary>Goes to the control of a name, and confirms it.</summary>
    public void Use(string name)
    {
        Walk(strikes: 200, until: () => Focus.IsVisible && Focus.Current?.Object.Name == name);
        screens.Strike(Key.Enter);
    }

    private static string EndOf(Scroller list, bool isStart) => $"the {(isStart ? "start" : "end")} of {NameOf(list.Object)}";

    /// <summary>The same for a row whichever object of its list shows it.</summary>
    private static string NameOf(SceneObject thing) => thing.Parent is not { } parent
        ? thing.Name
        : $"{NameOf(parent)}/{thing.Name}{parent.Get<ListView>()?.IndexOf(thing) ?? NumberOf(thing)}";

    private static int? NumberOf(SceneObject thing) =>
        thing.Parent!.Children.TakeWhile(other => other != thing).Count(other => other.Name == thing.Name) is > 0 and var before
            ? before : null;

    /// <summary>
    /// A click beside things only closes something: on a wall Escape stands for it, in a list scrolling on. A card with a button leads
    /// where that does.
    /// </summary>
    private static bool IsControl(Touchable thing) => thing is Button or Slider or TextInput
        || Listeners.GetValue(thing) != null && thing is not Scroller && !thing.Rect.WorldArea.Grown(Slack).Contains(Screen)
        && thing.Object.GetBelow<Button>() == null;

    private static bool HasEnds(Scroller list) => list.TakesDrags && list.Limit.Length() is > ListEnd and < float.MaxValue;

    private static bool IsInView(UiRect part)
    {
        var area = part.WorldArea.Grown(-Slack);
        for (var above = part.Object.Parent; above != null; above = above.Parent)
        {
            if (above.Get<FadeGroup>()?.Alpha < 0.1f || above.Get<Mask>() is { } window && !window.Rect.WorldArea.Contains(area))
                return false;
        }

        return Screen.Contains(area);
    }

    private void Walk(int strikes, Func<bool> until)
    {
        _tried.Clear();
        for (var here = ""; strikes > 0 && !until(); strikes--)
        {
            var (key, writing) = (Choose(here), Focus.Current as TextInput);
            screens.Strike(key);
            if (writing is { IsEditing: true }) // the first one only took the caret to the end
                screens.Strike(key);
            WaitForRest();
            var next = Look();
            _tried[(here, key)] = (next, _tried.GetValueOrDefault((here, key)).Times + 1);
            here = next;
        }
    }

    /// <summary>Scrolls through all lists as a mouse would. Says how many strikes must do for all that there is.</summary>
    private int Survey()
    {
        var allPages = 0;
        NoteControls();
        foreach (var list in InReach<Scroller>().Where(HasEnds))
        {
            var (start, pages) = (list.Position, (int)(2 * (list.Limit / list.Rect.Size).Length()) + 1);
            for (var page = 0; page <= pages; page++)
            {
                list.Share = new Vector2((float)page / pages);
                screens.Step();
                NoteControls();
            }

            list.Position = start;
            screens.Step();
            _missing.UnionWith([EndOf(list, isStart: true), EndOf(list, isStart: false)]);
            allPages += pages;
        }

        return (_missing.Count + allPages) * StrikesPerControl;
    }

    private void NoteControls() =>
        _missing.UnionWith(InReach<Touchable>().Where(IsControl).Select(static thing => NameOf(thing.Object)));

    private List<T> InReach<T>() where T : Touchable
    {
        var found = new List<T>();
        screens.Stage.FindAll(found);
        return found.FindAll(thing => thing.IsUsable && IsUncovered(thing));
    }

    private bool IsUncovered(Touchable thing) => Spots.Select(spot => screens.Stage.Ui.TargetAt(thing.Rect.WorldArea.At(spot)))
        .Any(hit => hit == thing || hit?.Object.GetAbove<Scroller>() == thing);

    /// <summary>The first key on the shortest known way to one that he has tried least often.</summary>
    private Key Choose(string here)
    {
        var (best, least) = (Keys[0], int.MaxValue);
        var known = new HashSet<string> { here };
        var ways = new Queue<(string Place, Key? First)>([(here, null)]);
        while (least > 0 && ways.TryDequeue(out var way))
        {
            foreach (var key in Keys)
            {
                var (to, times) = _tried.GetValueOrDefault((way.Place, key));
                if (times < least)
                    (best, least) = (way.First ?? key, times);
                if (times > 0 && known.Add(to))
                    ways.Enqueue((to, way.First ?? key));
            }
        }

        return best;
    }

    private void WaitForRest()
    {
        _lists.Clear();
        screens.Stage.FindAll(_lists);
        while (screens.IsHeldUp || _lists.Exists(static list => list.IsMoving))
            screens.Step();
    }

    /// <summary>Notes where the keys are now, and gives that place a name.</summary>
    private string Look()
    {
        foreach (var seen in _lists)
        {
            if (seen.Position.Length() <= ListEnd)
                _missing.Remove(EndOf(seen, isStart: true));
            if (Vector2.Distance(seen.Position, seen.Limit) <= ListEnd)
                _missing.Remove(EndOf(seen, isStart: false));
        }

        if (Focus.Current is not { } thing)
            return "";
        var name = NameOf(thing.Object);
        _missing.Remove(name);
        if (!Focus.IsVisible || !IsInView(thing.Framed ?? thing.Rect) || !IsUncovered(thing))
            _unframed.Add(name);
        return thing is Scroller list ? $"{name} at {(int)list.Position.Length() / 50}" : name;
    }
}
