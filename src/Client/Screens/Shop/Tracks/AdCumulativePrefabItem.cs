using AdvertisementTotal = Gloamfield.Shared.Schema.AdvertisementTotal;

namespace Gloamfield.Client.Screens.Shop;

/// <summary>A step of the film track as it stands for the player: its reward, and beside it a privilege or nothing.</summary>
public sealed class AdCumulativePrefabItem(DRAdCumulative step)
{
    public LadderStep OnLadder => new($"{step.AdNumber}", Track.HasReached(step), Reward, Privilege);

    private static AdvertisementTotal Track => ClientEntry.Global.AdTotalInfo;

    private LadderCell Reward => new(step.Reward, State(Track.HasClaimed(step)));

    private LadderCell Privilege => Utils.Table.Load<DRKeyEvolved>(step.Privilege) is { } row
        ? new([], State(Track.HasUnlocked(step)), Text: Utils.Text.GetLanguageText(row.Name), Picture: row.Icon)
        : new([], RewardState.ToCome);

    private RewardState State(bool isTaken) =>
        isTaken ? RewardState.Claimed : Track.HasReached(step) ? RewardState.Due : RewardState.ToCome;
}
