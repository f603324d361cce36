namespace Gloamfield.Client.Screens.Hub;

/// <summary>Marks the control that steps of the tutorial point at, or something around it.</summary>
public sealed class GuideTrigger : Component
{
    /// <summary>Rows of the Guide table.</summary>
    public int[] guideID { get; set; } = [];

    /// <summary>It keeps quiet: the code announces its steps.</summary>
    public bool ExternalTrigger { get; set; }

    protected override void OnStarted()
    {
        if (!ExternalTrigger)
            Array.ForEach(Get<GuidePriority>()?.GetPriorityGuide() is > 0 and var first ? [first] : guideID, Announce);
    }

    private void Announce(int id)
    {
        if (Utils.Table.Load<DRGuide>(id) is not { } step || ClientEntry.Global._Wallet.Level < step.OpenRank)
            return;
        if (step is { AutoPlay: true, Delay: > 0 })
            ClientEntry.Scheduler!.SchedulerTrigger(step.Delay, this, _ => ClientEntry.Guide.AddCheckGuideID(id, Object));
        else
            ClientEntry.Guide.AddCheckGuideID(id, Object);
    }
}
