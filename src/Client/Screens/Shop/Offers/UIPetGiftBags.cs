using Gloamfield.Engine.Templates;
using Gloamfield.Shared.Schema;

namespace Gloamfield.Client.Screens.Shop;

/// <summary>The skins that are on offer for one pet, which shows off the first of them. More than two scroll.</summary>
public sealed class UIPetGiftBags : UIDisplay<Utils.UIParameter.UIPetGiftBags>
{
    private const float MostHeight = 660; // two cards, and enough of the third to show that there are more

    public Figure model = null!;
    public ScrollView itemlist = null!;
    public Template pack = null!;

    public void OnClickPuchaseBtn(LimitGift gift) => ClientEntry.Global.BuyOffer(gift, SDKDefine.PetSkinGift, UpdatePage);

    protected override void OnInitDisplay()
    {
        ChannelLogic.SendAnalyticsPageEvent(AnalyticsPage.PetSkinGifts);
        var offers = DisplayData.giftlist.ConvertAll(static gift => new LimitedOffer(gift));
        foreach (var offer in offers)
            pack.Create<PetGiftBagsPrefab>(itemlist.Content.Object).UpdateViews(offer, OnClickPuchaseBtn, UpdatePage);
        ((UiRect)Transform).Refresh(); // the cards find their height
        itemlist.Rect.Height = Math.Min(itemlist.Content.Height, MostHeight);
        model.ShowPet(offers[0].Row.Icon);
    }

    private void UpdatePage()
    {
        DisplayData.UpdatePage?.Invoke();
        CloseSelf();
    }
}
