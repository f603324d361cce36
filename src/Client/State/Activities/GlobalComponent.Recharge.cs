using Gloamfield.Client.Util;
using Gloamfield.Shared.Schema;
using Gloamfield.Shared.Tables;

namespace Gloamfield.Client.State;

// The looping top-up event.
public sealed partial class GlobalComponent
{
    public CoiledRechargeList CoiledRechargeData { get; private set; } = new();

    private bool IsCoiledRechargeRunning => CoiledRechargeData.List.Values.Any(static group =>
        group.Coiled.Values.FirstOrDefault() is { } goal && goal.StartTime <= Utils.TimeHelp.CurTime && Utils.TimeHelp.CurTime < goal.EndTime);

    /// <summary>Whether a goal is reached and not claimed.</summary>
    public bool HasCoiledRechargeAward() => CoiledRechargeData.List.Values.Any(static group =>
        group.Coiled.Any(goal => goal.Value.State != 1 && group.Recharge >= Utils.Table.Load<DRCoiledRecharge>(goal.Key)?.Condition));
}
