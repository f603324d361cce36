namespace Gloamfield.Server.Shop;

/// <summary>One kind of thing that the <see cref="Store"/> sells for money.</summary>
public interface IOrder
{
    OrderType Type { get; }

    /// <summary>Hands over the product of a row. Refuses: IllegalShop when it is not on offer, AlreadyBought when used up.</summary>
    Sale Deliver(Player player, int id);
}
