/*
 * Looks for the card among those running now, refuses with Unpurchase when there is none, and
 * grants the row's DailyReward if IsDue allows; AwardTime then keeps the moment of the claim.
 */
namespace Gloamfield.Server.Offers.Cards;

/// <summary>Hands over what a running month card pays today.</summary>
public sealed class ClaimCard() : Handler<int, MonthCards>(CallNames.rpc_month_card_award)
{
    public override MonthCards Handle(Player player, int cardId)
    {
        var row = player.Tables.Row<DRMonth>(cardId);
        var cards = player.Get<MonthCards>();
        var card = cards.Running(cardId, player.Now) ?? throw new CallRefused(err.Unpurchase);
        Refuse.Unless(card.IsDue(player.Now), err.AlreadyRecieved);

        card.AwardTime = player.Now;
        player.Goods.Grant(row.DailyReward);
        return cards;
    }
}
