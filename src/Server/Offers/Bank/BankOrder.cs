/*
 * Delivers a piggy bank order: the bank must be the player's current one, not yet bought, full and
 * still in time. Its End in diamonds and its bonus are granted, and the same UserBank then moves
 * on.
 */
using Gloamfield.Server.Shop;

namespace Gloamfield.Server.Offers.Bank;

/// <summary>Breaks the full piggy bank and sets up the next, if there is one.</summary>
public sealed class BankOrder : IOrder
{
    public OrderType Type => OrderType.GoldenPig;

    public Sale Deliver(Player player, int id)
    {
        var row = player.Tables.Row<DRBank>(id);
        var bank = player.Get<UserBank>();
        Refuse.Unless(bank.BankId == id, err.IllegalShop);
        Refuse.If(bank.BuyTime > 0, err.AlreadyBought);
        Refuse.Unless(bank.IsFull(row), err.PreNotFinish);
        Refuse.Unless(bank.CanBreak(row, player.Now), err.OutDate);

        player.Goods.Grant(ItemIds.Diamonds, row.End);
        player.Goods.Grant(row.Bonus);
        // After bank 3 comes row 4, at its own Start and with no deadline; without a next row,
        // BuyTime marks the bank as bought.
        if (player.Tables.Find<DRBank>(id + 1) is { } next)
            (bank.BankId, bank.Value, bank.EndTime) = (next.Id, next.Start, 0);
        else
            bank.BuyTime = player.Now;
        return new Sale(player.Tables.Row<DRShop>(row.ShopID).Price, bank);
    }
}
