/*
 * Answers whether a reward waits in the festival or the looping top-up event. Each single check
 * asks first whether its function is unlocked and only then looks for a due goal; the festival's
 * combined check stops at the first that says yes.
 */
namespace Gloamfield.Client.Ui;

public sealed partial class MainRedDotFunction
{
    public bool ResidentActivityRedDot() =>
        ActivitySignInRedDot() || ActivityTaskRedDot() || ActivityRechargeRedDot() || ActivityDiamondCostRedDot();

    /// <summary>
    /// Days also need their time to be running, so a due day outside it raises no dot.
    /// </summary>
    public bool ActivitySignInRedDot() =>
        Global.FuncUnLock(Function.ActivitySignIn) && GlobalComponent.IsRunning(Global._ActivitySignInAward.Time)
            && AnyDue(Global.FestivalDays);

    public bool ActivityTaskRedDot() => Global.FuncUnLock(Function.ActivityTask) && AnyDue(Global.FestivalTasks);

    public bool ActivityRechargeRedDot() => Global.FuncUnLock(Function.ActivityRecharge) && AnyDue(Global.FestivalDollars);

    public bool ActivityDiamondCostRedDot() => Global.FuncUnLock(Function.ActivityDiamondCost) && AnyDue(Global.FestivalDiamonds);

    /// <param name="type">A group; below 1 any.</param>
    public bool CoiledRechargeRedDot(int type) => Global.FuncUnLock(Function.CoiledRecharge) && AnyDue(Global.CoiledGoals(type));
}
