/*
 * Provides the screens of the challenges as samples, each naming a prefab and a function that
 * makes its parameter, if it takes one. Samples that need a history give a Prepare step, which
 * plays fights through the client's own calls. Begin starts a level and hands back its seed,
 * Report sends the result with that seed, and rewards or fresh info are asked for only after that.
 */
using Gloamfield.Client.Screens.Hub;
using Gloamfield.Client.Tests.Ui;
using Gloamfield.Shared.Schema;
using Gloamfield.Shared.Schema.Protocol;
using static Gloamfield.Client.State.GlobalComponent;
using static Gloamfield.Client.Util.Const.Path;
using Parameter = Gloamfield.Client.Util.Utils.UIParameter;

namespace Gloamfield.Client.Tests.Challenges;

/// <summary>The trials, the Special of the Day and the daily levels.</summary>
internal sealed class ChallengeSamples : IScreenSamples
{
    public IEnumerable<ScreenSample> All =>
    [
        new(PrefabUI.UIMain, () => null, "trials") { Passed = 4, Prepare = FightTrials, Page = UIMain.PageType.Challenge },
        Special("special", fought: 1),
        Special("special-spent", fought: 3),
        new(PrefabUI.UIChallengeInfor, () => new Parameter.UIChallengeInfor { CurTable = Utils.Table.Load<DRLevel>(1004)! }) { Passed = 4 },
        new(PrefabUI.DailyChallengeDouble, () => new Parameter.DailyChallengeDouble { dic = { [Const.DiamondID] = 30 } }),
        new(PrefabUI.UIEverydayActivities, () => null) { Passed = 6 },
    ];

    /// <summary>Loses the Special after so long that two chests are due.</summary>
    public static void FightSpecials(TestGame game, int times)
    {
        game.Global.BuffInfoWindow = Utils.TimeHelp.CurTime;
        // Each fight starts the level anew, so that its report carries a seed of its own. With
        // times at 0 nothing is reported.
        for (var i = 0; i < times; i++)
            Report(game, C_SMsg.RpcDayChallengeDone, new ArgLevelSettle { Seed = Begin(game, 2001), LevelNow = 2001, LevelLast = 300 });
        // Asked for after the last report, so that the answer can count all the fights.
        game.Wait(game.Global.RpcDayChallengeInfo());
    }

    /// <summary>
    /// The click stands in Then and not in Prepare because it goes through UIMain.Current, which
    /// must be there by then.
    /// </summary>
    private static ScreenSample Special(string name, int fought) => new(PrefabUI.UIMain, () => null, name)
    {
        Passed = 6,
        Prepare = game => FightSpecials(game, fought),
        Then = _ => UIMain.Current!.BattlePage.OnClickDailyChallenge(),
    };

    private static void FightTrials(TestGame game)
    {
        // 1001 and 1002 are won, 1003 is lost in wave 308, and 1004 is lost with 45 as its
        // LevelRate.
        foreach (var (trial, wave, bossLeft, won) in new[] { (1001, 111, 0, 1), (1002, 0, 0, 1), (1003, 308, 0, 0), (1004, 0, 45, 0) })
        {
            var report = new ChallengeDoneArgs { LevelId = trial, LevelTurn = wave, LevelRate = bossLeft, LevelDone = won };
            report.Seed = Begin(game, trial);
            Report(game, C_SMsg.RpcChallengeDone, report);
        }

        // Both won trials give up chests 1 to 3, 1003 only its first and 1004 none, so the page
        // shows several states at once.
        foreach (var (trial, chest) in new[] { (1001, 1), (1001, 2), (1001, 3), (1002, 1), (1002, 2), (1002, 3), (1003, 1) })
            game.Wait(game.Global.RpcChallengeGain(new ChallengeGainArgs { LevelId = trial, LevelGain = chest }));
        game.Global.RefreshWalle();
        game.ClosePopUps(); // the wins have raised his level
    }

    private static string Begin(TestGame game, int level)
    {
        var seed = game.Wait(game.Global.RpcLevelStart(level))!.Seed;
        Report(game, C_SMsg.rpc_level_cheating, seed);
        return seed;
    }

    private static void Report<TRequest, TReply>(TestGame game, Call<TRequest, TReply> call, TRequest report)
        where TReply : class => Assert.True(game.Wait(ClientEntry.Global.Tell(call, report)));
}
