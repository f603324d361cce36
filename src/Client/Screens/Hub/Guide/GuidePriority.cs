namespace Gloamfield.Client.Screens.Hub;

/// <summary>Beside a <see cref="GuideTrigger"/> of several steps: each time its screen opens, only one of them is announced.</summary>
public sealed class GuidePriority : Component
{
    /// <summary>The unfinished step of the highest priority, or 0.</summary>
    public int GetPriorityGuide() => Get<GuideTrigger>()!.guideID
        .Where(static id => !ClientEntry.Global.GuideComplete(id))
        .Select(Utils.Table.Load<DRGuide>)
        .Where(static row => row is { Priority: >= 0 })
        .MaxBy(static row => row!.Priority)?.Id ?? 0;
}
