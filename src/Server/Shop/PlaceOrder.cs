namespace Gloamfield.Server.Shop;

/// <summary>The one call behind every button that shows a price in money.</summary>
public sealed class PlaceOrder(Store store) : Handler<OrderRequest, OrderReply>(CallNames.rpc_order)
{
    public override OrderReply Handle(Player player, OrderRequest request) => store.Order(player, request.Type, request.Id);
}
