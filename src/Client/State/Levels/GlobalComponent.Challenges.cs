using Gloamfield.Shared.Schema;
using Gloamfield.Shared.Schema.Protocol;
using LevelType = Gloamfield.Shared.Tables.TableDefine.Level.LevelType;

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

    /// <summary>How often the level of a daily mode can still be begun today.</summary>
    public int DailyTriesLeft(LevelType mode) => Math.Max(0, mode switch
    {
        LevelType.DailyChallenge =>
            Const.GetTableConst(ConstType.DailyChallengeTimes) + _DailyInfo.ChallengeGems - _DailyInfo.ChallengeFree,
        LevelType.DailyActivity => Const.GetTableConst(consts.GoldLevelLimit) - _DailyInfo.ActivityGold,
        LevelType.DailyPet => Const.GetTableConst(ConstType.DailyPetFightCount) - _DailyInfo.ActivityPet,
        _ => throw new ArgumentOutOfRangeException(nameof(mode)),
    });

    [InitialRequest(3)]
    public async Task<DailyInfo?> RpcDayChallengeInfo() => TakeDailyInfo(await Ask(C_SMsg.RpcDayChallengeInfo, locks: false));

    /// <summary>Claims a chest of a trial.</summary>
    public async Task<ChallengeInfo?> RpcChallengeGain(ChallengeGainArgs args)
    {
        SDKDefine.SetReason(SDKDefine.CR_ChallengeBox);
        return TakeChallengeInfo(await Ask(C_SMsg.RpcChallengeGain, args));
    }

    /// <summary>Claims a chest of the Special of the Day.</summary>
    public async Task<DailyInfo?> RpcDayChallengeGain(ChallengeGainArgs args)
    {
        SDKDefine.SetReason(SDKDefine.CR_DailyChallengeBox);
        return TakeDailyInfo(await Ask(C_SMsg.RpcDayChallengeGain, args));
    }

    /// <summary>Buys one more try at it.</summary>
    public async Task<DailyInfo?> RpcDayChallengeGems()
    {
        SDKDefine.SetReason(SDKDefine.CR_DailyChallengeBuyCount);
        return TakeDailyInfo(await AskToBuy(C_SMsg.RpcDayChallengeGems, Nothing.Here, Const.DiamondID, "挑战次数"));
    }

    private ChallengeInfo? TakeChallengeInfo(ChallengeInfo? info)
    {
        if (info == null)
            return null;
        _ChallengeInfo = info;
        _ChallengeInfoUpdate?.Invoke(info);
        RedDotManage.Instance.UpdateRedHot(RedDotType.ChallengeBox);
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
