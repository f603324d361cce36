using Gloamfield.Client.Screens.Events;

namespace Gloamfield.Client.Ui;

public sealed partial class MainRedDotFunction
{
    /// <summary>A chest of some trial can be claimed.</summary>
    public bool ChallengeBoxRedDot() => Global._ChallengeInfo.Data.Any(static trial =>
        Utils.Table.Load<DRLevel>(trial.Key) is { } level && RecordChest.AnyDue(level, trial.Value));
}
