/*
 * Fits TierTrack to the passes, with progress counted in main levels won. Purchase only opens
 * purchaseBattlePass, and Buy runs when the player confirms there; the callback of the order then
 * redraws the page.
 */
using Gloamfield.Shared.Schema.Protocol;
using Gear = Gloamfield.Shared.Schema.Gear;

namespace Gloamfield.Client.Screens.Shop;

/// <summary>The passes for gear, pets and charms: each pays for every main level won.</summary>
public sealed class UILevelPack : TierTrack
{
    private static readonly string[] Colours = ["orange", "green", "purple"];

    public Bar slider = null!;
    public Label level = null!;
    public PurchaseBattlepass purchaseBattlePass = null!;

    protected override IEnumerable<TierStep> AllSteps => BattlePassPrefabItem.All;

    protected internal override void OnClickBackGround()
    {
        // An open purchase panel takes the click, and the page behind it stays.
        if (purchaseBattlePass.Object.Active)
            purchaseBattlePass.OnCloseBg();
        else
            CloseSelf();
    }

    protected override bool IsOpen(TierStep first) => ClientEntry.Global.IsUnlockBattlePass(first.table.Type);

    protected override bool ReportsClickOn(Gear tier) => tier == Gear.T2;

    protected override void OnInitDisplay()
    {
        base.OnInitDisplay();
        ChannelLogic.SendAnalyticsPageEvent(AnalyticsPage.LevelPass);
        // LevelNow at 13 gives 12 won; out of 100 normal levels the label reads 12/100 and the bar
        // stands at 0.12.
        var (passed, all) = (ClientEntry.Global.LevelNow - 1, Utils.Game.GetLevelTables(TableDefine.Level.LevelType.Normal).Count);
        level.Text = $"{passed}/{all}";
        slider.Amount = (float)passed / all;
    }

    protected override void ShowBanner()
    {
        // Types count from 1 and the array from 0, so a type above 3 needs a colour added or the
        // index is out of range.
        banner.Paint(Colours[curtype - 1], $"cards/pass-{curtype}");
        banner.titleLabel.SetText(ShopTable(Gear.T1).Name);
    }

    protected override void Purchase(Gear tier, DRShop offer)
    {
        purchaseBattlePass.SetData(fundlist, tier, Buy, Utils.Game.GetGoodsPrice(offer));

        void Buy() => ClientEntry.Global.BuyWithMoney(OrderType.BattlePass, offer, offer.Name, "", _ => UpdatePage());
    }
}
