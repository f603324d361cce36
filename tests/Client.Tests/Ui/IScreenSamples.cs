using Gloamfield.Client.Screens.Hub;

namespace Gloamfield.Client.Tests.Ui;

/// <summary>
/// Examples of what screens are opened with, long texts and many things among them: every test and picture of screens uses all that
/// any class of this kind lists. Screens that take no parameter and ask the server nothing need none.
/// </summary>
internal interface IScreenSamples
{
    IEnumerable<ScreenSample> All { get; }
}

/// <param name="Screen">Its name in Const.Path.PrefabUI.</param>
/// <param name="Parameter">Makes the parameter, and sets what else the screen shows, once tables and texts are there.</param>
/// <param name="Case">What is special about this example.</param>
/// <param name="After">Seconds until everything has come in and is worth a look.</param>
internal sealed record ScreenSample(string Screen, Func<object?> Parameter, string Case = "", float After = 1.5f)
{
    /// <summary>The screen is opened over the main screen of a real player, who has passed so many levels.</summary>
    public int? Passed { get; init; }

    /// <summary>Gives that player what else he needs, through the server; once, before the first language.</summary>
    public Action<TestGame>? Prepare { get; init; }

    /// <summary>Of the main screen: it turns there when its pop-ups have been closed.</summary>
    public UIMain.PageType Page { get; init; } = UIMain.PageType.Battle;

    /// <summary>Leads on from the open screen to what is to be seen, such as one of its panels.</summary>
    public Action<TestScreens>? Then { get; init; }

    /// <summary>The name of the control that leads out, where neither Escape nor the main button does.</summary>
    public string? WayOut { get; init; }

    /// <summary>Does something on a screen a moment after it has opened, if it stays for so long.</summary>
    /// <returns>Nothing, so that it can stand as the parameter of a screen that takes none.</returns>
    public static object? Soon<T>(Action<T> deed, float seconds = 0.3f) where T : LogicUIBase
    {
        ClientEntry.Stage!.Tweens.Pause(seconds).InRealTime().OnDone(() =>
        {
            if (ClientEntry.UIDisplay.GetTopActiveUI() is T screen)
                deed(screen);
        });
        return null;
    }

    public override string ToString() => Screen[(Screen.LastIndexOf('/') + 1)..] + (Case.Length > 0 ? "-" + Case : "");
}
