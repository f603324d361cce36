/*
 * Draws one basket in a recycled grid and passes clicks to the model's buy action. UpdateViews
 * stores the model, works out what is left, and lets that choose the reward state, the stock label
 * and the price button. The click handlers are attached once and read the stored model, so they
 * follow whichever basket was drawn last.
 */
using Gloamfield.Client.Screens.Hub;

namespace Gloamfield.Client.Screens.Shop;

/// <summary>The card of a basket, in the colour of its quality.</summary>
public sealed class GiftBagPrefabItem : RecyclerBaseItem
{
    public Image Frame = null!;
    public Image picture = null!;

    /// <summary>What it is worth, in percent of its price.</summary>
    public Label discount = null!;

    public RewardStrip itemlist = null!;
    public PriceButton price = null!;
    public Label left = null!;
    public UILogicButton checkbtn = null!;

    private GiftBagPrefabModel data = null!;

    /// <summary>The bag of chance in it, if there is one.</summary>
    private DRItem? checktable;

    public override void UpdateViews(RecyclerBaseModel model)
    {
        data = (GiftBagPrefabModel)model;
        var basket = data.table;
        // Each text holds an item id and a count, so "7_3" stands for 3 of item 7. An id that came
        // twice would throw here.
        var rewards = basket.AwardDisplay.Select(static text => EntryText.Read(text, '_')).ToDictionary(pair => pair[0], pair => pair[1]);
        var remaining = ClientEntry.Global.GetGiftBagsLeft(basket);
        Frame.Picture = Stage.Pictures.Find("ui/card-" + QualityFrame.ColourOf(basket.Quality));
        picture.Picture = Stage.Pictures.Find("shop/basket-" + QualityFrame.ColourOf(basket.Quality));
        // A free basket has no price to compare with, so it gets no percentage, and neither does
        // one with a discount of 0.
        discount.ShowWithin(basket.Discount > 0 && !Baskets.IsFree(basket) ? $"{basket.Discount}%" : null);
        itemlist.Show(rewards, remaining > 0 ? RewardState.ToCome : RewardState.Claimed);
        // With several bags of chance the last one counts. The check button shows only when one is
        // found, which is why its handler can rely on checktable.
        checktable = rewards.Keys.Select(Utils.Table.Load<DRItem>).LastOrDefault(static item => item?.Type == (int)ItemType.RandomEquip);
        checkbtn.Object.Active = checktable != null;
        left.Show(remaining > 0 ? Utils.Text.GetLanguageText("Basket_Left", remaining) : null);
        ShowPrice(basket, isLeft: remaining > 0);
    }

    public void OnClickPurchaseBtn() => data.OnClickEevent(data.table);

    public void OnClickCheckBtn() => UICheckContent.Show(checktable!.DropId, checktable.Name, checktable.Icon);

    protected override void CpnAwake()
    {
        price.OnClick = OnClickPurchaseBtn;
        checkbtn.Clicked += OnClickCheckBtn;
    }

    private void ShowPrice(DRGiftBag basket, bool isLeft)
    {
        // Sold out goes before free: a free basket that is used up shows neither the dot nor the
        // film, and reports no film offer.
        price.redDot.Active = isLeft && Baskets.IsFree(basket);
        if (!isLeft)
        {
            price.ShowSoldOut();
        }
        else if (Baskets.IsFree(basket))
        {
            price.ShowFilm();
            ChannelLogic.ReportFilmOffer(BasketPeriod.Of(basket.Type).FilmPlace);
        }
        else
        {
            // The basket's price is the id of a shop row, which holds the real product and its
            // store id.
            var product = Utils.Table.Load<DRShop>(basket.Price)!;
            price.ShowMoney(Utils.Game.GetGoodsPrice(product));
            ChannelLogic.ReportOfferShown(product.GoogleId, SDKDefine.ReportedName.Baskets);
        }
    }
}
