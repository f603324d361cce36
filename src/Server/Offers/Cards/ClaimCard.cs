namespace Gloamfield.Server.Offers.Cards;

/// <summary>Hands over what a running month card pays today.</summary>
[Call(CallNames.rpc_month_card_award)]
public sealed class ClaimCard : ICall<int, MonthCards>
{
    public MonthCards Handle(Player player, int cardId)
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
