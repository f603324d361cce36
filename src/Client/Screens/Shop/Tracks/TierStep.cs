using Gear = Gloamfield.Shared.Schema.Gear;

namespace Gloamfield.Client.Screens.Shop;

/// <summary>A step of a growth fund or a pass as it stands for the player: what its three rewards show, and what a click does.</summary>
public abstract class TierStep(ITieredStep row)
{
    public ITieredStep table => row;

    public abstract bool IsReached { get; }

    /// <summary>Something of it can be claimed.</summary>
    public bool IsDue => IsReached && Tiers.All.Any(tier => Owns(tier) && !HasClaimed(tier));

    /// <summary>Says that a tier has to be bought first.</summary>
    protected abstract string LockedTip { get; }

    /// <summary>A click on what is not reached yet tells about the reward, and not why it can't be claimed.</summary>
    protected virtual bool TellsAhead => false;

    /// <summary>What reports call a tier.</summary>
    public static string NameOf(Gear tier) => tier == Gear.Free ? "免费" : tier == Gear.T1 ? "低级" : "高级";

    public abstract bool Owns(Gear tier);

    public abstract bool HasClaimed(Gear tier);

    public LadderStep UpdateData() => new($"{row.require}", IsReached, [.. Tiers.All.Select(Cell)]);

    public void OnClickIconBtn(Gear tier, Action claimed)
    {
        var obstacle = !Owns(tier) ? LockedTip : !IsReached ? "Tips_LevelNotEnough" : HasClaimed(tier) ? "Tips_RewardAlreadyGot" : null;
        if (obstacle != null)
        {
            Utils.UI.OpenUITips(obstacle);
            return;
        }

        Claim(tier, () =>
        {
            ChannelLogic.SendAnalyticsEvent(
                AnalyticsEvent.GrowthFunds, ("GrowthFunds_type", NameOf(tier)), ("reason", "领取"), ("GrowthFunds_Get", $"{row.Id}"));
            ClientEntry.Global.ReportParticipation(Participation.Fund);
            claimed();
        });
    }

    protected abstract void Claim(Gear tier, Action claimed);

    private LadderCell Cell(Gear tier)
    {
        var state = HasClaimed(tier) ? RewardState.Claimed : IsReached ? RewardState.Due : RewardState.ToCome;
        return new(row.Presents(tier), state, IsLocked: !Owns(tier)) { Answers = IsReached || !TellsAhead };
    }
}
