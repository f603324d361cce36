namespace Gloamfield.Server.Shop;

/// <summary>The one call behind every button that shows a price in money.</summary>
[Call(CallNames.rpc_order)]
public sealed class PlaceOrder(Store store) : ICall<OrderRequest, OrderReply>
{
    public OrderReply Handle(Player player, OrderRequest request) => store.Order(player, request.Type, request.Id);
}
