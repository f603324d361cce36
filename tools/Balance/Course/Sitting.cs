using System.Runtime.CompilerServices;
using Gloamfield.Client;
using Gloamfield.Engine;
using Gloamfield.Engine.Time;

namespace Gloamfield.Balance.Course;

/// <summary>
/// The game from one start to its end, against the server inside it. Its screens are closed as they open: the player uses the
/// operations behind their buttons. The server's clock goes with the game's, and both stand while the server is asked: so a seed
/// gives the same sitting on a fast machine and on a slow one.
/// </summary>
internal sealed class Sitting : IDisposable
{
    private const int StartSteps = 10_000; // more than any start takes

    private static readonly TimeSpan Patience = TimeSpan.FromHours(1); // of the game
    private static readonly TimeSpan PatienceWithServer = TimeSpan.FromMinutes(1); // of the machine

    private readonly Stage _stage;
    private readonly SteppedClock _clock = new();
    private string _deed = "the login";

    /// <param name="folder">Keeps the player from one sitting to the next.</param>
    public Sitting(string folder, DateTimeOffset start, int seed)
    {
        var log = new Log();
        log.Written += NoteError;
        _clock.Now = start;
        _stage = GameStage.Create(log, seed);
        GameStage.Open(_stage, folder);
        GlobalComponent.ErrorMessage += NoteRefusal;
        ClientEntry.LocalServer.Adjust = options => options with { Clock = _clock, Seed = seed, Documents = folder };
        GameStage.Launch(new LaunchOptions(null, ["--SkipGuide"]));
        SeeStartThrough();
        _stage.Random = new Random(seed); // the loading bar has drawn from it for as long as the machine was reading
    }

    public DateTimeOffset Now => _clock.Now;

    /// <summary>What the server has refused, and what the player was told.</summary>
    public List<string> Refusals { get; } = [];

    /// <summary>What the game has logged as an error.</summary>
    public List<string> Errors { get; } = [];

    private static bool IsAsking => ClientEntry.LocalServer.IsStarting || ClientEntry.Global.RequestsUnderWay > 0;

    public void Step()
    {
        _clock.Now += TimeSpan.FromSeconds(Clock.Step);
        StepGameAlone();
    }

    /// <summary>Sees an operation of the game to its end.</summary>
    /// <returns>False when it was refused.</returns>
    public bool Do(Task operation, [CallerArgumentExpression(nameof(operation))] string deed = "")
    {
        var refused = Refusals.Count;
        _deed = deed;
        WaitUntil(() => operation.IsCompleted);
        operation.GetAwaiter().GetResult();
        return Refusals.Count == refused;
    }

    /// <summary>Does something as long as the game offers it and the server agrees.</summary>
    public void While(Func<bool> isOffered, Func<Task> operation, [CallerArgumentExpression(nameof(operation))] string deed = "")
    {
        while (isOffered())
        {
            if (!Do(operation(), deed))
                return;
        }
    }

    /// <summary>Does something for each of the things that the game offers now.</summary>
    public void Each<T>(IEnumerable<T> offered, Func<T, Task> operation, [CallerArgumentExpression(nameof(operation))] string deed = "")
    {
        foreach (var thing in offered.ToList())
            Do(operation(thing), deed);
    }

    /// <summary>Waits for a scene to be loaded, and closes its screens.</summary>
    public void WaitFor<T>() where T : LogicProcedureBase
    {
        WaitUntil(static () => ClientEntry.Procedure.CurrentProcedure is T);
        Utils.UI.CloseAll();
    }

    public void WaitUntil(Func<bool> holds)
    {
        HearAnswers();
        for (var end = Now + Patience; !holds(); Step())
        {
            if (Now > end)
                throw Hang();
        }
    }

    /// <summary>Lets time pass in which the player only looks.</summary>
    public void Linger(TimeSpan time)
    {
        _clock.Now += time;
        Do(ClientEntry.Global.RpcServerInfo(false));
    }

    public void Dispose()
    {
        GlobalComponent.ErrorMessage -= NoteRefusal;
        var server = ClientEntry.LocalServer;
        _stage.Dispose();
        server.Stopped.GetAwaiter().GetResult();
    }

    /// <summary>
    /// Files are read and the login goes on beside the game, for as many steps as the machine needs. So the server's clock stands
    /// meanwhile, and the game is stepped on to where it is the same for all.
    /// </summary>
    private void SeeStartThrough()
    {
        while (ClientEntry.Procedure.CurrentProcedure is not ProcedureMain)
        {
            if (ProcedureLoadingView.Instance.HasFailed || _stage.Clock.RealTime > Patience.TotalSeconds)
                throw Hang();
            _stage.Pictures.FinishReading().Wait();
            Thread.Sleep(1);
            StepGameAlone();
        }

        Utils.UI.CloseAll();
        ClientEntry.Global.beginPlot = true;
        while (_stage.Clock.StepCount < StartSteps)
            StepGameAlone();
    }

    /// <summary>The server's clock stays where it is.</summary>
    private void StepGameAlone()
    {
        _stage.Step();
        HearAnswers();
    }

    /// <summary>Also those to the calls that an answer leads to.</summary>
    private void HearAnswers()
    {
        while (IsAsking || _stage.HasWorkToResume)
        {
            if (!SpinWait.SpinUntil(() => !IsAsking || _stage.HasWorkToResume, PatienceWithServer))
                throw Hang();
            _stage.ResumeWork();
        }
    }

    private TimeoutException Hang() => new($"The game hangs after {_deed}. {string.Join('\n', Refusals.Concat(Errors))}");

    private void NoteRefusal(string code, string tip) => Refusals.Add($"{tip} at {_deed}");

    private void NoteError(LogLevel level, string text, Exception? cause)
    {
        if (level == LogLevel.Error)
            Errors.Add($"{text} {cause}".ReplaceLineEndings(" "));
    }
}
