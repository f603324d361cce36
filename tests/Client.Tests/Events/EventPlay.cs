/*
 * Gives journeys and samples their shared moves, as helpers that either work the open screens or
 * send a message and wait for its answer. Rows are reached through one private search, which
 * scrolls the list before it reads the row, so it needs a screen on which exactly one
 * RecyclerGridAdapter is found. Battles and orders go past the screens and assert that their
 * message was accepted, so a refusal fails right there and not in a later check.
 */
using Gloamfield.Client.Screens.Events;
using Gloamfield.Client.Screens.Hub;
using Gloamfield.Shared.Schema;
using Gloamfield.Shared.Schema.Protocol;
using static Gloamfield.Client.State.GlobalComponent;

namespace Gloamfield.Client.Tests.Events;

/// <summary>What the journeys through tasks and events do again and again.</summary>
internal static class EventPlay
{
    public const int SmallestPack = 101; // 0.99

    public static bool IsShown(string entry) => UIMain.Current!.FindButton(entry)!.Object.Active;

    public static void Collect(this TestGame game, DayCard day) => game.Collect(day.rewards[0].Get<Button>()!);

    /// <summary>Scrolls to a task of the open list.</summary>
    public static GoalRow TaskRow(this TestGame game, int id) =>
        game.RowOf(model => model is TaskPrefabModel task ? task.task.RowId() == id : ((ActivityGoalModel)model).Goal.Id == id);

    public static UILogicButton Box(this MedalsInfo bar, int index) => bar.track.BoxAt(index).Object.Get<UILogicButton>()!;

    /// <summary>A battle of the first level, reported past the screens.</summary>
    public static void Beat(this TestGame game, int enemies)
    {
        // The report has to carry the seed of the run just started, and the clock moves seven
        // minutes between the two.
        var run = game.Wait(game.Global.RpcLevelStart(1))!;
        game.MoveClock(TimeSpan.FromMinutes(7));
        var result = new ArgLevelSettle { Seed = run.Seed, Victory = true, LevelNow = 1, LevelLast = 400, LevelKill = enemies };
        Assert.True(game.Wait(game.Global.Tell(C_SMsg.RpcLevelSettle, result)));
        game.Global.RefreshWalle();
        game.Run(seconds: 3); // until the top bar has shown a new level
        game.ClosePopUps();
    }

    public static void TopUp(this TestGame game) =>
        Assert.True(game.Wait(game.Global.Tell(C_SMsg.rpc_order, new OrderRequest(OrderType.Diamond, SmallestPack))));

    private static GoalRow RowOf(this TestGame game, Func<RecyclerBaseModel, bool> isWanted)
    {
        var list = game.All<RecyclerGridAdapter>().Single();
        // Single fails the test when no row or more than one has the wanted id.
        var index = list.Data.Index().Single(row => isWanted(row.Item)).Index;
        list.ScrollTo(index);
        game.Run(seconds: 0.2f);
        return list.List.RowAt(index)!.Get<GoalRow>()!;
    }
}
