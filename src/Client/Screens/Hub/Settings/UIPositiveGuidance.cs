namespace Gloamfield.Client.Screens.Hub;

/// <summary>Asks the player what he thinks of the game, and leads to its page in the store. It promises nothing for it.</summary>
public sealed class UIPositiveGuidance : UIDisplay
{
    public UILogicButton gotoBtn = null!;
    public UILogicButton later = null!;

    public void OnClickGoTo() => ChannelLogic.JumpStore();

    /// <summary>Claims the thanks for a rating. The screen has no button for it.</summary>
    public void OnClickReward() => ClientEntry.Global.PrcUpEvaluateReward(null);

    protected override void OnInitDisplay()
    {
        gotoBtn.Clicked += OnClickGoTo;
        later.Clicked += CloseSelf;
        this.Listen(() => GlobalComponent._RewardNotice += OnRewardUpdate, () => GlobalComponent._RewardNotice -= OnRewardUpdate);
    }

    private void OnRewardUpdate(Dictionary<int, int> reward)
    {
        Utils.Game.PopRewardUI(reward);
        CloseSelf();
    }
}
