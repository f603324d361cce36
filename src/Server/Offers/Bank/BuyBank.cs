using Gloamfield.Server.Shop;

namespace Gloamfield.Server.Offers.Bank;

/// <summary>Orders the piggy bank by its row alone.</summary>
[Call(CallNames.rpc_bank_buy)]
public sealed class BuyBank(Store store) : ICall<int, UserBank>
{
    public UserBank Handle(Player player, int bankId)
    {
        store.Order(player, OrderType.GoldenPig, bankId);
        return player.Get<UserBank>();
    }
}
