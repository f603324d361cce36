/*
 * Draws one offer with its contents, countdown and price, and leaves buying and expiry to the
 * caller's actions.
 */
using Gloamfield.Shared.Schema;

namespace Gloamfield.Client.Screens.Shop;

/// <summary>The card of a skin and what comes with it.</summary>
public sealed class PetGiftBagsPrefab : Component
{
    public Label title = null!;
    public Label desc = null!;
    public RewardStrip contents = null!;
    public CountdownCommon timeLeft = null!;
    public PriceButton price = null!;

    public void UpdateViews(LimitedOffer offer, Action<LimitGift> OnClickPuchaseBtn, Action ended)
    {
        title.SetText(offer.Row.Name);
        desc.SetText(offer.Row.Desc);
        contents.Show(offer.Contents);
        timeLeft.Follow(offer.Gift, ended);
        price.ShowMoney(offer.Price);
        // Set rather than added, so filling the card again replaces the old offer's handler.
        price.OnClick = () => OnClickPuchaseBtn(offer.Gift);
    }
}
