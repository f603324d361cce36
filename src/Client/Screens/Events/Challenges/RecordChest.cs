using Gloamfield.Shared.Schema;
using RewardState = Gloamfield.Client.Ui.RewardState;

namespace Gloamfield.Client.Screens.Events;

/// <summary>One of the three chests of a trial or of the Special of the Day, as the player's records leave it.</summary>
/// <param name="Number">1 to 3.</param>
public sealed record RecordChest(DRLevel Level, int Number, ChallengeProgress? Records)
{
    public RewardState State => LevelGoals.IsClaimed(Number, Records) ? RewardState.Claimed
        : LevelGoals.IsReached(Level, Number, Records) ? RewardState.Due
        : RewardState.ToCome;

    public int Goal => Level.PresentsTime[Number - 1];

    public Dictionary<int, int> Rewards => LevelGoals.Chest(Level, Number);

    /// <summary>What claims it.</summary>
    public ChallengeGainArgs Request => new() { LevelId = Level.Id, LevelGain = Number };

    /// <summary>Those that have a goal.</summary>
    public static List<RecordChest> Of(DRLevel level, ChallengeProgress? records) =>
        [.. level.PresentsTime.Take(LevelGoals.Chests).Select((_, index) => new RecordChest(level, index + 1, records))];

    public static bool AnyDue(DRLevel level, ChallengeProgress? records) =>
        Of(level, records).Exists(static chest => chest.State == RewardState.Due);
}
