/*
 * Lists the event screens as samples, each with a state to prepare and, where it has tabs, a click
 * to make afterwards. The tabbed screens share one preparation, so their samples differ only in
 * screen, tab and name. The sign-in calendar and the welcome gifts have their own, built from
 * claims and nights.
 */
using Gloamfield.Client.Tests.Ui;
using static Gloamfield.Client.Util.Const.Path;

namespace Gloamfield.Client.Tests.Events;

/// <summary>Tasks, sign-ins and activities, each with something claimed, something due and something to come.</summary>
internal sealed class EventSamples : IScreenSamples
{
    public IEnumerable<ScreenSample> All =>
    [
        Busy(PrefabUI.UITask, tab: 0),
        Busy(PrefabUI.UITask, tab: 1, "weekly"),
        Busy(PrefabUI.UITask, tab: 2, "achievements"),
        Busy(PrefabUI.UISevenDayChallenge, tab: 0),
        Busy(PrefabUI.UIResidentActivity, tab: 0),
        Busy(PrefabUI.UIResidentActivity, tab: 1, "tasks"),
        Busy(PrefabUI.UIResidentActivity, tab: 2, "top-up"),
        Busy(PrefabUI.UIResidentActivity, tab: 3, "diamonds"),
        Busy(PrefabUI.UICoiledRecharge, tab: 0),
        Busy(PrefabUI.UICoiledRecharge, tab: 1, "to-come"),
        new(PrefabUI.UISignIn, static () => null) { Passed = 2, Prepare = static game => SignIn(game, days: 3) },
        new(PrefabUI.UINewbie, static () => null) { Passed = 3, Prepare = Welcome },
    ];

    /// <summary>
    /// Prepare plays a fresh day, with a battle and an order before the claims. Then is the part
    /// that depends on the sample: it clicks the given tab, counted from 0, on the first TabBar
    /// found.
    /// </summary>
    private static ScreenSample Busy(string screen, int tab, string name = "") => new(screen, static () => null, name)
    {
        Passed = 8,
        Prepare = static game =>
        {
            game.NextDay();
            game.Beat(enemies: 1200);
            game.TopUp();
            foreach (var task in new[] { 101, 103, 310, 311 })
                game.Wait(game.Global.PrcReceiveTask(task, ""));
            game.Wait(game.Global.PrcReceiveSevenDays(11));
            game.Wait(game.Global.RpcActivitySignIn(false, 1));
        },
        Then = game => ((TestGame)game).All<TabBar>()[0][tab].Click(),
    };

    private static void SignIn(TestGame game, int days)
    {
        // Each claim is followed by a night, so 3 days leave three claims made and a new day
        // begun.
        for (var day = 0; day < days; day++)
        {
            game.Wait(game.Global.PrcSignInSeven());
            game.NextDay();
        }
    }

    private static void Welcome(TestGame game)
    {
        game.Wait(game.Global.RpcReceiveNewbieSignInAward(1));
        game.NextDay();
    }
}
