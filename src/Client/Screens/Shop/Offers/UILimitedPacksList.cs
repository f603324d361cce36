/*
 * Shows one entry for each Row.Group among the listed offers and leads from there to the window
 * that sells the group. OnInitDisplay builds the entries, and a click on one calls OpenLimitGifts,
 * which picks the window by IsChoice. This bubble then closes, so the opener's UpdatePage is
 * handed on to the new window.
 */
using Gloamfield.Engine.Templates;
using static Gloamfield.Client.Util.Const.Path;
using static Gloamfield.Client.Util.Utils;

namespace Gloamfield.Client.Screens.Shop;

/// <summary>A bubble at the battle page's entry, with the offers that stand. A choice of three is one line.</summary>
public sealed class UILimitedPacksList : UIDisplay<UIParameter.UILimitedPacksList>
{
    public Bubble entrylist = null!;
    public Template entry = null!;

    public void OpenLimitGifts(LimitedOffer offer)
    {
        // The entry carries only the first offer of its group, as DistinctBy dropped the others,
        // so the whole group is gathered again here.
        var group = ClientEntry.Global.ListedOffers.Where(other => other.Row.Group == offer.Row.Group)
            .Select(static other => other.Gift).ToList();
        if (offer.IsChoice)
            UI.OpenUI(PrefabUI.UIOptionalPacks, new UIParameter.UIOptionalPacks { giftlist = group, _callBack = DisplayData.UpdatePage });
        else
            UI.OpenUI(PrefabUI.UILimitedGiftBag,
                new UIParameter.UILimitedGiftBag { giftlist = group, UpdataPage = DisplayData.UpdatePage });
        CloseSelf();
    }

    protected internal override void OnClickBackGround() => CloseSelf();

    protected override void OnInitDisplay()
    {
        foreach (var offer in ClientEntry.Global.ListedOffers.DistinctBy(static offer => offer.Row.Group))
            entry.Create<LimitPackEntryPrefab>(entrylist.Object).UpdateViews(offer, OpenLimitGifts, ended: CloseSelf);
        entrylist.PointAt(DisplayData.root);
    }
}
