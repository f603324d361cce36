/*
 * Joins two sources into one answer: TaskBook gives the medals, boxes and start times of the
 * pages, and TaskList picks the tasks on show and works out how far each one is.
 */
using TaskType = Gloamfield.Shared.Tables.TableDefine.TaskType;

namespace Gloamfield.Server.Tasks;

/// <summary>The tasks of the day and the week, and the achievements.</summary>
public sealed class ReadTasks() : Handler<Nothing, TaskInfo>(CallNames.rpc_get_task_info)
{
    public override TaskInfo Handle(Player player, Nothing request)
    {
        var book = player.Get<TaskBook>();
        // Once all levels are claimed this is the last one, and only then is it found in Boxes,
        // which is how AllFinish is told below.
        var (day, week, level) = (book.Daily, book.Weekly, TaskList.Level(player));
        return new TaskInfo
        {
            DailyTasks = new()
            {
                TaskTime = day.Began, MedalNum = day.Medals, GetRewards = { day.Boxes }, Tasks = { Of(TaskType.DailyTask) },
            },
            WeeklyTasks = new()
            {
                TaskTime = week.Began, MedalNum = week.Medals, GetRewards = { week.Boxes }, Tasks = { Of(TaskType.WeeklyTask) },
            },
            AchieveTasks = new()
            {
                AchieveId = level.Id,
                AchievePoint = book.Achievements.Medals,
                AdTimes = book.Videos,
                AllFinish = book.Achievements.Boxes.Contains(level.Id),
                Tasks = { Of(TaskType.Achievement) },
            },
        };

        // A finished chain still yields a node: its last task, in the state TaskReceived.
        Dictionary<string, TaskNode> Of(TaskType type) => TaskList.Nodes(player, TaskList.Rows(player, type));
    }
}
