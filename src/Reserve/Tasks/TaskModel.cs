namespace Gloamfield.Reserve.Tasks;

/// <summary>A task that counts by itself, without a server. Once claimed, it becomes the next of its chain.</summary>
public sealed class TaskModel
{
    public TaskModel(DRTask row) => Table = row;

    public TaskModel(DRSevenDays row) => FirstWeekTable = row;

    public DRTask? Table { get; private set; }

    public DRSevenDays? FirstWeekTable { get; }

    public int Progress { get; private set; }

    /// <summary>Whether its reward was claimed.</summary>
    public bool ReceiveStatue { get; private set; }

    public void UpdateProgress(int more) => Progress += more;

    public void UpdateData()
    {
        if (Table is { Next: > 0 })
            (Table, Progress, ReceiveStatue) = (Utils.Table.Load<DRTask>(Table.Next), 0, false);
    }

    public void UpdateStatue(bool isClaimed)
    {
        ReceiveStatue = isClaimed;
        UpdateData();
    }
}
