/*
 * Fills one line from an offer and hands its click and its end back to the list that made it.
 */
namespace Gloamfield.Client.Screens.Shop;

/// <summary>A line in the list of offers.</summary>
public sealed class LimitPackEntryPrefab : Component
{
    public UILogicButton button = null!;
    public Image icon = null!;
    public Label offerName = null!;
    public CountdownCommon countdown = null!;

    public void UpdateViews(LimitedOffer offer, Action<LimitedOffer> OnClickEntryBtn, Action ended)
    {
        icon.Picture = Stage.Pictures.Find(offer.Row.Icon);
        offerName.SetText(offer.Row.Name);
        countdown.Follow(offer.Gift, ended);
        // Each call adds another handler, so fill a line only once.
        button.Clicked += () => OnClickEntryBtn(offer);
    }
}
