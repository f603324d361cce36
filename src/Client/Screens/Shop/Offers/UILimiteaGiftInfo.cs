/*
 * Fills the card for one gift at a time. InitInfo reads the gift through LimitedOffer, then sets
 * the artwork, texts, rewards, countdown and price button. It runs again for each gift that
 * UILimitedGiftBag goes on to, so it also clears the discount and old price left by the one
 * before. An offer of kind AdMaterial takes its button from ShowFilm instead of a money price.
 */
using Gloamfield.Shared.Schema;
using static Gloamfield.Client.Screens.Shop.UILimitedGiftBag;

namespace Gloamfield.Client.Screens.Shop;

/// <summary>The card of one limited offer, in the colour of its style. The finer styles show what it saves.</summary>
public sealed class UILimiteaGiftInfo : Component
{
    public Image card = null!;
    public Image picture = null!;
    public Label titleLabel = null!;
    public Label lineLabel = null!;
    public RewardStrip itemlist = null!;
    public CountdownCommon countdown = null!;
    public Label Discount = null!;
    public PriceButton price = null!;

    // For the offer that costs a film

    public SceneObject adObj = null!;
    public SceneObject cardTips = null!;
    public Label remainNum = null!;

    /// <summary>On: not again today.</summary>
    public Toggle toggle = null!;

    private static GlobalComponent Global => ClientEntry.Global;

    /// <param name="callBack">Called when it is bought or runs out.</param>
    public void InitInfo(LimitGift gift, Action callBack)
    {
        var offer = new LimitedOffer(gift);
        var style = (GiftUIType)offer.Row.GiftUIType;
        card.Picture = Stage.Pictures.Find(style switch
        {
            GiftUIType.Purple => "ui/card-purple",
            GiftUIType.Orange => "ui/card-orange",
            _ => "ui/card-blue",
        });
        picture.Picture = Stage.Pictures.Find(offer.Row.Banner_Pic);
        titleLabel.SetText(offer.Row.Name);
        lineLabel.SetText(offer.Row.Desc);
        itemlist.Show(offer.Contents);
        countdown.Follow(gift, callBack);
        // Assigned rather than added, so the handler of the gift shown before is replaced and a
        // click buys only this one.
        price.OnClick = () => Global.BuyOffer(gift, SDKDefine.LimitGift, callBack);

        // GiftUIType rises from Normal = 1, so Purple and Orange count as reduced. Discounts is a
        // fraction: 0.3 is shown as -30%.
        var isReduced = style > GiftUIType.Normal;
        Discount.ShowWithin(isReduced ? $"-{Utils.FormatNumber(offer.Row.Discounts * 100)}%" : null);
        adObj.Active = cardTips.Active = offer.Kind == LimitGiftsType.AdMaterial;
        if (adObj.Active)
            ShowFilm();
        else
            price.ShowMoney(offer.Price);
        price.SetOldPrice(isReduced ? "$" + Utils.FormatNumber(offer.Row.OriginalPrice) : null);
    }

    protected override void OnWoken() => toggle.Changed += OnChangeValue;

    /// <summary>
    /// Keeps the time instead of a flag, so that the choice lapses by itself when the day changes;
    /// 0 takes it back.
    /// </summary>
    private static void OnChangeValue(bool on) => Global.AdEquipLimitGift = on ? Utils.TimeHelp.CurTime : 0;

    private void ShowFilm()
    {
        price.ShowFilm();
        remainNum.SetText("DailyGoldMissionBuyTimes", Global.MaterialFilmsLeft);
        // Set silently because OnChangeValue would otherwise stamp the current time merely because
        // the card was shown.
        toggle.SetSilently(!Utils.TimeHelp.AnotherDay(Global.AdEquipLimitGift));
        ChannelLogic.ReportFilmOffer(SDKDefine.AdType_EquipMat);
    }
}
