namespace Gloamfield.Server.Offers.LimitedGifts;

/// <summary>The offers without an end can be had anew each day.</summary>
public sealed class OfferState : State<LimitGifts>
{
    protected override void NewDay(Player player, LimitGifts offers, Turn turn)
    {
        foreach (var gift in offers.LimitGifts_.Values.Where(gift => gift.EndTime == 0))
            gift.BuyTimes = 0;
    }
}
