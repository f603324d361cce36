using TaskType = Gloamfield.Shared.Tables.TableDefine.TaskType;

namespace Gloamfield.Server.Tasks;

/// <summary>What the player has claimed of his tasks. How far each one is, <see cref="Progress"/> knows.</summary>
public sealed class TaskBook
{
    public Page Daily { get; set; } = new();

    public Page Weekly { get; set; } = new();

    /// <summary>Its medals are the points, and its boxes the levels, which use the points up.</summary>
    public Page Achievements { get; set; } = new();

    /// <summary>Achievement levels claimed with a video; each adds to the rewards of all later ones.</summary>
    public int Videos { get; set; }

    /// <summary>Refuses the call for a type that is not kept here.</summary>
    public Page PageOf(TaskType type) => type switch
    {
        TaskType.DailyTask => Daily,
        TaskType.WeeklyTask => Weekly,
        TaskType.Achievement => Achievements,
        _ => throw new CallRefused(err.BadInput),
    };

    public sealed class Page
    {
        public long Began { get; set; }

        public int Medals { get; set; }

        public List<int> Tasks { get; } = [];

        public List<int> Boxes { get; } = [];
    }
}
