using Gloamfield.Engine.Templates;
using Gloamfield.Shared.Schema;

namespace Gloamfield.Client.Screens.Shop;

/// <summary>The skins that are on offer for one pet, which shows off the first of them.</summary>
public sealed class UIPetGiftBags : UIDisplay<Utils.UIParameter.UIPetGiftBags>
{
    public Figure model = null!;
    public SceneObject itemlist = null!;
    public Template pack = null!;

    public void OnClickPuchaseBtn(LimitGift gift) => ClientEntry.Global.BuyOffer(gift, SDKDefine.PetSkinGift, UpdatePage);

    protected override void OnInitDisplay()
    {
        ChannelLogic.SendAnalyticsPageEvent(AnalyticsPage.PetSkinGifts);
        var offers = DisplayData.giftlist.ConvertAll(static gift => new LimitedOffer(gift));
        foreach (var offer in offers)
            pack.Create<PetGiftBagsPrefab>(itemlist).UpdateViews(offer, OnClickPuchaseBtn, UpdatePage);
        model.ShowPet(offers[0].Row.Icon);
    }

    private void UpdatePage()
    {
        DisplayData.UpdatePage?.Invoke();
        CloseSelf();
    }
}
