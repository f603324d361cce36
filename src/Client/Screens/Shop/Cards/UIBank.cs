/*
 * Runs the piggy bank's screen in one of two modes: with DisplayData.IsAni only the counting
 * animation plays, otherwise UpdateData fills the normal view. UpdateData brings the bank in
 * Global up to date, then closes the screen or has Show draw it. A purchase, the _UserBankUpdate
 * event and the end of the countdown lead back to it, so what is shown comes from Global each
 * time.
 */
using System.Globalization;
using Gloamfield.Shared.Schema.Protocol;
using UserBank = Gloamfield.Shared.Schema.UserBank;

namespace Gloamfield.Client.Screens.Shop;

/// <summary>The piggy bank: how full battles have made it, and once it is full, the price of breaking it.</summary>
public sealed class UIBank : UIDisplay<Utils.UIParameter.UIBank>
{
    public SceneObject normal = null!;
    public UIBankAnimation ani = null!;
    public Label title = null!;
    public Label tips = null!;
    public Image icon = null!;

    /// <summary>How many times its price the bank is worth by now.</summary>
    public Label discount = null!;

    public BankBar fill = null!;
    public RewardStrip extraitem = null!;
    public SceneObject clock = null!;
    public CountdownCommon countdown = null!;
    public PriceButton BuyBtn = null!;

    private static GlobalComponent Global => ClientEntry.Global;

    public void OnClickCostBtn()
    {
        // The button carries the price even while the bank is filling, so a click then ends in a
        // tip instead of an order.
        if (!Global.CanBreakBank || Global.BankTable is not { } table)
        {
            Utils.UI.OpenUITips("GoldPig_TipsNotFull");
            return;
        }

        Global.BuyWithMoney(OrderType.GoldenPig, table, SDKDefine.GoldPig, SDKDefine.CR_GoldPig, _ =>
        {
            // The row was captured before the order, so the event names the bank that was bought,
            // whatever Global holds by now.
            ChannelLogic.SendAnalyticsEvent(AnalyticsEvent.goldPig, ("pig_type", $"{table.Id}"), ("pig_num", "1"));
            FinishBuy(Global.UserBankInfo);
            Global.ReportParticipation(Participation.Bank);
        });
    }

    public void FinishBuy(UserBank bank)
    {
        Utils.Game.PopRewardUI(Global.cacheNewItem);
        UpdateData();
    }

    /// <summary>Shows the bank that the player has now; after the last there is nothing to show.</summary>
    public void UpdateData()
    {
        Global.UpdateBank();
        // The countdown or a purchase may answer after the screen has gone; IsClosed keeps Show
        // from drawing on it then.
        if (Global.IsBankOver || Global.BankTable is not { } table)
            CloseSelf();
        else if (!IsClosed)
            Show(table, Utils.Table.Load<DRShop>(table.ShopID)!);
    }

    protected override void OnInitDisplay()
    {
        ChannelLogic.SendAnalyticsPageEvent(AnalyticsPage.Bank);
        // BankPopUp is due as long as this flag is set; clearing it here keeps the bank from being
        // opened again by it.
        Global.OpenBank = false;
        BuyBtn.OnClick = OnClickCostBtn;
        this.Listen(() => GlobalComponent._UserBankUpdate += FinishBuy, () => GlobalComponent._UserBankUpdate -= FinishBuy);

        var id = Global.UserBankInfo.BankId;
        ChannelLogic.ReportGoods(SDKDefine.GoogleRecordPoint.InappPurchases_show, id, SDKDefine.ReportedName.Bank);
        ChannelLogic.ReportOfferShown($"{id}", SDKDefine.ReportedName.Bank);
    }

    protected internal override void OnRefreshView()
    {
        normal.Active = !DisplayData.IsAni;
        if (DisplayData.IsAni)
            ani.InitInfo(null);
        else
            UpdateData();
    }

    private void Show(DRBank table, DRShop offer)
    {
        var isFull = Global.CanBreakBank;
        title.SetText(offer.Name);
        tips.SetText(isFull ? "GoldPig_Desc_Full" : "GoldPig_Unlock1Desc");
        icon.Picture = Stage.Pictures.Find(offer.Icon);
        // In decimal, so that the division keeps its fraction: 250 over a Base of 100 gives x2.5.
        // Halves round to the even digit, so 105 gives 1.05, then 1.0, and no label text.
        var times = Math.Round((decimal)Global.BankValue / table.Base, 1);
        discount.ShowWithin(times > 1 ? "x" + times.ToString("0.#", CultureInfo.InvariantCulture) : null);
        fill.Show(table, Global.BankValue);
        // The diamonds are listed at the row's End, what a full bank holds, and not at the present
        // value.
        extraitem.Show(table.Bonus.Prepend(new(Const.DiamondID, table.End)), isFull ? RewardState.Due : RewardState.ToCome);

        clock.Active = isFull;
        if (isFull)
        {
            countdown.Until(Global.UserBankInfo.EndTime, UpdateData);
            BuyBtn.ShowMoney(Utils.Game.GetGoodsPrice(offer));
        }
        else
        {
            BuyBtn.ShowWord(Utils.Game.GetGoodsPrice(offer));
        }
    }
}
