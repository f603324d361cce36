/*
 * Draws the track from AdTotalInfo, which decides what is reached, due or taken. _steps keeps the
 * rows in the order the ladder shows them, so a clicked index leads straight back to its row. A
 * reward is claimed by the click itself, while a privilege first opens info and is unlocked from
 * there; both redraw the page only when the callback of their request runs.
 */
using AdvertisementTotal = Gloamfield.Shared.Schema.AdvertisementTotal;

namespace Gloamfield.Client.Screens.Shop;

/// <summary>The track of watched films: a reward at every step, and at some a privilege for good.</summary>
public sealed class UIAdCumulative : UIDisplay
{
    private const int RewardLane = 0;
    private const int PrivilegeLane = 1;

    public Ladder ladder = null!;
    public Bar slider = null!;
    public Label progress = null!;
    public Label lineLabel = null!;
    public AdCumulativeInfo info = null!;

    private List<DRAdCumulative> _steps = [];

    private static AdvertisementTotal Track => ClientEntry.Global.AdTotalInfo;

    protected internal override void OnClickBackGround()
    {
        // Step is null while the bubble is hidden, so the first click closes an open bubble and
        // only the next one leaves the page.
        if (info.Step != null)
        {
            info.Hide();
            return;
        }

        CloseSelf();
        ClientEntry.Global.RpcOfferwallChange();
    }

    protected override void OnInitDisplay()
    {
        ChannelLogic.SendAnalyticsPageEvent(AnalyticsPage.FilmTrack);
        _steps = [.. Utils.Table.LoadAll<DRAdCumulative>()];
        ladder.CellClicked += OnClickCell;
        ladder.list.Scrolled += info.Hide;
        info.OnClickUnlock = Unlock;
    }

    protected internal override void OnRefreshView()
    {
        info.Hide();
        ShowProgress();
        ladder.Show(_steps.ConvertAll(static step => new AdCumulativePrefabItem(step).OnLadder));
    }

    /// <summary>How far it is from the last step reached to the next.</summary>
    private void ShowProgress()
    {
        // Find and FindLast rely on rows sorted by AdNumber. With 12 films watched, a last step at
        // 10 and a next one at 15 whose ShowAdNumber is 5, the bar shows 2/5 and the label gets 3.
        // Once all are reached, the bar is full.
        var last = _steps.FindLast(Track.HasReached)?.AdNumber ?? 0;
        var next = _steps.Find(static step => !Track.HasReached(step));
        var (done, whole) = next == null ? (last, last) : (Track.Times - last, next.ShowAdNumber);
        // Max avoids a division by zero when the table is empty.
        slider.Amount = (float)done / Math.Max(1, whole);
        progress.Text = $"{done}/{whole}";
        if (next == null)
            lineLabel.SetText(_steps.Exists(Track.IsDue) ? "MissionBox_Get" : "MissionBox_Got");
        else
            lineLabel.SetText("AdPrivilege_Tips", next.AdNumber - Track.Times);
    }

    private void OnClickCell(int index, int lane)
    {
        var step = _steps[index];
        if (lane == RewardLane)
            Claim(step);
        else if (info.Step == step)
            info.Hide();
        else
            info.InitInfo(step, ladder.list.RowAt(index)!.Get<LadderRung>()!.CellOf(PrivilegeLane)[0].Transform);
    }

    private void Claim(DRAdCumulative step) => ClientEntry.Global.RepReceiveAdTotal(step.Id, iskey: false, _callBack: () =>
    {
        OnRefreshView();
        Utils.Game.PopRewardUI(step.Reward);
    });

    /// <summary>
    /// Reward and privilege share the step's id, and iskey tells them apart. The attribute goes to
    /// heroModel before the redraw.
    /// </summary>
    private void Unlock(DRAdCumulative step) => ClientEntry.Global.RepReceiveAdTotal(step.Id, iskey: true, _callBack: () =>
    {
        var privilege = Utils.Table.Load<DRKeyEvolved>(step.Privilege)!;
        ClientEntry.Global.heroModel.UpdateEvolvedData(privilege.Attribute);
        OnRefreshView();
        Utils.UI.OpenUITips(privilege.Effect);
    });
}
