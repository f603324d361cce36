using Gloamfield.Shared.Schema;

namespace Gloamfield.Client.Screens.Events;

/// <summary>A trial in the list.</summary>
public sealed class ChallengePrefabModel(DRLevel level, bool isLocked) : RecyclerBaseModel
{
    public DRLevel Table => level;

    /// <summary>Its main level is still to be passed.</summary>
    public bool IsLocked => isLocked;

    /// <summary>None until it has been fought.</summary>
    public ChallengeProgress? Records => ClientEntry.Global._ChallengeInfo.Data.GetValueOrDefault(level.Id);

    public bool IsWon => Records is { LevelDone: > 0 };
}
