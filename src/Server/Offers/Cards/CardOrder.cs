using Gloamfield.Server.Energy;
using Gloamfield.Server.Shop;

namespace Gloamfield.Server.Offers.Cards;

/// <summary>A month card. It ends at midnight, so it pays once for each of its days; renewing it loses none of them.</summary>
public sealed class CardOrder : IOrder
{
    public OrderType Type => OrderType.MonthCard;

    public Sale Deliver(Player player, int id)
    {
        var row = player.Tables.Row<DRMonth>(id);
        var cards = player.Get<MonthCards>();
        Refuse.If(cards.Running(id, player.Now)?.CanRenew(row, player.Now) == false, err.AlreadyBought);

        EnergyState.Refill(player); // the time until now counts under the old cap
        var card = cards.MonthCardList.FirstOrDefault(card => card.CardId == id);
        if (card == null)
            cards.MonthCardList.Add(card = new MonthCard { CardId = id });
        card.BuyTime = player.Now;
        card.EndTime = Days.Start(Math.Max(card.EndTime, player.Now), row.Duration);
        player.Goods.Grant(row.PurchaseReward);
        return new Sale(row.Price, cards, player.Get<UserEnergeInfo>());
    }
}
