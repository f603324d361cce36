using Gear = Gloamfield.Shared.Schema.Gear;

namespace Gloamfield.Client.Screens.Shop;

/// <summary>What growth funds and passes share: a tab for each, and on it a ladder with a free tier and two that are for sale.</summary>
public abstract class TierTrack : UIDisplay
{
    public Banner banner = null!;
    public TabBar toggleList = null!;
    public Ladder ladder = null!;
    public PriceButton Gear1Btn = null!;
    public PriceButton Gear2Btn = null!;

    private List<List<TierStep>> TableData = [];

    /// <summary>The fund or pass that is shown.</summary>
    public int curtype => fundlist[0].table.Type;

    /// <summary>Its steps.</summary>
    protected List<TierStep> fundlist => TableData[toggleList.Chosen];

    /// <summary>Those of all tabs, in their order.</summary>
    protected abstract IEnumerable<TierStep> AllSteps { get; }

    public void OnClickPurchaseBtn(Gear tier)
    {
        if (ReportsClickOn(tier))
            ChannelLogic.GoogleEvent(SDKDefine.GoogleRecordPoint.GrowthFund_BuyClick, ("name", ShopTable(tier).Name));
        if (fundlist[0].Owns(tier))
            Utils.UI.OpenUITips("Tips_DailyStoreBought");
        else
            Purchase(tier, ShopTable(tier));
    }

    public void UpdatePage()
    {
        if (IsClosed)
            return;
        for (var tab = 1; tab < toggleList.tabs.Length; tab++)
            toggleList[tab].Object.Active = tab < TableData.Count && IsOpen(TableData[tab][0]);
        toggleList.Object.Active = toggleList.tabs.Count(static tab => tab.Object.Active) > 1;
        ShowBanner();
        ShowPrice(Gear1Btn, Gear.T1);
        ShowPrice(Gear2Btn, Gear.T2);
        ladder.Show(fundlist.ConvertAll(static step => step.UpdateData()));
    }

    /// <summary>Whether the tab that begins with this step is there yet.</summary>
    protected abstract bool IsOpen(TierStep first);

    /// <summary>Whether analytics hear of a click on this tier's price.</summary>
    protected abstract bool ReportsClickOn(Gear tier);

    protected abstract void ShowBanner();

    protected abstract void Purchase(Gear tier, DRShop offer);

    protected DRShop ShopTable(Gear tier) => Utils.Table.Load<DRShop>(fundlist[0].table.ShopId(tier))!;

    protected override void OnInitDisplay()
    {
        TableData = [.. AllSteps.GroupBy(static step => step.table.Type, static (_, steps) => steps.ToList())];
        toggleList.Changed += OnClickToggle;
        ladder.CellClicked += (step, lane) => fundlist[step].OnClickIconBtn(Tiers.All[lane], UpdatePage);
        Gear1Btn.OnClick = () => OnClickPurchaseBtn(Gear.T1);
        Gear2Btn.OnClick = () => OnClickPurchaseBtn(Gear.T2);
        this.Listen(() => GlobalComponent._RewardNotice += OnRewardUpdate, () => GlobalComponent._RewardNotice -= OnRewardUpdate);
    }

    protected internal override void OnRefreshView() => UpdatePage();

    private void OnRewardUpdate(Dictionary<int, int> rewards) => Utils.Game.PopRewardUI(rewards);

    private void OnClickToggle(int tab)
    {
        UpdatePage();
        ladder.ScrollToDue();
    }

    private void ShowPrice(PriceButton button, Gear tier)
    {
        if (fundlist[0].Owns(tier))
            button.ShowWord(Utils.Text.GetLanguageText("LevelInvest_PurchasedText"));
        else
            button.ShowMoney(Utils.Game.GetGoodsPrice(ShopTable(tier)));
    }
}
