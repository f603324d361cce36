using Gloamfield.Shared.Schema;

namespace Gloamfield.Client.State;

// The trials, the special of the day and the daily levels.
public sealed partial class GlobalComponent
{
    public static event Action<ChallengeInfo>? _ChallengeInfoUpdate;

    public static event Action<DailyInfo>? _DailyInfoUpdate;

    /// <summary>Records and chests of every trial.</summary>
    public ChallengeInfo _ChallengeInfo { get; private set; } = new();

    /// <summary>Today's tries, records and chests.</summary>
    public DailyInfo _DailyInfo { get; private set; } = new();

    [InitialRequest(3)]
    public async Task<DailyInfo?> RpcDayChallengeInfo() => TakeDailyInfo(await Ask<DailyInfo>(C_SMsg.RpcDayChallengeInfo));

    private ChallengeInfo? TakeChallengeInfo(ChallengeInfo? info)
    {
        if (info == null)
            return null;
        _ChallengeInfo = info;
        _ChallengeInfoUpdate?.Invoke(info);
        return info;
    }

    private DailyInfo? TakeDailyInfo(DailyInfo? info)
    {
        if (info == null)
            return null;
        _DailyInfo = info;
        _DailyInfoUpdate?.Invoke(info);
        return info;
    }
}
