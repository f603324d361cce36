using Gloamfield.Shared.Schema;

namespace Gloamfield.Client.Screens.Shop;

/// <summary>The countdown of an offer.</summary>
public static class OfferClock
{
    /// <summary>Counts to its end. For an offer that has none it goes, with the pill that it lies in.</summary>
    public static void Follow(this CountdownCommon countdown, LimitGift gift, Action? ended = null)
    {
        countdown.Object.Parent!.Active = countdown.CountDown = gift.EndTime > 0;
        if (gift.EndTime > 0)
            countdown.Until(gift.EndTime, ended);
    }
}
