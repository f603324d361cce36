using System.Runtime.CompilerServices;
using Gloamfield.Client.Net;
using Gloamfield.Client.Screens.Hub;
using Gloamfield.Client.Tests.Ui;
using Gloamfield.Engine.Input;
using Microsoft.Extensions.Logging;

namespace Gloamfield.Client.Tests;

/// <summary>
/// The real game without a window: started as the program starts it, against the server inside it, and played with clicks. No time
/// passes while the server is asked, so a journey is the same on a busy machine. Whatever either side logs as an error fails it.
/// </summary>
internal sealed partial class TestGame : TestScreens
{
    /// <summary>When every player begins: a Wednesday morning.</summary>
    public static readonly DateTimeOffset FirstDay = new(2031, 3, 5, 9, 0, 0, TimeSpan.Zero);

    private const float Patience = 20; // seconds of the game
    private const float LoadingPatience = 600; // the game's time runs on while the machine reads
    private const float ClickPause = 0.5f; // a hastier second click would count as the first

    private readonly string _folder;
    private readonly string[] _settings;
    private readonly SteppedClock _clock = new();
    private readonly List<string> _tips = [];
    private readonly List<string> _warnings = [];
    private GameClient? _nobody;

    /// <summary>A player on the main screen, with no pop-up open and the tutorial switched off.</summary>
    /// <param name="passed">The levels that he has won, with what they paid. All that they opened has been announced.</param>
    /// <param name="settings">As on the command line, such as "--GM".</param>
    public TestGame(int passed = 0, params string[] settings)
        : this(CopyOfPlayer(passed), ["--SkipGuide", .. settings], FirstDay.AddHours(1))
    {
        WaitForMainScreen();
        ClosePopUps();
    }

    private TestGame(string folder, string[] settings, DateTimeOffset now)
        : base(new TestClient(dataFolder: folder))
    {
        (_folder, _settings, _clock.Now) = (folder, settings, now);
        Launch();
    }

    public GlobalComponent Global
    {
        get
        {
            Stage.Enter(); // the test runner claims the thread between a test's constructor and its method
            return ClientEntry.Global;
        }
    }

    /// <summary>The server's time. It goes on with the game's.</summary>
    public DateTimeOffset Now => _clock.Now;

    /// <summary>The screen that the player deals with now.</summary>
    public LogicUIBase? Top => ClientEntry.UIDisplay.GetTopActiveUI();

    /// <summary>Every toast so far, mostly as its key.</summary>
    public IReadOnlyList<string> Tips => _tips;

    private static bool IsAsking => ClientEntry.LocalServer.IsStarting || ClientEntry.Global._connection?.Client?.IsBusy == true;

    public override bool IsHeldUp => IsAsking || ClientEntry.Global.RequestsUnderWay > 0
        || ProcedureLoadingView.Instance.IsVisible() || StandaloneGame.Instance!.waitLock.blocker.Active;

    /// <summary>The very first start, with story and tutorial. The game is still loading.</summary>
    public static TestGame NewPlayer(params string[] settings) => new(NewFolder(), settings, FirstDay);

    /// <summary>The game that lies in a folder, up to its first screen after the title.</summary>
    public static TestGame On(string folder, DateTimeOffset now)
    {
        var game = new TestGame(folder, ["--SkipGuide"], now);
        game.WaitForMainScreen();
        return game;
    }

    public override void Step()
    {
        SpinWait.SpinUntil(() => !IsAsking && (ClientEntry.Global.RequestsUnderWay == 0 || Stage.HasWorkToResume), TimeSpan.FromMinutes(1));
        if (!Global.IsInitGame || ProcedureLoadingView.Instance.IsVisible())
            Thread.Sleep(1); // files and documents are read beside the game
        _clock.Now += TimeSpan.FromSeconds(Engine.Time.Clock.Step);
        OpensAttribute.Watch(Stage.Step);
    }

    public void WaitUntil(Func<bool> holds, float atMost = Patience, [CallerArgumentExpression(nameof(holds))] string what = "")
    {
        for (var end = Stage.Clock.RealTime + atMost; !holds(); Step())
        {
            if (Stage.Clock.RealTime >= end || ProcedureLoadingView.Instance.HasFailed)
                Assert.Fail($"It never came to {what}. {Situation()}");
        }
    }

    /// <summary>Waits until the screen is the one on top and can be used.</summary>
    public T WaitFor<T>(float atMost = Patience) where T : LogicUIBase
    {
        WaitUntil(() => Top is T && !IsHeldUp, Global.IsInitGame ? atMost : LoadingPatience, typeof(T).Name);
        return (T)Top!;
    }

    /// <summary>Lets some work of the game come to its end.</summary>
    public T Wait<T>(Task<T> work)
    {
        WaitUntil(() => work.IsCompleted);
        return work.GetAwaiter().GetResult();
    }

    public void Wait(Task work)
    {
        WaitUntil(() => work.IsCompleted);
        work.GetAwaiter().GetResult();
    }

    /// <summary>Waits until no call is under way and nothing loads.</summary>
    public void Settle()
    {
        var calmSteps = 0;
        WaitUntil(() => (calmSteps = IsHeldUp ? 0 : calmSteps + 1) > 3, LoadingPatience, "rest");
    }

    /// <summary>
    /// Clicks as a player does: scrolls there, waits until he has seen it stand still, and fails when it stays hidden, covered or locked.
    /// Afterwards the server has answered.
    /// </summary>
    public override void Click(Touchable button)
    {
        Settle();
        for (var list = button.Object.Parent?.GetAbove<Scroller>(); list != null; list = list.Object.Parent?.GetAbove<Scroller>())
            list.Reveal(button.Rect);
        Run(ClickPause);
        WaitUntil(() => button.IsUsable && Stage.Ui.TakesClicks && TargetOver(button) == button,
            atMost: 6, $"a click on {button.Object}, under {TargetOver(button)?.Object}");
        base.Click(button);
        Settle();
    }

    /// <summary>Escape.</summary>
    public void Back()
    {
        Settle();
        Strike(Key.Escape);
        Run(ClickPause);
        Settle();
    }

    /// <summary>The working things of a class on the top screen, in the order of its template.</summary>
    public List<T> All<T>() where T : class
    {
        var found = new List<T>();
        Top!.Object.GetAllBelow(found);
        return found;
    }

    /// <summary>Escapes from whatever opens over the main screen, until nothing more does.</summary>
    public void ClosePopUps()
    {
        for (var (calm, tries) = (0, 0); calm < 3; tries++)
        {
            Assert.True(tries < 200, $"The pop-ups have no end. {Situation()}");
            calm = Top?.AssetName == Const.Path.PrefabUI.UIMain ? calm + 1 : 0;
            if (calm == 0)
                Back();
            else
                Run(ClickPause);
        }
    }

    /// <summary>Moves the server's clock, forwards or back, and lets the running game notice.</summary>
    public void MoveClock(TimeSpan by)
    {
        _clock.Now += by;
        Wait(Global.RpcServerInfo(false));
        Run(seconds: 1.1f);
        Settle();
    }

    /// <summary>To just after the next midnight.</summary>
    public void NextDay() => MoveClock(Now.Date.AddDays(1).AddMinutes(1) - Now.DateTime);

    /// <summary>Changes what the server keeps, where playing would take too long. The game learns of it at its next start.</summary>
    public void ChangePlayer(Action<Gloamfield.Server.Players.Player> change) =>
        ClientEntry.LocalServer.Running!.ChangePlayerAsync(Global.User!.Id, change).GetAwaiter().GetResult();

    /// <summary>Ends the game where it is and starts it on the same folder, up to its first screen after the title. Pop-ups stay.</summary>
    /// <param name="away">How long the player was gone.</param>
    public void Restart(TimeSpan away = default)
    {
        Quit();
        _clock.Now += away;
        StartAgain();
        if (InitController.GetLoginType() == LoginType.Select) // he had left his account
            Click(WaitFor<UIAccountLogin>().guest);
        WaitForMainScreen();
    }

    /// <summary>Ends the game where it is, and lets go of its files.</summary>
    public void Quit()
    {
        SpinWait.SpinUntil(static () => !IsAsking, TimeSpan.FromMinutes(1));
        var server = ClientEntry.LocalServer;
        var errors = Errors.ToList();
        Client.Dispose();
        server.Stopped.GetAwaiter().GetResult();
        Assert.True(errors.Count == 0, string.Join('\n', errors.Distinct()));
    }

    /// <summary>After <see cref="Quit"/>. The game is still loading.</summary>
    public void StartAgain()
    {
        Client = new TestClient(dataFolder: _folder);
        Launch();
    }

    /// <summary>Items, currencies, gear or charms, through the testers' calls. Less than none takes items away.</summary>
    public void Give(int id, int count = 1)
    {
        var call = Shared.Rules.ItemIds.IsPiece(id) ? GlobalComponent.C_SMsg.rpc_add_equip : GlobalComponent.C_SMsg.rpc_add_money;
        Assert.True(Wait(Global.Tell(call, new() { [id] = count })), $"{id} was not given. {Situation()}");
        Global.RefreshWalle();
    }

    /// <summary>The player's connection as it is when nobody answers, for <c>Global.ReConnectBind</c>.</summary>
    public GameConnection CutLine()
    {
        var (line, cut) = (Global._connection!, new GameConnection());
        _nobody ??= new GameClient("http", "127.0.0.1", port: 1, "");
        cut.Init(_nobody, line.Socket!, line.Account!, line.Session!);
        return cut;
    }

    public override void Dispose()
    {
        try
        {
            Quit();
        }
        finally
        {
            _nobody?.Dispose();
            Directory.Delete(_folder, recursive: true);
        }
    }

    private static string NewFolder() => Directory.CreateTempSubdirectory("gloamfield-test-").FullName;

    private void Launch()
    {
        ClientEntry.UIDisplay.TipShown += tip => _tips.Add(tip.content);
        Stage.Log.Written += (level, text, _) =>
        {
            if (level == Engine.LogLevel.Warning)
                _warnings.Add(text);
        };
        ClientEntry.LocalServer.Adjust = options => options with
        {
            Clock = _clock,
            Seed = 1,
            Testers = true,
            Documents = _folder,
            Log = log => log.AddProvider(new ErrorCollector(Errors)),
        };
        GameStage.Launch(new LaunchOptions(null, _settings));
    }

    private void WaitForMainScreen() =>
        WaitUntil(() => ClientEntry.Procedure.CurrentProcedure is ProcedureMain && !IsHeldUp || Errors.Count > 0,
            LoadingPatience, "the main screen");

    private Touchable? TargetOver(Touchable button) => Stage.Ui.TargetAt(button.Rect.WorldArea.Center);

    private string Situation() =>
        $"On top: {Top?.GetType().Name}. Tips: {string.Join(", ", _tips)}. Last warnings: {string.Join(" | ", _warnings.TakeLast(5))}. "
        + string.Join('\n', Errors.Distinct());

    private sealed class ErrorCollector(List<string> errors) : ILoggerProvider, ILogger
    {
        public ILogger CreateLogger(string category) => this;

        public IDisposable? BeginScope<TState>(TState state) where TState : notnull => null;

        public bool IsEnabled(LogLevel level) => level >= LogLevel.Error;

        public void Log<TState>(LogLevel level, EventId id, TState state, Exception? fault, Func<TState, Exception?, string> words)
        {
            if (IsEnabled(level))
                errors.Add($"The server: {words(state, fault)} {fault}");
        }

        public void Dispose() { }
    }
}
