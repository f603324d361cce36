using Gloamfield.Client.Battles;
using Gloamfield.Engine.Graphics;
using Gloamfield.Engine.Input;

namespace Gloamfield.Client.Tests.Walks;

/// <summary>
/// A player without a plan: he clicks, drags, strikes keys, pulls at the window and lets time pass, as his seed has it. He is curious,
/// and prefers what he has seldom clicked.
/// </summary>
internal sealed class Monkey(TestGame game, GameWindow window, int seed)
{
    private const float LongestLock = 20; // seconds
    private const int LongestStay = 600; // actions on one screen, though he keeps trying to leave it
    private const int ShortStay = 20; // after a longer one he starts no new game: that would free him from a trap
    private const int LongestBattle = 50; // actions
    private const int BetweenComparisons = 50; // actions

    private static readonly Key[] Keys =
        [Key.Escape, Key.Escape, Key.Enter, Key.Enter, Key.Up, Key.Down, Key.Left, Key.Right, Key.Tab, Key.Space, Key.D1, Key.Backspace];

    private static readonly string[] Words = ["GLOAMFIELD", "-1", "99999999999", "<b>{0}", "南瓜 ฟักทอง", " "];

    private readonly Random _random = new(seed);
    private readonly Queue<string> _trail = [];
    private readonly List<Touchable> _targets = [];
    private readonly Dictionary<string, int> _clicks = [];
    private Vector2 _room = Field.CanvasSize; // all of the window, in canvas units
    private object? _screen;
    private int _stay;
    private int _battleActions;

    /// <summary>The screens that he has had on top, and for how many actions.</summary>
    public SortedDictionary<string, int> Seen { get; } = [];

    private static bool IsLocked => StandaloneGame.Instance!.waitLock.blocker.Active || ClientEntry.GameLock.lockLayer.Active;

    /// <summary>Where he leaves what he saw when he last pulled at the window, or when he failed.</summary>
    private string Picture => Path.Combine(Repository.Root, "artifacts", "monkey", $"{seed}.png");

    public void Walk(int actions)
    {
        for (var done = 0; done < actions; done++)
        {
            Act();
            game.Run(_random.Next(10) == 0 ? 1 : _random.NextSingle() * 0.3f);
            if (_random.Next(4) == 0) // mostly he does not wait for anything
                WaitOutLocks();
            Check(done);
            if (done % BetweenComparisons == 0 && game.Global.IsInitGame)
                Compare();
        }
    }

    private void Act()
    {
        switch (_random.Next(1000))
        {
            case < 2 when _stay < ShortStay:
                WaitOutLocks();
                Note("restart");
                game.Restart(away: TimeSpan.FromHours(_random.Next(30)));
                break;
            case < 8 when game.Global.IsInitGame:
                var hours = OneOf([1, 1, 5, 24, 24, 24 * 8, -30]);
                Note($"{hours} hours pass");
                game.MoveClock(TimeSpan.FromHours(hours));
                break;
            case < 13:
                Resize();
                break;
            case < 200:
                UseKeys();
                break;
            case < 270:
                Drag();
                break;
            case < 300:
                Note("wheel");
                game.MoveTo(Anywhere());
                game.Stage.Input.TurnWheel(new Vector2(0, _random.Next(-9, 10)));
                break;
            case < 340:
                Note("click somewhere");
                game.Click(Anywhere());
                break;
            default:
                ClickSomething();
                break;
        }

        EndLongBattle();
    }

    /// <summary>The game is drawn at the new size, and from now on he also points at what the window shows beside it.</summary>
    private void Resize()
    {
        var (width, height) = (_random.Next(GameWindow.Width / 3, 1400), _random.Next(GameWindow.Height / 3, 1000));
        Note($"the window becomes {width} x {height}");
        _room = new Vector2(width, height) / Field.Within(width, height).CanvasScale;
        window.SavePicture(game.Stage, Picture, width, height);
        if (_random.Next(2) == 0)
            game.Stage.Input.Leave();
    }

    private void UseKeys()
    {
        if (game.Stage.Ui.Focus.Current is TextInput && _random.Next(2) == 0)
        {
            var word = OneOf(Words);
            Note($"type {word}");
            game.Stage.Input.Type(word);
        }
        else if (_random.Next(8) == 0)
        {
            var button = OneOf(Enum.GetValues<GamepadButton>());
            Note($"gamepad {button}");
            game.Strike(button);
        }
        else
        {
            var key = OneOf(Keys);
            Note($"{key}");
            game.Stage.Input.Press(key);
            game.Run(_random.Next(10) == 0 ? 1 : 0); // held
            game.Strike(key);
        }
    }

    private void Drag()
    {
        Note("drag");
        game.Press(Anywhere());
        game.MoveTo(Anywhere());
        if (_random.Next(5) == 0)
            UseKeys(); // with the other hand
        game.MoveTo(Anywhere());
        game.Release();
    }

    private void ClickSomething()
    {
        _targets.Clear();
        game.Stage.FindAll(_targets);
        _targets.RemoveAll(target => target is not (Button or TextInput or Slider) || !target.IsUsable || !IsInReach(target));
        var target = _targets.MinBy(target => _random.NextSingle() * (1 + _clicks.GetValueOrDefault(NameOf(target))));
        Note($"click {target?.Object}");
        if (target != null)
            _clicks[NameOf(target)] = _clicks.GetValueOrDefault(NameOf(target)) + 1;
        var place = target?.Rect.WorldArea.Center ?? Anywhere();
        game.Click(place);
        if (_random.Next(10) == 0)
            game.Click(place);
    }

    private string NameOf(Touchable target) => $"{game.Top?.AssetName} {target.Object}";

    private bool IsInReach(Touchable target) => game.Stage.Ui.TargetAt(target.Rect.WorldArea.Center) == target;

    /// <summary>He would never win, and stay in one battle for most of his walk.</summary>
    private void EndLongBattle()
    {
        var isInBattle = ClientEntry.Procedure.CurrentProcedure is ProcedureBattle;
        var isFighting = isInBattle && !Battle.Instance.GameOver && game.Stage.Clock.Scale > 0;
        if (!isFighting || ++_battleActions < LongestBattle)
            return;
        _battleActions = 0;
        Note("the battle ends");
        if (_random.Next(3) == 0)
        {
            Battle.Instance.controlHero?.KillSelf();
            return;
        }

        game.MoveClock(TimeSpan.FromMinutes(5));
        if (Battle.IsValid() && game.Stage.Clock.Scale > 0)
            Battle.Instance.PassLevel();
    }

    private void WaitOutLocks()
    {
        if (ProcedureLoadingView.Instance.IsVisible())
            game.Settle();
        for (var end = game.Stage.Clock.RealTime + LongestLock; IsLocked && game.Global.IsInitGame; game.Step())
        {
            if (game.Stage.Clock.RealTime >= end)
                Fail("The input stays locked");
        }
    }

    private void Check(int done)
    {
        if (game.Errors.Count > 0)
            Fail($"After {done} actions: {string.Join('\n', game.Errors.Distinct())}");
        _stay = game.Top == _screen ? _stay + 1 : 0;
        _screen = game.Top;
        if (_screen != null)
            Seen[_screen.GetType().Name] = Seen.GetValueOrDefault(_screen.GetType().Name) + 1;
        if (_stay >= LongestStay)
            Fail($"He can't leave {_screen ?? "an empty screen"}");
    }

    /// <summary>The game must not believe anything that the server doesn't.</summary>
    private void Compare()
    {
        game.Run(seconds: 1.2f); // another day is noticed within a second
        WaitOutLocks();
        game.Settle();
        if (game.Global.IsInitGame && BothSides.Differences(game.Global) is [_, ..] differences)
            Fail(string.Join('\n', differences));
    }

    private Vector2 Anywhere() => (new Vector2(_random.NextSingle(), _random.NextSingle()) - new Vector2(0.5f)) * _room;

    private T OneOf<T>(T[] things) => things[_random.Next(things.Length)];

    private void Note(string action)
    {
        _trail.Enqueue($"{game.Top?.GetType().Name}: {action}");
        if (_trail.Count > 12)
            _trail.Dequeue();
    }

    private void Fail(string complaint)
    {
        window.SavePicture(game.Stage, Picture, GameWindow.Width, GameWindow.Height);
        game.Errors.Clear(); // they are told here, with what led to them
        Assert.Fail($"{complaint}\nHis last actions:\n{string.Join('\n', _trail)}");
    }
}
