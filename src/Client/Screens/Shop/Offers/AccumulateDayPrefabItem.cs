/*
 * Pairs a table step with the player's order total to give its state and its box on the track.
 */
namespace Gloamfield.Client.Screens.Shop;

/// <summary>A gift for so many orders, as it stands for the player.</summary>
public sealed class AccumulateDayPrefabItem(DRTopUpAccumulate step)
{
    public static IEnumerable<AccumulateDayPrefabItem> All =>
        ClientEntry.Global.GetTopUpAccumulate().Select(static step => new AccumulateDayPrefabItem(step));

    /// <summary>
    /// Claimed is tested first, since the total still reaches the step afterwards. For a step of 5,
    /// a total of 4 is to come and 5 is due.
    /// </summary>
    public RewardState State =>
        ClientEntry.Global.GiftBagsInfo.GetRewards.Contains(step.Id) ? RewardState.Claimed
        : ClientEntry.Global.GiftBagsInfo.TopUpAccumulate >= step.TopUp ? RewardState.Due
        : RewardState.ToCome;

    public TrackBox OnTrack => new(step.TopUp, State, Picture: Utils.Table.Load<DRItem>(step.Reward.Keys.Last())?.Icon);
}
