using System.Diagnostics;
using Gloamfield.Client.Framework;
using Gloamfield.Client.Ui;
using Gloamfield.Client.Util;
using Gloamfield.Engine;
using Gloamfield.Engine.Graphics;

namespace Gloamfield.Client.Tests.Ui;

/// <summary>Every screen that exists, with its examples, in languages of every kind.</summary>
public sealed class ScreenTests
{
    private const double MostMilliseconds = 50;

    private static readonly Language[] Languages = [Language.English, Language.Thai, Language.ChineseSimplified];

    public static TheoryData<Language> EachLanguage => [.. Languages];

    private static IEnumerable<ScreenSample> Samples
    {
        get
        {
            var screens = new UISystemRegist();
            var given = typeof(IScreenSamples).Assembly.GetTypes()
                .Where(static type => type.IsAssignableTo(typeof(IScreenSamples)) && !type.IsInterface)
                .SelectMany(static type => ((IScreenSamples)Activator.CreateInstance(type)!).All).ToList();
            var others = screens.Names.Where(name => screens.IsMade(name) && !given.Exists(sample => sample.Screen == name));
            return given.Concat(others.Select(static name => new ScreenSample(name, static () => null)));
        }
    }

    [Theory]
    [MemberData(nameof(EachLanguage))]
    public void Every_screen_opens_and_everything_has_its_place(Language language)
    {
        using var screens = new TestScreens(language);
        var complaints = new List<string>();
        foreach (var sample in Samples)
        {
            Open(screens, sample);
            if (Utils.UI.FindUI(sample.Screen) is { } screen)
                complaints.AddRange(ScreenCheck.Complaints(screen).Select(complaint => $"{sample}: {complaint}"));
            else
                complaints.Add($"{sample} did not open");
            Close(screens);
        }

        complaints.AddRange(screens.Errors);
        Assert.True(complaints.Count == 0, string.Join('\n', complaints));
    }

    [Fact]
    public void Opening_a_screen_is_not_felt()
    {
        using var screens = new TestScreens();
        foreach (var sample in Samples)
        {
            // The first time also compiles the code and reads the template; other programs may hold up any one of them.
            var fastest = Enumerable.Range(0, 4).Min(_ => Measure(sample));
            Assert.True(fastest <= MostMilliseconds, $"{sample} takes {fastest:0} ms");
        }

        double Measure(ScreenSample sample)
        {
            var parameter = sample.Parameter();
            var watch = Stopwatch.StartNew();
            Utils.UI.OpenUI(sample.Screen, parameter);
            screens.Stage.Step();
            var time = watch.Elapsed.TotalMilliseconds;
            Close(screens);
            return time;
        }
    }

    /// <summary>Leaves a picture of each screen in artifacts/screens, for the eye. SCREEN=UIAward takes only those that begin so.</summary>
    [Fact]
    [Trait("Category", "Window")]
    public void Every_screen_can_be_seen()
    {
        using var window = new GameWindow("Test", Color.Black, isHidden: true);
        using var screens = new TestScreens();
        screens.ShowEvening();
        var folder = Path.Combine(Path.GetDirectoryName(screens.Stage.Content.Folder)!, "artifacts", "screens");
        var wanted = Environment.GetEnvironmentVariable("SCREEN") ?? "";
        foreach (var language in Languages)
        {
            screens.Speak(language);
            foreach (var sample in Samples.Where(sample => sample.ToString().StartsWith(wanted)))
            {
                Open(screens, sample);
                window.SavePicture(screens.Stage, Path.Combine(folder, language.ToString(), sample + ".png"), 720, 1280);
                Close(screens);
            }
        }

        Assert.Empty(screens.Errors);
    }

    private static void Open(TestScreens screens, ScreenSample sample)
    {
        Utils.UI.OpenUI(sample.Screen, sample.Parameter());
        screens.Stage.Run(sample.After);
    }

    private static void Close(TestScreens screens)
    {
        Utils.UI.CloseAll();
        screens.Stage.Run(seconds: 0.3f);
    }
}
