/*
 * Links to the community and social pages, stores the toggle's choice, and pays a one-time diamond
 * reward. OnReceiveBtn asks for the payment; then ShowThanks plays the award and records the
 * claim, or, for one already paid, NoteClaim records it alone. The reward row is shown only while
 * FollowUsRedDot holds.
 */
namespace Gloamfield.Client.Screens.Hub;

/// <summary>Leads to where players meet outside the game, and thanks for the visit once.</summary>
public sealed class UIFollowUs : UIDisplay
{
    public Toggle toggle = null!;
    public ItemCommonPrefab item = null!;
    public UILogicButton receive = null!;
    public UILogicButton community = null!;
    public UILogicButton social = null!;

    private static GlobalComponent Global => ClientEntry.Global;

    private static int Diamonds => Const.GetTableConst(TableDefine.ConstType.FollowUsDiamonds);

    public void OnClickGoTo()
    {
        ChannelLogic.SendAnalyticsEvent(AnalyticsEvent.followUs_click);
        ChannelLogic.OpenURL(StandaloneGame.Instance!.CommunityUrl);
        CloseSelf();
    }

    /// <summary>
    /// Shared with the settings screen, so the visit is reported under the same event.
    /// </summary>
    public void OnClickFeedBack() => UISetup.OnClickSocialPage();

    public void OnClickToggle(bool isOn) => Global.FollowUpNoPopSevenDay = isOn;

    /// <summary>The game may have ended between the server's payment and its own note of it.</summary>
    public void OnReceiveBtn() => Global.RpcClientReward(
        new() { [$"{Const.DiamondID}"] = $"{Diamonds}" }, $"FollowUs:{Const.DiamondID}", ShowThanks, paidBefore: NoteClaim);

    /// <summary>
    /// Switches the item's parent, so whatever shares that row goes with the item.
    /// </summary>
    protected internal override void OnRefreshView() => item.Object.Parent!.Active = MainRedDotFunction.Instance.FollowUsRedDot();

    protected override void OnInitDisplay()
    {
        ChannelLogic.SendAnalyticsPageEvent(AnalyticsPage.FollowUs);
        Global.FollowUpTime = Utils.TimeHelp.CurTime;
        // Set before the handler is added, so opening the screen does not write the choice back.
        toggle.SetSilently(Global.FollowUpNoPopSevenDay);
        toggle.Changed += OnClickToggle;
        item.UpdateData(Const.DiamondID, Diamonds);
        item.IsReceive(isreceive: true, isreceived: false);
        receive.Clicked += OnReceiveBtn;
        community.Clicked += OnClickGoTo;
        social.Clicked += OnClickFeedBack;
    }

    private void ShowThanks()
    {
        var flight = new Utils.UIParameter.UIAwardAnimation { itemlist = [Utils.Table.Load<DRItem>(Const.DiamondID)!] };
        Utils.UI.OpenUI(Const.Path.PrefabUI.UIAwardAnimation, flight);
        NoteClaim();
    }

    /// <summary>
    /// The claim is recorded first, because the dot and the row are both worked out from the claim
    /// count.
    /// </summary>
    private void NoteClaim()
    {
        Global.ReceiveFollowUs();
        RedDotManage.Instance.UpdateRedHot(RedDotType.FollowUs);
        OnRefreshView();
    }
}
