using Gloamfield.Shared.Schema;

namespace Gloamfield.Client.Screens.Shop;

/// <summary>The way to an offer from the screen where it is of use. It is there only while one stands.</summary>
public sealed class OfferTag : Component
{
    public UILogicButton button = null!;
    public Image giftIcon = null!;
    public CountdownCommon giftcountdown = null!;

    private Action? _clicked;

    /// <param name="gifts">It shows the first.</param>
    public void Show(List<LimitGift> gifts, Action clicked)
    {
        (Object.Active, _clicked) = (gifts.Count > 0, clicked);
        if (gifts is not [var first, ..])
            return;
        giftIcon.Picture = Stage.Pictures.Find(new LimitedOffer(first).Row.Icon);
        giftcountdown.Follow(first, ended: () => Object.Active = false);
    }

    protected override void OnWoken() => button.Clicked += () => _clicked?.Invoke();
}
