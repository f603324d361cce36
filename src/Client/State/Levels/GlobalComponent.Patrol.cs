using Gloamfield.Shared.Schema;

namespace Gloamfield.Client.State;

// The patrol, which gathers while nobody plays.
public sealed partial class GlobalComponent
{
    /// <summary>What it brings in as far as the player has come.</summary>
    public DRPatrol PatrolRow => Utils.Table.Load<DRPatrol>(Patrol.RowId(LastPassLevelID))!;

    /// <summary>Seconds since it was last collected.</summary>
    public long PatrolTime => Utils.TimeHelp.CurTime - _LevelInfo.PatrolLast;

    /// <summary>The gold of some hours on patrol.</summary>
    public int PatrolGold(int hours = 1) => Patrol.Gold(PatrolRow, Perks.PatrolBonus, hours);

    /// <param name="t">0 collects, 1 is a quick patrol for energy, 2 one after a film.</param>
    public async Task<LevelInfo?> RpcPatrolGain(int t)
    {
        SDKDefine.SetReason(t == 0 ? SDKDefine.CR_Patrol : SDKDefine.CR_QuickPatrol);
        if (TakeLevelInfo(await Ask(C_SMsg.RpcPatrolGain, t)) is not { } info)
            return null;
        ChannelLogic.SendAnalyticsEvent(AnalyticsEvent.patrol, ("patrolReward_get_type", $"{t}"));
        RedDotManage.Instance.UpdateRedHot(RedDotType.Patrol);
        return info;
    }
}
