/*
 * Shows which chest comes next and claims it once its goal is reached. The next chest is looked up
 * through RealBoxIndex each time, so the page keeps no position of its own. Both claim buttons end
 * in RequestBox, which makes the call, opens the reward popup and then brings list and details up
 * to date. The popup is given LeaveWhenDone, which closes the page unless another chest is due.
 */
using static Gloamfield.Client.Util.Utils.StringKey.Battle;

namespace Gloamfield.Client.Screens.Hub;

/// <summary>The chests of the main levels in their order, and what is in the next one. A film doubles it.</summary>
public sealed partial class UIChapterBox : UIDisplay
{
    private const float SlideTime = 0.3f;

    public RecyclerListAdapter itemlist = null!;
    public RewardStrip awardlist = null!;
    public Label desc = null!;
    public Label condition = null!;

    /// <summary>Both ways to claim.</summary>
    public SceneObject receiveBtn = null!;

    public UILogicButton claim = null!;
    public AdWatchLimit adLimit = null!;

    private static GlobalComponent Global => ClientEntry.Global;

    /// <summary>None when all are claimed.</summary>
    private static ChapterData? Next => Global.chapterList.ElementAtOrDefault(Global.RealBoxIndex);

    public void OnClickReceiveBtn() => Stage.Begin(() => RequestBox(isdouble: 0));

    public void OnClickDoubleReceiveBtn()
    {
        // The limit is checked before the film starts, so nobody watches one for a claim that is
        // not allowed.
        if (Global.HasAddChapterBoxAd())
            Film.Before(SDKDefine.AdType_LevelBoxDouble, () => RequestBox(isdouble: 1));
    }

    protected override void OnInitDisplay()
    {
        ChannelLogic.SendAnalyticsPageEvent(AnalyticsPage.ChapterBoxes);
        claim.Clicked += OnClickReceiveBtn;
        adLimit.Get<UILogicButton>()!.Clicked += OnClickDoubleReceiveBtn;
        UpdateItemList(seconds: 0);
        UpdateData();
    }

    /// <summary>Whoever has collected all that was due wants to go on.</summary>
    private void LeaveWhenDone()
    {
        if (!IsClosed && Next?.State != RewardState.Due)
            CloseSelf();
    }

    /// <summary>An empty row at each end lets the first and the last chest stand in the middle.</summary>
    private void UpdateItemList(float seconds)
    {
        var blank = new ChapterBoxPrefabModel(null);
        itemlist.SetItems([blank, .. Global.chapterList.Select(static box => new ChapterBoxPrefabModel(box)), blank]);
        // The leading blank shifts chests by one: index 4 stands in row 5. With all 30 claimed,
        // Min(31, 30) stops at the last chest instead of the blank behind it.
        itemlist.ScrollTo(Math.Min(Global.RealBoxIndex + 1, Global.chapterList.Count), viewShare: 0.5f, rowShare: 0.5f, seconds);
    }

    internal void UpdateData()
    {
        // With all claimed, the last chest stays on show as claimed, so the list must hold at
        // least one.
        var box = Next ?? Global.chapterList[^1];
        var isDue = box.State == RewardState.Due;
        desc.SetText("ChapterBox_Holds", box.LevelTable.Id, box.Index + 1);
        awardlist.Show(Next == null ? box.Reward : Global.Keepsakes.Exchange(box.Reward), box.State);
        receiveBtn.Active = isDue;
        condition.Object.Parent!.Active = !isDue;
        condition.SetText(Next == null ? MissionBox_Got : MissionBox_Condition_Get, box.Goal);
        if (isDue)
            ChannelLogic.ReportFilmOffer(SDKDefine.AdType_LevelBoxDouble);
    }

    private async Task RequestBox(int isdouble)
    {
        // The chest is kept from before the call, because Next may already mean the following one
        // when the picture and the report are made. A null answer ends the claim without a popup.
        if (Next is not { } box || await Global.RpcLevelBox(isdouble) == null)
            return;
        if (isdouble > 0)
            Global.AddAchChapterBoxAdTimes();
        Utils.Game.PopRewardUI(Global.cacheNewItem, LeaveWhenDone, box.PictureOf(isOpen: true));
        ChannelLogic.SendAnalyticsEvent(
            AnalyticsEvent.Chapterchests,
            ("reason", "领取奖励"), ("Chapterchests_name", $"{box.LevelTable.Id}"), ("Chapterchests_id", $"{box.Index}"));
        RedDotManage.Instance.UpdateRedHot(RedDotType.ChapterBox);
        // The page may have closed during the call; the popup and the red dot are still served,
        // but its own views are left alone.
        if (IsClosed)
            return;
        adLimit.InitInfo();
        UpdateItemList(SlideTime);
        UpdateData();
    }
}
