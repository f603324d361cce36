/*
 * Supplies the folders that a TestGame starts from, keyed by the number of levels won. On first
 * demand CopyOfPlayer has MakePlayer start a game and win the levels with WinByCalls; after that
 * it hands out copies. Tests play on the copies, so none alters another's start.
 */
using Gloamfield.Shared.Schema;
using static Gloamfield.Client.State.GlobalComponent;

namespace Gloamfield.Client.Tests;

// Players who have come some way. Each is made once, through the server's own calls, and then copied.
internal sealed partial class TestGame
{
    private static readonly Dictionary<int, string> Players = [];

    private static string CopyOfPlayer(int passed)
    {
        if (!Players.TryGetValue(passed, out var original))
            Players[passed] = original = MakePlayer(passed);
        var copy = NewFolder();
        foreach (var file in Directory.GetFiles(original))
            File.Copy(file, Path.Combine(copy, Path.GetFileName(file)));
        return copy;
    }

    private static string MakePlayer(int passed)
    {
        var game = NewPlayer("--SkipGuide");
        // Quit leaves the folder in place, unlike Dispose, so the original lasts for later copies
        // until the process ends.
        AppDomain.CurrentDomain.ProcessExit += (_, _) => Directory.Delete(game._folder, recursive: true);
        try
        {
            game.WaitForMainScreen();
            Utils.UI.CloseAll();
            ClientEntry.Global.beginPlot = true;
            for (var level = 1; level <= passed; level++)
                game.WinByCalls(level);
            game.Wait(game.Global.RpcLevelInfo());
            foreach (var condition in Enum.GetValues<OpenFuncCondition>())
                game.Global.CheckOpenFunc(condition);
            // Marks what the levels opened as announced, until nothing is left in the queue.
            while (game.Global.PopWaitFunction() is { } opened)
                game.Global.SetFuncComplete(opened.Id);
            game.Settle();
        }
        finally
        {
            // The server must let go of the files before they are copied.
            game.Quit();
        }

        return game._folder;
    }

    private void WinByCalls(int level)
    {
        var energy = Global._Wallet.Energe;
        var run = Wait(Global.RpcLevelStart(level))!;
        // Pays back what the start cost: with 30 before and 25 after, 5 is given.
        Give(ItemIds.Energy, (int)(energy - Global._Wallet.Energe));
        Assert.True(Wait(Global.Tell(C_SMsg.rpc_level_cheating, run.Seed)), Situation());
        var result = new ArgLevelSettle
        {
            Seed = run.Seed, Victory = true, LevelNow = level, LevelLast = Utils.Table.Load<DRLevel>(level)!.WavesTime[^1],
        };
        Assert.True(Wait(Global.Tell(C_SMsg.RpcLevelSettle, result)), Situation());
    }
}
