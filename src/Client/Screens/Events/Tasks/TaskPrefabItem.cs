using Gloamfield.Shared.Schema;
using RewardState = Gloamfield.Client.Ui.RewardState;

namespace Gloamfield.Client.Screens.Events;

/// <summary>The row of a task. What its button does is up to the screen.</summary>
public sealed class TaskPrefabItem : RecyclerBaseItem
{
    private const int OnCream = 2; // the style of a quality's name

    public GoalRow row = null!;

    public TaskPrefabModel data { get; private set; } = null!;

    /// <summary>What is to be done. The target of some kinds is a quality.</summary>
    public static string Describe(string key, int kind, int target) => Utils.Text.GetLanguageText(key,
        WantsQuality(kind) ? Utils.GetQualityName(target, 0, OnCream, "") : Utils.FormatCount(target));

    public override void UpdateViews(RecyclerBaseModel model)
    {
        data = (TaskPrefabModel)model;
        row.claim.OnClick = () => data.OnClickReceive(data.task);
        if (data.IsTask)
            InitTaskInfo(data.task, Utils.Table.Load<DRTask>(data.task.RowId())!);
        else
            InitSevenDaysInfo(data.task, Utils.Table.Load<DRSevenDays>(data.task.RowId())!);
    }

    private void InitTaskInfo(TaskNode task, DRTask table) =>
        Show(table.Desc, table.MainType, table.Target, task, table.Require, table.Award, table.Medals);

    private void InitSevenDaysInfo(TaskNode task, DRSevenDays table)
    {
        Show(table.Desc, table.TaskType, table.Target, task, table.Require, table.Award, table.Medal);
        if (task.Shown() == RewardState.ToCome && Utils.TimeHelp.CurTime >= ClientEntry.Global.FirstWeek.TaskEnd)
            row.claim.ShowWord(Utils.Text.GetLanguageText("Goal_Over"));
    }

    private void Show(string key, int kind, int target, TaskNode task, long goal, IEnumerable<KeyValuePair<int, int>> reward, int medals)
    {
        // A blue piece counts 3 and a green one 2: "2/3" would read as pieces.
        var (value, whole) = WantsQuality(kind) ? (task.Value >= goal ? 1 : 0, 1) : (task.Value, goal);
        row.Show(Describe(key, kind, target), value, whole, reward, task.Shown(), medals);
    }

    private static bool WantsQuality(int kind) =>
        (TaskMainType)kind is TaskMainType.UseEquipMaxQuality or TaskMainType.UseAllEquipMaxQuality;
}
