using Gloamfield.Server.Shop;

namespace Gloamfield.Server.Offers.Bank;

/// <summary>Orders the piggy bank by its row alone.</summary>
public sealed class BuyBank(Store store) : Handler<int, UserBank>(CallNames.rpc_bank_buy)
{
    public override UserBank Handle(Player player, int bankId)
    {
        store.Order(player, OrderType.GoldenPig, bankId);
        return player.Get<UserBank>();
    }
}
