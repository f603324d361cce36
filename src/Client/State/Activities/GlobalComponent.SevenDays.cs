using Gloamfield.Client.Util;
using Gloamfield.Shared.Schema;

namespace Gloamfield.Client.State;

// The first week.
public sealed partial class GlobalComponent
{
    /// <summary>None until it has begun.</summary>
    public SevenDays? SevenDaysInfo { get; private set; }

    private bool IsSevenDaysOver => SevenDaysInfo == null || Utils.TimeHelp.OffsetDay(SevenDaysInfo.BeginTime)
        >= Const.GetTableConst(consts.SevenDaysDurationTime) + Const.GetTableConst(consts.SevenDaysLiquidationTime);
}
