/*
 * Shows the tree as a recycled list, opens a card beside the clicked node and sends the unlock
 * request. A click stores the talent in _chosen and opens the card at once or after a scroll; the
 * card's button leads to OnClickUnlockBtn, and the reply to Celebrate, which redraws the list.
 * Nodes are reused by other rows, so the page remembers the talent and finds its node again with
 * NodeOf whenever it needs one. SetOpen alone changes isshow, which keeps the default button in
 * step with the card.
 */
using Gloamfield.Client.Screens.Hub;
using Gloamfield.Client.Screens.Shop;
using Gloamfield.Shared.Schema;

namespace Gloamfield.Client.Screens.Growth;

/// <summary>The talent tree, climbed from the bottom: plain talents for gold on the left, key talents for crystals on the right.</summary>
public sealed class TalentPage : BaseMainPage
{
    private const float ScrollSeconds = 0.4f;
    /// <summary>
    /// Longer than ScrollSeconds, so that the card opens once the scroll is over; scrolling closes
    /// an open card.
    /// </summary>
    private const float OpenAfterScroll = 0.47f;
    private const float Roomy = 390; // further from the middle a node's card would meet the top bar or the menu

    public RecyclerGridAdapter talentlist = null!;
    public TalentInfo info = null!;
    public OfferTag limitgift = null!;

    /// <summary>The talent whose card is open or was last, and whether it is.</summary>
    private Talent _chosen;

    private bool isshow;

    public override UIMain.PageType CurPage => UIMain.PageType.Talent;

    private static GlobalComponent Global => ClientEntry.Global;

    private static DataTable<DREvolved> evolvedlist => Utils.Table.LoadAll<DREvolved>();

    /// <summary>The node of a step, while it is in view. Beyond the last step there is only the head of the tree.</summary>
    public TalentNode? NodeOf(int id, bool isKey = false) =>
        id <= evolvedlist.Count && talentlist.List.RowAt(LineOf(id))?.Get<TalentPrefabItem>() is { } step
            ? isKey ? step.keyEvolved : step.node
            : null;

    public override void OnSelected() => RefreshPage();

    public override void OnUncovered() => UpdateLimitGift();

    public override void OpenFor(int step)
    {
        // If the next node is out of view, or the tree is finished, no card opens.
        if (step == Lessons.BuyTalent && NodeOf(Global._EvolveInfo.Commons + 1) is { } next)
            OnClickIconBnt(next);
    }

    public override void HidePage()
    {
        base.HidePage();
        CloseWindom();
    }

    public void RefreshPage()
    {
        // The list needs its rows before SkipTalent can place them, and the card closes last
        // because its node may have moved.
        UpdateTalentList();
        SkipTalent(seconds: 0);
        CloseWindom();
        UpdateLimitGift();
    }

    /// <summary>Nobody is sold crystals once all key talents are learned.</summary>
    public void UpdateLimitGift()
    {
        var areNeeded = evolvedlist.Any(static row => row.KeyEVO > 0 && !TalentTree.IsLearned(row, isKey: true, Global._EvolveInfo));
        var isOpen = areNeeded && Global.FuncUnLock(Function.TalentGift);
        limitgift.Show(isOpen ? Global.GetLimitGift(LimitGiftsType.Talent) : [], OnClickTalentGift);
    }

    public void OnClickTalentGift() => Global.OpenLimitedGifts(LimitGiftsType.Talent, part: 0, UpdateLimitGift);

    public void CloseWindom()
    {
        SetOpen(false);
        info.OnCloseWindom();
    }

    protected override void OnWoken()
    {
        info.OnClickUnlock = OnClickUnlockBtn;
        talentlist.List.Scrolled += CloseWindom;
        talentlist.List.Clicked += CloseWindom;
        this.Listen(() => GlobalComponent._WalletUpdate += WalletUpdate, () => GlobalComponent._WalletUpdate -= WalletUpdate);
        this.Listen(() => GlobalComponent._ItemListUpdate += ItemsUpdate, () => GlobalComponent._ItemListUpdate -= ItemsUpdate);
    }

    /// <summary>The head of the tree is line 0, and talent 1 the last.</summary>
    private static int LineOf(int id) => evolvedlist.Count + 1 - id;

    private static void Report(Talent talent)
    {
        var id = $"{talent.Row.Id}";
        var name = talent.IsKey ? talent.Look.Name : id;
        ChannelLogic.SendAnalyticsEvent(
            AnalyticsEvent.talent, ("talent_id", id), ("talent_name", name), ("talent_type", talent.IsKey ? "特殊" : "普通"));
        ChannelLogic.GoogleEvent(SDKDefine.GoogleRecordPoint.evolve_success, ("evolve_name", name));
        if (!talent.IsKey)
            return;
        ChannelLogic.SetAnalyticsUserProperties("max_specialevolve_id", id, "user_set");
        Global.Milestone_NewUserSpecialTalent();
        ChannelLogic.SetAnalyticsUserProperties("max_evolve_id", id, "user_set");
    }

    private void WalletUpdate(UserWallet wallet) => MeansChanged();

    private void ItemsUpdate(Dictionary<int, long> counts) => MeansChanged();

    private void MeansChanged()
    {
        // The dot is refreshed even while another page is shown; the list can wait, since
        // RefreshPage rebuilds it when this page is selected.
        RedDotManage.Instance.UpdateRedHot(RedDotType.Talent);
        if (Main.curPage != CurPage)
            return;
        UpdateTalentList();
        if (isshow)
            KeepCardOpen();
    }

    /// <summary>The list has dealt out its rows anew, so the card's talent may be shown by another node.</summary>
    private void KeepCardOpen()
    {
        talentlist.Rect.Refresh();
        // The talent has left the view, so the card has nothing to point at.
        if (NodeOf(_chosen.Row.Id, _chosen.IsKey) is not { } node)
        {
            CloseWindom();
            return;
        }

        SetOpen(true);
        info.UpdateInfo(node);
    }

    private void UpdateTalentList(Talent? justLearned = null)
    {
        // DefaultIfEmpty puts in a 0 when no step has a key talent, so that the first and last
        // entries below exist. Both ids are then 0, and no step draws a key track.
        var keys = evolvedlist.Where(static row => row.KeyEVO > 0).Select(static row => row.Id).DefaultIfEmpty().ToList();
        talentlist.SetItems(evolvedlist.Append<DREvolved?>(null).Reverse().Select(row => new TalentPrefabModel
        {
            table = row,
            OnClickIconBnt = OnClickIconBnt,
            firstID = keys[0],
            lastID = keys[^1],
            JustLearned = justLearned?.Row == row ? justLearned : null,
        }));
    }

    /// <summary>
    /// Before the first talent is learned Commons is 0, and LineOf(0) would be one past the last
    /// line; the minimum of 1 keeps to the bottom step.
    /// </summary>
    private void SkipTalent(float seconds) => ScrollTo(Math.Max(1, Global._EvolveInfo.Commons), seconds);

    private void ScrollTo(int id, float seconds) => talentlist.ScrollTo(LineOf(id), viewShare: 0.5f, rowShare: 0.5f, seconds);

    private void OnClickIconBnt(TalentNode node)
    {
        // Read before CloseWindom clears isshow. A second click on the same talent therefore only
        // closes its card.
        var wasOpen = isshow && _chosen == node.Talent;
        talentlist.List.Stop();
        // Drops an opening that still waits for an earlier scroll, which would otherwise show a
        // card after this click.
        ClearTween();
        CloseWindom();
        _chosen = node.Talent;
        if (!wasOpen)
            OpenWindom(node);
    }

    private void OpenWindom(TalentNode node)
    {
        // Close enough to the middle, the card opens at once; further out, the row is scrolled
        // there first.
        if (MathF.Abs(node.Transform.Position.Y) < Roomy)
        {
            RefreshInfo();
            return;
        }

        ScrollTo(_chosen.Row.Id, ScrollSeconds);
        AutoKillTweener(Stage.Tweens.Pause(OpenAfterScroll).InRealTime().OnDone(RefreshInfo));
    }

    private void RefreshInfo()
    {
        // After the pause the player may have left the page, or the row may have a new node, so
        // both are checked again.
        if (Main.curPage != CurPage || NodeOf(_chosen.Row.Id, _chosen.IsKey) is not { } node)
            return;
        SetOpen(true);
        info.InitInfo(node);
    }

    /// <summary>Enter opens the next talent's card, and on an open card it pays.</summary>
    private void SetOpen(bool isOpen)
    {
        isshow = isOpen;
        if (NodeOf(Global._EvolveInfo.Commons + 1) is { } next)
            next.button.IsDefault = !isOpen && next.Talent.IsOffered;
    }

    /// <param name="para">1 after a film, else 0.</param>
    private void OnClickUnlockBtn(int para)
    {
        // Copied, because another node may be chosen before the reply comes. A film, with para 1,
        // skips the check of the price.
        var talent = _chosen;
        if (para == 0 && !Global.IsEnough(talent.Price.Item, talent.Price.Count))
            return;
        CloseWindom();
        Stage.Begin(() => Global.PrcUpEvolve(talent.Row.Id, OnUnlocked, para));

        void OnUnlocked(bool isUnlocked)
        {
            if (para > 0)
                Global.AddTalentAdTimes();
            Celebrate(talent);
        }
    }

    private void Celebrate(Talent talent)
    {
        Report(talent);
        Utils.Sound.PlaySound(Audio.AudioIDType.TalentUnlock);
        UpdateTalentList(talent);
        UpdateLimitGift();
        // A plain talent moves the climb up, so the list follows it; a key talent leaves Commons
        // as it was and gets a tip instead.
        if (talent.IsKey)
            Utils.UI.OpenUITips("Tips_Unlock");
        else
            SkipTalent(ScrollSeconds);
    }
}
