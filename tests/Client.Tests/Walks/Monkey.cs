using System.Numerics;
using Gloamfield.Client.Framework;
using Gloamfield.Engine.Graphics;
using Gloamfield.Engine.Input;
using Gloamfield.Engine.Ui;
using Fighting = Gloamfield.Client.Battle.Battle;

namespace Gloamfield.Client.Tests.Walks;

/// <summary>A player without a plan: he clicks, drags, strikes keys and lets time pass, always alike with the same seed.</summary>
internal sealed class Monkey(TestGame game, int seed)
{
    private const float LongestLock = 20; // seconds
    private const int LongestStay = 600; // actions on one screen, though he keeps trying to leave it
    private const int LongestBattle = 50; // actions

    private static readonly Key[] Keys = [Key.Escape, Key.Enter, Key.Enter, Key.Up, Key.Down, Key.Left, Key.Right, Key.Tab, Key.Space];

    private readonly Random _random = new(seed);
    private readonly Queue<string> _trail = [];
    private readonly List<Touchable> _targets = [];
    private object? _screen;
    private int _stay;
    private int _battleActions;

    /// <summary>The screens that he has had on top.</summary>
    public SortedSet<string> Seen { get; } = [];

    private static bool IsLocked => StandaloneGame.Instance!.waitLock.blocker.Active || ClientEntry.GameLock.lockLayer.Active;

    public void Walk(int actions)
    {
        for (var done = 0; done < actions; done++)
        {
            Act();
            game.Run(_random.Next(10) == 0 ? 1 : _random.NextSingle() * 0.3f);
            if (_random.Next(4) == 0) // mostly he does not wait for anything
                WaitOutLocks();
            Check(done);
        }
    }

    private void Act()
    {
        switch (_random.Next(1000))
        {
            case < 2:
                Note("restart");
                game.Restart(away: TimeSpan.FromHours(_random.Next(30)));
                break;
            case < 10 when game.Global.IsInitGame:
                var hours = _random.GetItems<int>([1, 1, 5, 24, 24, 24 * 8, -30], 1)[0];
                Note($"{hours} hours pass");
                game.MoveClock(TimeSpan.FromHours(hours));
                break;
            case < 180:
                var key = _random.GetItems(Keys, 1)[0];
                Note($"{key}");
                game.Strike(key);
                break;
            case < 250:
                Note("drag");
                game.Press(Anywhere());
                game.MoveTo(Anywhere());
                game.MoveTo(Anywhere());
                game.Release();
                break;
            case < 280:
                Note("wheel");
                game.MoveTo(Anywhere());
                game.Stage.Input.TurnWheel(new Vector2(0, _random.Next(-9, 10)));
                break;
            case < 330:
                Note("click somewhere");
                game.Click(Anywhere());
                break;
            default:
                ClickSomething();
                break;
        }

        EndLongBattle();
    }

    private void ClickSomething()
    {
        _targets.Clear();
        game.Stage.FindAll(_targets);
        _targets.RemoveAll(target => target is not (Button or Toggle) || !target.IsUsable || !IsInReach(target));
        var target = _targets.Count > 0 ? _targets[_random.Next(_targets.Count)] : null;
        Note($"click {target?.Object}");
        var place = target?.Rect.WorldArea.Center ?? Anywhere();
        game.Click(place);
        if (_random.Next(10) == 0)
            game.Click(place);
    }

    private bool IsInReach(Touchable target)
    {
        var place = target.Rect.WorldArea.Center;
        return Vector2.Abs(place) is var away && away.X < Field.CanvasSize.X / 2 && away.Y < Field.CanvasSize.Y / 2
            && game.Stage.Ui.TargetAt(place) == target;
    }

    /// <summary>He would never win, and stay in one battle for most of his walk.</summary>
    private void EndLongBattle()
    {
        var isFighting = ClientEntry.Procedure.CurrentProcedure is ProcedureBattle && !Fighting.Instance.GameOver
            && game.Stage.Clock.Scale > 0;
        if (!isFighting || ++_battleActions < LongestBattle)
            return;
        _battleActions = 0;
        Note("the battle ends");
        if (_random.Next(3) == 0)
        {
            Fighting.Instance.controlHero?.KillSelf();
            return;
        }

        game.MoveClock(TimeSpan.FromMinutes(5));
        if (Fighting.IsValid() && game.Stage.Clock.Scale > 0)
            Fighting.Instance.PassLevel();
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
            Seen.Add(_screen.GetType().Name);
        if (_stay >= LongestStay)
            Fail($"He can't leave {_screen ?? "an empty screen"}");
    }

    private Vector2 Anywhere() => (new Vector2(_random.NextSingle(), _random.NextSingle()) - new Vector2(0.5f)) * Field.CanvasSize;

    private void Note(string action)
    {
        _trail.Enqueue($"{game.Top?.GetType().Name}: {action}");
        if (_trail.Count > 12)
            _trail.Dequeue();
    }

    private void Fail(string complaint)
    {
        game.Errors.Clear(); // they are told here, with what led to them
        Assert.Fail($"{complaint}\nHis last actions:\n{string.Join('\n', _trail)}");
    }
}
