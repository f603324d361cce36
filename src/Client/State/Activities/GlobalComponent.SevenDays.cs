/*
 * Keeps the state of the first week's challenge and claims its rewards. SevenDaysInfo is filled by
 * the initial request or, if the week opens after the login, by CheckSevenDayChallengeData. Claims
 * and pushes then change that same object in place, and tasks and boxes are derived from it on
 * reading. The red dot is refreshed after the state has changed, never before.
 */
using Gloamfield.Shared.Schema;

namespace Gloamfield.Client.State;

// The first week.
public sealed partial class GlobalComponent
{
    private const int MostSevenDayFetches = 2;

    /// <summary>
    /// Counts the fetches of CheckSevenDayChallengeData alone; the initial request is not held to
    /// the limit.
    /// </summary>
    private int PrcSevenDayInfoTimes;

    /// <summary>A task has been claimed, and <see cref="SevenDaysInfo"/> knows it.</summary>
    public static event Action<RetGetTask>? UpdateSevenDaysInfo;

    /// <summary>None until it has begun.</summary>
    public SevenDays? SevenDaysInfo { get; private set; }

    public FirstWeek FirstWeek => new(SevenDaysInfo?.BeginTime ?? 0,
        (int)Const.GetTableConst(consts.SevenDaysDurationTime), (int)Const.GetTableConst(consts.SevenDaysLiquidationTime));

    public IEnumerable<Goal> FirstWeekBoxes => Goals.Of(SevenDaysInfo ?? new(), Utils.Table.LoadAll<DRSevenDaysReward>());

    private bool IsSevenDaysOver => Utils.TimeHelp.CurTime >= FirstWeek.RewardEnd;

    /// <param name="day">From 1.</param>
    public IEnumerable<TaskNode> FirstWeekTasks(int day) => Utils.Table.LoadAll<DRSevenDays>()
        .Where(row => row.Days == day).Select(row => SevenDaysInfo?.Tasks.GetValueOrDefault($"{row.Id}")).OfType<TaskNode>();

    public bool CheckSevenDayIsOpen() => Utils.Table.Load<DRFunctionCfg>((int)Function.SevenDays) is { } row && ConditionPass(row);

    /// <summary>That the week is over is no news to the player: he is not told.</summary>
    public async Task<SevenDays?> PrcGetSevenDaysInfo()
    {
        // Without a reply the last known state stays in place.
        if (await Ask(C_SMsg.rpc_get_seven_day_info, locks: false) is not { } week)
            return null;
        SevenDaysInfo = week;
        RedDotManage.Instance.UpdateRedHot(RedDotType.SevendaysChallenge);
        return week;
    }

    /// <summary>The state, which is fetched if the week has opened since the login.</summary>
    public async Task<SevenDays?> CheckSevenDayChallengeData()
    {
        if (SevenDaysInfo != null || !CheckSevenDayIsOpen() || PrcSevenDayInfoTimes >= MostSevenDayFetches)
            return SevenDaysInfo;
        // Counted before the await, so overlapping calls can't start more than two fetches between
        // them; a failed one uses up its turn, too.
        PrcSevenDayInfoTimes++;
        return await PrcGetSevenDaysInfo();
    }

    public async Task<RetGetTask?> PrcReceiveSevenDays(int cid)
    {
        if (await AskForReward(C_SMsg.rpc_get_seven_day_award, cid, SDKDefine.CR_SevenDayChallenge) is not { } reply)
            return null;
        SevenDaysInfo!.MedalNum = reply.MedalNum;
        SevenDaysInfo.Tasks[reply.TaskId] = reply.TaskNode;
        RedDotManage.Instance.UpdateRedHot(RedDotType.SevendaysChallenge);
        // Raised last, so that listeners find the new medal count and task in SevenDaysInfo.
        UpdateSevenDaysInfo?.Invoke(reply);
        return reply;
    }

    public async Task<RetGetTaskMedal?> PrcReceiveSevenDayskMedal(int cid)
    {
        var reply = await AskForReward(C_SMsg.rpc_get_seven_day_medal_award, cid, SDKDefine.CR_SevenDayChallengeActive);
        if (reply == null)
            return null;
        // The claimed box is noted by the id that was asked for; nothing is read from the reply
        // here.
        SevenDaysInfo!.GetRewards.Add(cid);
        RedDotManage.Instance.UpdateRedHot(RedDotType.SevendaysChallenge);
        return reply;
    }

    /// <summary>
    /// Invoked by reflection, so it must take no arguments and return a Task. The 6 orders the
    /// start of the requests, not their end. It runs again when the state is read anew, and then
    /// replaces what is there.
    /// </summary>
    [InitialRequest(6)]
    private Task InitSevenDayInfo() => CheckSevenDayIsOpen() ? PrcGetSevenDaysInfo() : Task.CompletedTask;

    private async Task UpdateSevenDays(string content)
    {
        if (SevenDaysInfo is not { } week)
        {
            await CheckSevenDayChallengeData(); // what comes is at least as new as the push
            return;
        }

        // Only tasks are taken over; a later message wins for the same task.
        foreach (var news in Pushed<SevenDays>("SevenDaysUpdate:", content))
            week.Tasks.MergeFrom(news.Tasks);
        RedDotManage.Instance.UpdateRedHot(RedDotType.SevendaysChallenge);
    }
}
