using Gloamfield.Client.Util;
using Gloamfield.Shared.Schema;
using Gloamfield.Shared.Tables;

namespace Gloamfield.Client.State;

// The daily sign-in, and the welcome gifts of new players.
public sealed partial class GlobalComponent
{
    public SignInAward _SignInAward { get; private set; } = new();

    public NoviceSign NewbieInfo { get; private set; } = new();

    private bool IsNoviceSignOver => NewbieInfo.BeginTime == 0
        || Utils.TimeHelp.OffsetDay(NewbieInfo.BeginTime) >= Const.GetTableConst(consts.NoviceSignDurationDays)
        || Utils.Table.LoadAll<DRNewbieReward>().All(row => NewbieInfo.GetRewards.Contains(row.Id));
}
