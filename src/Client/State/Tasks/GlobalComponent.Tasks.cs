/*
 * Keeps the daily, weekly and achievement tasks in TaskInfo and brings them up to date from the
 * server. A full read replaces the whole object, while a claim writes its reply into the cached
 * blocks and a push merges its nodes into the task maps. Each of these paths refreshes the task
 * red dot once the cache is changed. A request that yields no reply returns null and leaves the
 * cache as it was.
 */
using Gloamfield.Shared.Schema;
using Gloamfield.Shared.Schema.Protocol;
using Google.Protobuf.Collections;
using TaskType = Gloamfield.Shared.Tables.TableDefine.TaskType;

namespace Gloamfield.Client.State;

// Tasks and achievements.
public sealed partial class GlobalComponent
{
    /// <summary>A task has been claimed, and <see cref="TaskInfo"/> knows it.</summary>
    public static event Action<RetGetTask>? UpdateTaskInfo;

    /// <summary>Its three blocks are always there.</summary>
    public TaskInfo TaskInfo { get; private set; } = new() { DailyTasks = new(), WeeklyTasks = new(), AchieveTasks = new() };

    /// <summary>The achievement level that is worked on; the last one once all are claimed.</summary>
    public DRActivity? AchievementLevel => Utils.Table.Load<DRActivity>(TaskInfo.AchieveTasks.AchieveId);

    /// <summary>
    /// AllFinish must be checked because the last level stays current after its claim. Without a
    /// table row the comparison is with null, so nothing is due.
    /// </summary>
    public bool IsAchievementLevelDue =>
        TaskInfo.AchieveTasks is { AllFinish: false } own && own.AchievePoint >= AchievementLevel?.MedalsNum;

    public MapField<string, TaskNode> TasksOf(TaskType type) => TasksOf(TaskInfo, type)!;

    /// <summary>The medal boxes of the day or the week.</summary>
    public IEnumerable<Goal> MedalBoxes(TaskType type) => type == TaskType.DailyTask
        ? Goals.OfMedals(type, TaskInfo.DailyTasks.MedalNum, TaskInfo.DailyTasks.GetRewards, Utils.Table.LoadAll<DRActivity>())
        : Goals.OfMedals(type, TaskInfo.WeeklyTasks.MedalNum, TaskInfo.WeeklyTasks.GetRewards, Utils.Table.LoadAll<DRActivity>());

    [InitialRequest(5)]
    public async Task<TaskInfo?> PrcGetTaskInfo()
    {
        if (await Ask(C_SMsg.rpc_get_task_info, locks: false) is not { } tasks)
            return null;
        TaskInfo = tasks;
        RedDotManage.Instance.UpdateRedHot(RedDotType.Task);
        return tasks;
    }

    /// <param name="_reason">Under which its reward is reported.</param>
    public async Task<RetGetTask?> PrcReceiveTask(int cid, string _reason)
    {
        if (await AskForReward(C_SMsg.rpc_get_task_award, cid, _reason) is not { } reply)
            return null;

        var type = (TaskType)Utils.Table.Load<DRTask>(cid)!.Type;
        // Removed first because the reply may bring a node with another id: claiming 101 and
        // receiving 102 leaves only 102.
        TasksOf(type).Remove(reply.TaskId);
        if (reply.TaskNode is { } next) // itself, now claimed, or the one that follows; a chain may also end
            TasksOf(type)[next.Id] = next;
        // MedalNum is the new total and replaces the old count; for achievements it becomes
        // AchievePoint.
        if (type == TaskType.DailyTask)
            TaskInfo.DailyTasks.MedalNum = reply.MedalNum;
        else if (type == TaskType.WeeklyTask)
            TaskInfo.WeeklyTasks.MedalNum = reply.MedalNum;
        else
            TaskInfo.AchieveTasks.AchievePoint = reply.MedalNum;
        RedDotManage.Instance.UpdateRedHot(RedDotType.Task);
        UpdateTaskInfo?.Invoke(reply);
        return reply;
    }

    /// <summary>Claims a medal box or the achievement level.</summary>
    /// <param name="doubl">1 after a film, else 0.</param>
    public async Task<RetGetTaskMedal?> PrcReceiveTaskMedal(int cid, int doubl = 0)
    {
        var claim = new MedalClaim(cid, doubl);
        if (await AskForReward(C_SMsg.rpc_get_task_medal_award, claim, SDKDefine.CR_TaskActive) is not { } reply)
            return null;

        // A daily or weekly box is only noted as claimed by its cid, and the medal count stays.
        var type = (TaskType)Utils.Table.Load<DRActivity>(cid)!.Type;
        if (type == TaskType.Achievement)
            TakeAchievementLevel(reply);
        else
            (type == TaskType.DailyTask ? TaskInfo.DailyTasks.GetRewards : TaskInfo.WeeklyTasks.GetRewards).Add(cid);
        RedDotManage.Instance.UpdateRedHot(RedDotType.Task);
        return reply;
    }

    /// <summary>
    /// Null when the message lacks that block, as a push may.
    /// </summary>
    private static MapField<string, TaskNode>? TasksOf(TaskInfo tasks, TaskType type) => type switch
    {
        TaskType.DailyTask => tasks.DailyTasks?.Tasks,
        TaskType.WeeklyTask => tasks.WeeklyTasks?.Tasks,
        _ => tasks.AchieveTasks?.Tasks,
    };

    private void TakeAchievementLevel(RetGetTaskMedal reply)
    {
        var own = TaskInfo.AchieveTasks;
        // An empty list falls back to the present level, and an unchanged level means that all are
        // claimed. At level 5, a reply of 6 gives level 6 and AllFinish false; an empty one keeps
        // 5 and sets it true.
        var next = reply.GetRewards.FirstOrDefault(own.AchieveId);
        (own.AllFinish, own.AchieveId, own.AchievePoint, own.AdTimes) = (next == own.AchieveId, next, reply.MedalNum, reply.AchieveAdtime);
    }

    private void UpdateTask(string content)
    {
        foreach (var news in Pushed<TaskInfo>("UpdateTask->content: ", content))
        {
            // Pushed nodes replace those with the same id and the others stay; medal counts are
            // not taken over.
            foreach (var type in new[] { TaskType.DailyTask, TaskType.WeeklyTask, TaskType.Achievement })
                TasksOf(type).MergeFrom(TasksOf(news, type) ?? []);
        }

        RedDotManage.Instance.UpdateRedHot(RedDotType.Task);
    }
}
