/*
 * Delivers a pet order, where the id names the pet and its price comes from the shop row found
 * through it. The Kennel unlocks the pet, and a push carries the full list.
 */
using Gloamfield.Server.Shop;

namespace Gloamfield.Server.Pets;

/// <summary>A pet that diamonds do not buy.</summary>
public sealed class PetOrder : IOrder
{
    public OrderType Type => OrderType.LockPet;

    public Sale Deliver(Player player, int id)
    {
        var row = player.Tables.Row<DRPet>(id);
        var product = player.Tables.Row<DRShop>(PetGrowth.ShopRowId(row) ?? throw new CallRefused(err.IllegalShop));
        var kennel = new Kennel(player);
        Refuse.If(kennel.Has(row), err.AlreadyBought);

        kennel.Welcome(row);
        player.Push(GameNoticeCode.PetUpdate, kennel.All);
        return new Sale(product.Price);
    }
}
