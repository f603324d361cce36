/*
 * Opens each registered screen in its examples and checks layout, keys, speed, memory and looks.
 * Samples joins the examples that IScreenSamples classes give with a bare one for each screen that
 * has none, so a newly registered screen is tested without further work. A test takes the examples
 * of its screen, gets a stage from GameFor, and goes through Open and Close around whatever it
 * checks. Close has to come between two openings, because the screens live in state that the whole
 * client shares. Complaints are mostly gathered and reported together at the end.
 */
using System.Reflection;
using System.Runtime.CompilerServices;
using Gloamfield.Client.Net;
using Gloamfield.Client.Screens.Battles.Hud;
using Gloamfield.Client.Screens.Hub;
using Gloamfield.Engine;
using Gloamfield.Engine.Graphics;
using Gloamfield.Engine.Input;

namespace Gloamfield.Client.Tests.Ui;

/// <summary>
/// Every screen that exists is a case, and each of its examples gets a fresh game.
/// SCREEN=UIAward,UIBattle-pause takes only the examples whose names begin so, LANGUAGES=Korean,Spanish takes their pictures in those.
/// </summary>
public sealed class ScreenTests
{
    private const double MostMilliseconds = 50;

    /// <summary>One language of every kind of writing.</summary>
    private static readonly Language[] Samplers = [Language.English, Language.Thai, Language.ChineseSimplified];

    internal static readonly Language[] Languages =
    [
        .. Samplers, Language.ChineseTraditional, Language.Japanese, Language.Korean,
        Language.Spanish, Language.PortuguesePortugal, Language.Vietnamese,
    ];

    /// <summary>
    /// A name that is no Language makes Enum.Parse throw, so a typing error does not pass
    /// unnoticed.
    /// </summary>
    private static Language[] Pictured => Environment.GetEnvironmentVariable("LANGUAGES") is { Length: > 0 } wanted
        ? [.. wanted.Split(',', StringSplitOptions.TrimEntries).Select(Enum.Parse<Language>)]
        : Samplers;

    /// <summary>
    /// One case for each screen, not for each example. Distinct folds the examples of a screen into
    /// one name.
    /// </summary>
    public static TheoryData<string> Screens => [.. Samples.Select(NameOf).Distinct()];

    private static IEnumerable<ScreenSample> Samples
    {
        get
        {
            var screens = new UISystemRegist();
            // Finds the example classes by reflection, so a new one needs no entry here, but it
            // does need a constructor without parameters.
            var given = typeof(IScreenSamples).Assembly.GetTypes()
                .Where(static type => type.IsAssignableTo(typeof(IScreenSamples)) && !type.IsInterface)
                .SelectMany(static type => ((IScreenSamples)Activator.CreateInstance(type)!).All).ToList();
            // Registered screens that no class gives an example for are opened with a null
            // parameter.
            var others = screens.Names.Where(name => !given.Exists(sample => sample.Screen == name));
            var wanted = (Environment.GetEnvironmentVariable("SCREEN") ?? "").Split(',', StringSplitOptions.TrimEntries);
            // Compared with the name of the example and not of the screen, so UIBattle-pause
            // leaves out the other examples of UIBattle. SamplesOf goes through the same filter.
            var found = given.Concat(others.Select(static name => new ScreenSample(name, static () => null)))
                .Where(sample => wanted.Any(sample.ToString().StartsWith)).ToList();
            // A SCREEN that fits nothing is reported, rather than passing as a run without cases.
            return found.Count > 0
                ? found
                : throw new InvalidOperationException($"No screen in {nameof(Const)}.{nameof(Const.Path)}.{nameof(Const.Path.PrefabUI)} "
                    + $"has a name that begins with {string.Join(" or ", wanted)}");
        }
    }

    [Theory]
    [MemberData(nameof(Screens))]
    public void Every_screen_opens_and_everything_has_its_place(string screen)
    {
        var complaints = new List<string>();
        foreach (var sample in SamplesOf(screen))
        {
            using var screens = GameFor(sample);
            foreach (var language in Languages)
            {
                screens.Speak(language);
                Open(screens, sample);
                // A screen that is not found after opening is a complaint of its own, as there is
                // nothing to examine.
                var found = Utils.UI.FindUI(sample.Screen) is { } opened ? ScreenCheck.Complaints(opened) : ["it did not open"];
                complaints.AddRange(found.Select(complaint => $"{sample}, {language}: {complaint}"));
                Close(screens);
            }

            // The same error may come up in each language, so it is told once for the example.
            complaints.AddRange(screens.Errors.Distinct().Select(error => $"{sample}: {error}"));
        }

        Assert.True(complaints.Count == 0, string.Join('\n', complaints));
    }

    [Fact]
    public void A_journey_leads_to_every_screen_that_the_game_has_a_way_to()
    {
        // Screens that are exempt from the rule. Any other registered screen needs a test that
        // names it in [Opens].
        string[] withoutWay = ["UIFeedBack", "UIPlayerInfo", "UISelectRole"];
        // A theory counts too, since its attribute derives from FactAttribute. A skipped test does
        // not, as it leads nowhere.
        var opened = typeof(ScreenTests).Assembly.GetTypes().SelectMany(static type => type.GetMethods())
            .Where(static method => method.GetCustomAttribute<FactAttribute>() is { Skip: null })
            .SelectMany(static journey => journey.GetCustomAttribute<OpensAttribute>()?.Screens ?? []);

        var missed = new UISystemRegist().Names.Select(Path.GetFileName).Except(opened).Except(withoutWay).ToList();
        Assert.True(missed.Count == 0, $"No test leads there by clicks and says so with [Opens(...)]: {string.Join(", ", missed)}");
    }

    [Theory]
    [MemberData(nameof(Screens))]
    public void Keys_alone_reach_all_that_a_mouse_does_and_lead_out_again(string screen)
    {
        var complaints = new List<string>();
        foreach (var sample in SamplesOf(screen))
        {
            using var screens = GameFor(sample);
            // The walk gets a way to begin again from a fresh screen, whatever its keys have
            // closed or opened before.
            var found = new KeyWalk(screens).Complaints(open: () =>
            {
                Close(screens);
                Open(screens, sample);
            });
            // Runs after the walk, on the screen as the walk has left it.
            if (!Leave(screens, sample))
            {
                // If the connection is no longer in its normal state, the missing way out is put
                // down to an example without a player, and the message says how to give it one.
                found.Add(ClientEntry.initController.NetState == InitController.DisconnectState.Normal
                    ? "no key leads out"
                    : "it asks the server, so its example in an IScreenSamples needs a player: Passed = 0");
            }

            complaints.AddRange(found.Concat(screens.Errors.Distinct()).Select(complaint => $"{sample}: {complaint}"));
        }

        Assert.True(complaints.Count == 0, string.Join('\n', complaints));
    }

    [Theory]
    [MemberData(nameof(Screens))]
    public void Opening_a_screen_is_not_felt(string screen)
    {
        foreach (var sample in SamplesOf(screen))
        {
            using var screens = GameFor(sample);
            // The first time also compiles the code and reads the template.
            var times = Enumerable.Range(0, 6).Select(_ => MeasureOpening(screens, sample));
            // The openings are measured while Any asks for them, and it stops at the first that is
            // quick enough. With 180 ms and then 40 ms the screen is opened twice and passes. It
            // fails when all six are too slow.
            Assert.True(times.Any(static time => time <= MostMilliseconds), $"{sample} takes more than {MostMilliseconds} ms");
        }
    }

    /// <summary>Some are opened a hundred times in an evening. The last one may still be known, such as what was on top.</summary>
    [Theory]
    [MemberData(nameof(Screens))]
    public void A_closed_screen_is_forgotten(string screen)
    {
        foreach (var sample in SamplesOf(screen))
        {
            using var screens = GameFor(sample);
            // ToList makes the three openings happen here. Without it each count of the survivors
            // would open the screen anew.
            var closed = Enumerable.Range(0, 3).Select(_ => OpenAndClose(screens, sample)).ToList();
            for (var seconds = 0; AreKept(closed); seconds++) // an answer that is still on its way may hold them
            {
                Assert.True(seconds < 10, $"{sample} stays in memory");
                screens.Run(seconds: 1);
            }
        }

        static bool AreKept(List<WeakReference> closed)
        {
            // The second collection frees what the finalizers have just let go of.
            GC.Collect();
            GC.WaitForPendingFinalizers();
            GC.Collect();
            // One of the three may live on, as the last may still be known. Two mean that closed
            // screens pile up.
            return closed.Count(static one => one.IsAlive) > 1;
        }
    }

    /// <summary>Leaves pictures in artifacts/screens, for the eye, and looks at them for texts that nobody could read.</summary>
    [Theory]
    [MemberData(nameof(Screens))]
    [Trait("Category", "Window")]
    public void Every_screen_can_be_seen(string screen)
    {
        using var window = new GameWindow("Test", Color.Black, isHidden: true);
        var complaints = new List<string>();
        foreach (var sample in SamplesOf(screen))
        {
            using var screens = GameFor(sample);
            if (screens is not TestGame)
                screens.ShowEvening();
            foreach (var language in Pictured)
            {
                screens.Speak(language);
                Open(screens, sample);
                var file = Path.Combine(Repository.Root, "artifacts", "screens", language.ToString(), sample + ".png");
                window.SavePicture(screens.Stage, file, 720, 1280);
                // Contrast is examined in the English picture alone, so a LANGUAGES without
                // English skips that check. The screen must still be open here, hence before
                // Close.
                if (language == Language.English && Utils.UI.FindUI(sample.Screen) is { } opened)
                    complaints.AddRange(ContrastCheck.Complaints(window, opened).Select(complaint => $"{sample}: {complaint}"));
                Close(screens);
            }

            Assert.Empty(screens.Errors);
        }

        Assert.True(complaints.Count == 0, string.Join('\n', complaints));
    }

    private static string NameOf(ScreenSample sample) => Path.GetFileName(sample.Screen);

    private static IEnumerable<ScreenSample> SamplesOf(string screen) => Samples.Where(sample => NameOf(sample) == screen);

    /// <summary>
    /// An example that asks for neither a player nor a preparation gets the bare stage. Any other
    /// gets a whole game, with Passed as 0 if it just has a Prepare. Whatever the start or the
    /// preparation has opened is closed again, so that examples begin with no screen open.
    /// </summary>
    private static TestScreens GameFor(ScreenSample sample)
    {
        if (sample is { Passed: null, Prepare: null })
            return new TestScreens();
        var game = new TestGame(sample.Passed ?? 0);
        sample.Prepare?.Invoke(game);
        Close(game);
        return game;
    }

    private static double MeasureOpening(TestScreens screens, ScreenSample sample)
    {
        // The screen beneath and the parameter are made before the clock starts, so just the
        // opening and its first frame are measured.
        OpenWhatLiesBeneath(screens, sample);
        var parameter = sample.Parameter();
        var time = ThreadTime.MillisecondsOf(() =>
        {
            Utils.UI.OpenUI(sample.Screen, parameter);
            screens.Stage.Step();
        });
        Close(screens);
        return time;
    }

    [MethodImpl(MethodImplOptions.NoInlining)] // or the caller would hold the screen
    private static WeakReference OpenAndClose(TestScreens screens, ScreenSample sample)
    {
        Open(screens, sample);
        // If the screen did not open, the reference is empty and counts as forgotten. That it
        // opens is checked by another test.
        var opened = new WeakReference(Utils.UI.FindUI(sample.Screen));
        Close(screens);
        return opened;
    }

    /// <summary>
    /// The order matters: first what lies beneath, then the screen, then the example's own Then,
    /// and last the time it asks for in After. The main screen in a game also has its pop-ups
    /// closed, or they would lie over the page that is jumped to.
    /// </summary>
    private static void Open(TestScreens screens, ScreenSample sample)
    {
        OpenWhatLiesBeneath(screens, sample);
        Utils.UI.OpenUI(sample.Screen, sample.Parameter());
        if (screens is TestGame game && sample.Screen == Const.Path.PrefabUI.UIMain)
        {
            game.ClosePopUps();
            UIMain.Jump(sample.Page);
            game.Run(seconds: 0.5f);
        }

        sample.Then?.Invoke(screens);
        screens.Run(sample.After);
    }

    /// <summary>
    /// In a game other screens open over the main one, as they do for a player. The bare stage has
    /// no player to show there, and UIMain cannot lie beneath itself.
    /// </summary>
    private static void OpenWhatLiesBeneath(TestScreens screens, ScreenSample sample)
    {
        if (screens is not TestGame game || sample.Screen == Const.Path.PrefabUI.UIMain)
            return;
        Utils.UI.OpenUI(Const.Path.PrefabUI.UIMain);
        game.ClosePopUps();
    }

    /// <summary>With Escape; where that does not do, something is to be chosen first.</summary>
    private static bool Leave(TestScreens screens, ScreenSample sample)
    {
        // Found before any key is struck, so that its closing can be watched. If it is already
        // gone, it counts as left.
        var screen = Utils.UI.FindUI(sample.Screen);
        if (sample.WayOut != null)
            new KeyWalk(screens).Use(sample.WayOut);
        // Escape gets three tries, then Enter confirms whatever still asks. After each key the
        // screen has up to four seconds to go, and the next key is struck just if it is still
        // there.
        foreach (var key in (Key[])[Key.Escape, Key.Escape, Key.Escape, Key.Enter, Key.Enter, Key.Enter, Key.Enter])
        {
            if (!IsLeft())
                screens.Strike(key);
            for (var seconds = 0; seconds < 4 && !IsLeft(); seconds++)
                screens.Run(seconds: 1);
            if (IsLeft())
                return true;
        }

        return false;

        // All ways end before Start or in the fight, so those two screens stay. How keys lead between them is a journey.
        bool IsLeft() => screen switch
        {
            null or { IsClosed: true } or UITips { IsTopActive: false } => true,
            UIMain main => screens.Stage.Ui.TargetAt(main.BattlePage.Start.Rect.WorldArea.Center) == main.BattlePage.Start,
            UIBattle => !screens.Stage.Ui.Focus.IsOn || Client.Battles.Battle.Instance.GameOver,
            _ => false,
        };
    }

    private static void Close(TestScreens screens)
    {
        // Closing takes a moment, and the next opening must not meet the remains.
        Utils.UI.CloseAll();
        screens.Run(seconds: 0.3f);
    }
}
