using Gloamfield.Client.Util;
using Gloamfield.Shared.Schema;

namespace Gloamfield.Client.State;

// The four activities of the festival.
public sealed partial class GlobalComponent
{
    public ActivitySingInAward _ActivitySignInAward { get; private set; } = new();

    public ActivityTaskAward _ActivityTaskAward { get; private set; } = new();

    public ActivityRechargeAward _ActivityRechargeAward { get; private set; } = new();

    public ActivityDiamondCostAward _ActivityDiamondCostAward { get; private set; } = new();

    private bool IsAnyActivityRunning => IsRunning(_ActivitySignInAward.Time) || IsRunning(_ActivityTaskAward.Time)
        || IsRunning(_ActivityRechargeAward.Time) || IsRunning(_ActivityDiamondCostAward.Time);

    public static bool IsRunning(ActivityTime? window) => window is { IsOpen: true } && Utils.TimeHelp.CurTime < window.EndTime;
}
