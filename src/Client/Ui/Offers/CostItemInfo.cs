using Gloamfield.Shared.Schema;
using static Gloamfield.Client.Platform.SDKDefine;

namespace Gloamfield.Client.Ui;

/// <summary>What <see cref="UICostCommon"/> shows of an item, or the two ways to more energy.</summary>
public sealed class CostItemInfo : ComponentBase
{
    public SceneObject item = null!;
    public ItemCommonPrefab icon = null!;
    public Label facts = null!;
    public Label desc = null!;
    public SceneObject physical = null!;
    public List<CostPhysicalnfo> physicalInfo = null!;

    /// <param name="table">None for energy.</param>
    /// <param name="shoptable">Its picture stands for the item's, if it has one.</param>
    public void InitInfo(DRItem? table, DRShop? shoptable, int num)
    {
        (item.Active, physical.Active) = (table != null, table == null);
        if (table == null)
        {
            ShowEnergy();
            return;
        }

        icon.UpdateItemData(table, num, isshowCount: false);
        if (shoptable is { Icon.Length: > 0 })
            icon.icon.Picture = Stage.Pictures.Find(shoptable.Icon);
        facts.Text = "×" + Utils.FormatCount(num);
        desc.SetText(table.Desc);
    }

    /// <summary>Energy has come: it flies to its counter, and the next refill has its price.</summary>
    public void PurchaseFinish(UserEnergeInfo info)
    {
        physicalInfo.ForEach(static offer => offer.InitInfo());
        var flight = new Utils.UIParameter.UIAwardAnimation { itemlist = [Utils.Table.Load<DRItem>(Const.EnergyID)!] };
        Utils.UI.OpenUI(Const.Path.PrefabUI.UIAwardAnimation, flight);
    }

    protected override void CpnAwake() =>
        this.Listen(() => GlobalComponent._EnergeInfoUpdate += PurchaseFinish, () => GlobalComponent._EnergeInfoUpdate -= PurchaseFinish);

    private void ShowEnergy()
    {
        physicalInfo.ForEach(static offer => offer.InitInfo());
        var page = AnalyticsPage.EnergyPurchase;
        ChannelLogic.SendAnalyticsPageEvent(page);
        ChannelLogic.SendAnalyticsEvent(
            AnalyticsEvent.GamePpropsPurchases_show, ("GamePpropsPageID", page.ID), ("GamePpropsPageName", page.Name));
        ChannelLogic.ReportFilmOffer(AdType_Energy);
    }
}
