/*
 * Turns an order into goods, bookkeeping and a reply. The IOrder of the requested type delivers
 * first and names the price, so a refused delivery books nothing. Then the account, gift bags and
 * progress are updated and the listeners told, before the reply gathers the changed states as
 * text.
 */
using System.Globalization;

namespace Gloamfield.Server.Shop;

/// <summary>The practice store: it hands over what would cost money, takes none, and keeps the books as if it had.</summary>
public sealed class Store(ServerOptions options)
{
    private const int NotReached = (int)OnceStateType.NotActive;
    private const int ToClaim = (int)OnceStateType.ActiveUnclaimed;

    public void RequireOpen() => Refuse.Unless(options.PracticeStore, err.NotOpen);

    public OrderReply Order(Player player, OrderType type, int id)
    {
        RequireOpen();
        // At most one IOrder may have a given type, as SingleOrDefault throws on a second.
        var order = player.Features.All<IOrder>().SingleOrDefault(order => order.Type == type) ?? throw new CallRefused(err.BadInput);
        var sale = order.Deliver(player, id);

        Book(player, sale.Price);
        foreach (var listener in player.Features.All<IOrderListener>())
            listener.Ordered(player, sale.Price);

        var number = player.Progress.Count(TaskMainType.PurchaseCount, Period.Lifetime);
        // DistinctBy drops a state that the sale already lists, since ToDictionary throws on a
        // repeated name.
        var changed = sale.Changed.Append(player.Get<UserInfo>()).Append(player.Get<GiftBags>()).DistinctBy(state => state.Descriptor);
        return new OrderReply($"{player.Id[..8]}-{number}", changed.ToDictionary(state => state.Descriptor.Name, state => $"{state}"));
    }

    /// <summary>Makes the next reward for topping up claimable once the player's orders add up to it.</summary>
    public static void CheckTopUpReward(Player player)
    {
        var account = player.Get<UserInfo>();
        // An award without a row gives null here, which compares as false, so the state stays.
        if (account.RechargeAward is { State: NotReached } offered
            && account.RechargeAmount >= player.Tables.Find<DRAward>(int.Parse(offered.AwardId, CultureInfo.InvariantCulture))?.Recharge)
            offered.State = ToClaim;
    }

    private static void Book(Player player, float price)
    {
        var account = player.Get<UserInfo>();
        account.OrderTime = player.Now;
        account.RechargeAmount = MathF.Round(account.RechargeAmount + price, 2);
        if (account.FirstPurchase == NotReached)
            account.FirstPurchase = ToClaim;
        // Comes after the sum has grown: 4.99 booked on 5.00 is checked as 9.99.
        CheckTopUpReward(player);

        player.Get<GiftBags>().TopUpAccumulate++;
        player.Progress.Raise(TaskMainType.PurchaseCount);
    }
}
