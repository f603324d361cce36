/*
 * Shows a purchase reward and lets its state decide what the single button says and does.
 * Subclasses supply the reward row, its state, the claim call and the analytics name.
 * OnInitDisplay draws everything once; a click then goes to a tip, to Take or to the shop, and
 * both of the latter close the screen.
 */
using Gloamfield.Client.Screens.Hub;
using Gloamfield.Shared.Schema;
using RewardState = Gloamfield.Client.Ui.RewardState;

namespace Gloamfield.Client.Screens.Shop;

/// <summary>A reward for purchases. Its one button leads to the shop until it is earned, and then claims it.</summary>
public abstract class PurchaseRewardScreen<TParameter> : UIDisplay<TParameter> where TParameter : Utils.UIParameter.UIRefillSkip, new()
{
    public Label lineLabel = null!;
    public RewardStrip awardlist = null!;
    public UILogicButton skipbtn = null!;

    protected abstract DRAward? curtable { get; }

    protected abstract OnceStateType State { get; }

    /// <summary>What analytics are told of a claim.</summary>
    protected abstract string Claimed { get; }

    /// <summary>
    /// Null means that the claim did not succeed, and Take then shows no reward.
    /// </summary>
    protected abstract Task<UserInfo?> Claim(DRAward reward);

    protected override void OnInitDisplay()
    {
        // Without a reward row the button gets no handler, so the steps behind it can count on
        // having one.
        if (curtable is not { } reward)
            return;
        lineLabel.SetText(reward.Desc);
        awardlist.Show(reward.Content, State == OnceStateType.ActiveUnclaimed ? RewardState.Due : RewardState.ToCome);
        skipbtn.Clicked += () => OnSkipBtn(reward);
        var (word, face) = State switch
        {
            OnceStateType.ActiveUnclaimed => ("FirstPayReward_ClaimReward", "ui/button-claim"),
            OnceStateType.Received => ("Btn_Task_Taken", "ui/button-disabled"),
            _ => ("FirstPayReward_GoToShop", "ui/button-primary"),
        };
        skipbtn.SetText(word, replace: true);
        skipbtn.face!.Picture = Stage.Pictures.Find(face);
    }

    private void OnSkipBtn(DRAward reward)
    {
        // The state is read again at the click, not kept from when the screen was drawn.
        if (State == OnceStateType.Received)
            Utils.UI.OpenUITips("Btn_Task_Taken");
        else if (State == OnceStateType.ActiveUnclaimed)
            Stage.Begin(() => Take(reward));
        else
            GoToShop();
    }

    private void GoToShop()
    {
        // The parameter's Skip may be absent; the screen then just closes.
        DisplayData.Skip?.Invoke((int)UIMain.PageType.Shop, 0);
        CloseSelf();
    }

    private async Task Take(DRAward reward)
    {
        if (await Claim(reward) != null)
        {
            ChannelLogic.SendAnalyticsEvent(Claimed);
            Utils.Game.PopRewardUI(reward.Content);
        }

        // Closes after a failed claim too, so the button never stands with an outdated word.
        CloseSelf();
    }
}
