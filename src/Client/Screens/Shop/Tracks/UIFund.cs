/*
 * Gives TierTrack the steps of the funds and the parts that differ: when a tab opens, the banner
 * and the purchase. A click on a price goes through OnClickPurchaseBtn in TierTrack, which calls
 * Purchase only for a tier not owned yet; the order starts at once, and its callback redraws the
 * page.
 */
using Gloamfield.Shared.Schema.Protocol;
using Gear = Gloamfield.Shared.Schema.Gear;

namespace Gloamfield.Client.Screens.Shop;

/// <summary>The growth funds. They follow each other, and their tree grows with the player.</summary>
public sealed class UIFund : TierTrack
{
    protected override IEnumerable<TierStep> AllSteps => FundPrefabItem.All;

    protected override bool IsOpen(TierStep first) => first.IsReached;

    /// <summary>
    /// A click on T1 is reported only until it is owned, one on T2 even afterwards.
    /// </summary>
    protected override bool ReportsClickOn(Gear tier) => tier == Gear.T2 || !fundlist[0].Owns(tier);

    protected override void OnInitDisplay()
    {
        // The base fills the table that fundlist and ShopTable read, so it has to run before the
        // offers are reported.
        base.OnInitDisplay();
        ChannelLogic.SendAnalyticsPageEvent(AnalyticsPage.Fund);
        foreach (var tier in (Gear[])[Gear.T1, Gear.T2])
            ChannelLogic.ReportOfferShown(ShopTable(tier).GoogleId, $"基金{(int)tier}挡");
        ChannelLogic.GoogleEvent(SDKDefine.GoogleRecordPoint.GrowthFund_show);
    }

    protected override void ShowBanner()
    {
        banner.Paint("green", $"cards/fund-{curtype}");
        banner.titleLabel.SetText(ShopTable(Gear.T1).Name);
        banner.lineLabel.SetText("Fund_Desc", ClientEntry.Global._Wallet.Level);
    }

    protected override void Purchase(Gear tier, DRShop offer)
    {
        ClientEntry.Global.BuyWithMoney(OrderType.Fund, offer, offer.Name, "", _ =>
        {
            ChannelLogic.SendAnalyticsEvent(
                AnalyticsEvent.GrowthFunds, ("GrowthFunds_type", TierStep.NameOf(tier)), ("reason", "开通"), ("GrowthFunds_Get", ""));
            UpdatePage();
            ChannelLogic.GoogleEvent(SDKDefine.GoogleRecordPoint.GrowthFund_BuySuccess, ("name", offer.Name));
            ClientEntry.Global.ReportParticipation(Participation.Fund);
        });
    }
}
