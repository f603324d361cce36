/*
 * Starts the client from its command-line options, and either plays it in a window or saves one
 * picture of it. The constructor does the order-bound work: it reads the options, checks the
 * content, builds the stage, opens the window and launches the first procedure. Run then takes one
 * of two paths: without a picture path the window drives the stage until it closes, otherwise the
 * stage is stepped by hand until loading is over and the picture is written. Both paths share the
 * stage and window, which Dispose releases.
 */
using System.Globalization;
using Gloamfield.Client.Screens.Hub;
using Gloamfield.Engine;
using Gloamfield.Engine.Graphics;
using Gloamfield.Engine.Templates;
using Gloamfield.Shared;

namespace Gloamfield.Client;

/// <summary>The game in its window, or a picture of it.</summary>
public sealed class GameProgram : IDisposable
{
    public const string Usage =
        """
        ./play                              plays the game
        ./play --Standalone                 goes straight into a battle, without a server
              [--StandaloneLevelID 3]       into this level
        ./play --HoursAhead 24              plays tomorrow: moves the clock of the server inside the game
        ./play --ServerAddress HOST         plays on a server for many instead
        ./play --NAME VALUE                 sets any build setting of StandaloneGame
        ./play --DebugLog                   such as this one, which also logs what goes well
        ./play --data FOLDER                keeps the player's game and log.txt there
        ./play --shot FILE.png              writes a picture of the first screen and ends
              [--show TEMPLATE]             of this template instead, such as Logic/Launch
              [--after SECONDS]             after so many seconds
              [--leave-at-main]             of the main screen instead
        ./play --leave-at-title             ends as soon as the title is there, to measure the start
        ./play --leave-at-main              ends as soon as the main screen is
        """;

    private static readonly Color Dusk = Color.Parse("#2a1a4a");
    /// <summary>
    /// Relative to the content folder and checked in this order; the first one missing is the one
    /// named in the error.
    /// </summary>
    private static readonly string[] FirstNeeds = ["Pictures/index.txt", "Fonts", "Logic/Launch.xml"];

    private readonly Stage _stage;
    private readonly GameWindow _window;
    private readonly string? _picture;
    private readonly string? _template;
    private readonly float _after;
    private readonly bool _leavesAtTitle;
    private readonly bool _leavesAtMain;

    public GameProgram(LaunchOptions options, string dataFolder)
    {
        _picture = options.Take("shot");
        _template = options.Take("show");
        // The invariant culture makes 0.5 mean half a second whatever the system's decimal sign;
        // without the option it is 1.
        if (!float.TryParse(options.Take("after") ?? "1", CultureInfo.InvariantCulture, out _after))
            throw new FormatException("--after wants a number of seconds");
        _leavesAtTitle = options.Take("leave-at-title") != null;
        _leavesAtMain = options.Take("leave-at-main") != null;

        var log = new Log();
        log.WriteToConsole();
        // Throws before the stage and the window exist, so a failure here leaves neither to
        // dispose.
        RequireContent();
        _stage = GameStage.Create(log);
        if (_template != null)
            _stage.Content.Check(_template); // whoever is writing it is told at once what is wrong
        _stage.Pictures.WillBeSeen = true;
        _stage.Pictures.ReadAhead(LoadingRoad.FirstPictures(new SettingStore(dataFolder, log))); // while the window opens
        _stage.Pictures.ReadAhead(UIMenu.Pictures); // and these go to the card while the bar fills
        _window = new GameWindow("Gloamfield", Dusk, isHidden: _picture != null);
        GameWindow.SetIcon(_stage.Content.PathOf("Pictures/window/icon", ".webp"));
        _stage.Scenery.Backdrop = _stage.Pictures.Find("backgrounds/beside");
        // Open creates the launch template before the loading view is used below, and Launch comes
        // last, so that a request to quit during loading already reaches the window.
        GameStage.Open(_stage, dataFolder);
        ProcedureLoadingView.Instance.QuitRequested += _window.Close;
        GameStage.Launch(options);
    }

    /// <summary>
    /// With --leave-at-main a hidden loading view isn't enough: the title has to give way to
    /// ProcedureMain as well.
    /// </summary>
    private bool IsOnItsWay =>
        ProcedureLoadingView.Instance.IsVisible() || (_leavesAtMain && ClientEntry.Procedure.CurrentProcedure is not ProcedureMain);

    public int Run()
    {
        if (_picture == null)
        {
            ClientEntry.Procedure.Changed += LeaveIfThere;
            _window.Run(_stage);
            ChannelLogic.GoogleEvent(SDKDefine.GoogleRecordPoint.logout, ("duration", $"{(int)_stage.Clock.RealTime}"));
            return 0;
        }

        // A failed loading also ends the loop, which could otherwise turn for ever; the picture is
        // still taken, and the exit code becomes 1.
        while (IsOnItsWay && !ProcedureLoadingView.Instance.HasFailed)
            _stage.Step();
        if (_template != null)
            Show(_stage.Content.Template(_template));
        _stage.Run(_after);
        _window.SavePicture(_stage, _picture);
        return ProcedureLoadingView.Instance.HasFailed ? 1 : 0;
    }

    /// <summary>Without these not even a message could be shown.</summary>
    private static void RequireContent()
    {
        var content = ContentFolder.Find();
        // Path.Exists accepts folders as well as files, which the Fonts entry relies on.
        var missing = FirstNeeds.Select(part => Path.Combine(content, part)).FirstOrDefault(static path => !Path.Exists(path));
        if (missing != null)
            throw new FileNotFoundException($"{missing} is missing. Install the game again, or build it with ./play.");
    }

    private void LeaveIfThere(LogicProcedureBase procedure)
    {
        // The conditional binds last: with only --leave-at-main, ProcedureMenu yields false and
        // the game goes on, then ProcedureMain yields true and closes the window.
        if (procedure is ProcedureMenu ? _leavesAtTitle : procedure is ProcedureMain && _leavesAtMain)
            _window.Close();
    }

    private void Show(Template template)
    {
        if (!template.Has<UiRect>())
        {
            ClientEntry.UIDisplay.CloseAll(); // it stands in the world, behind every screen
            template.Create(_stage);
            return;
        }

        // A template with a UiRect gets a canvas of its own as parent, and the screens already
        // open stay.
        var canvas = new SceneObject(_stage, "Shown", transform: new UiRect());
        canvas.Add(new Canvas { Depth = 500 });
        template.Create(canvas);
    }

    public void Dispose()
    {
        // The stage goes first, while its window still exists.
        _stage.Dispose();
        _window.Dispose();
    }
}
