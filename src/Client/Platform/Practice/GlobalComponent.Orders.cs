using System.Globalization;
using Gloamfield.Shared.Schema.Protocol;
using static Gloamfield.Client.Platform.AnalyticsSetType;
using static Gloamfield.Client.Platform.AnalyticsUserProperties;

namespace Gloamfield.Client.State;

// Buying with money. The practice store asks the player, and the server hands over the goods.
public sealed partial class GlobalComponent
{
    private const string Cancelled = "Cancelled";

    /// <summary>Something was bought with money, and every cache knows it.</summary>
    public static event Action<OrderType>? OrderCompleted;

    /// <summary>What a screen calls when a price in money is clicked. It sees to the question, the order and the reports.</summary>
    /// <param name="offer">The row that the server is asked for.</param>
    /// <param name="productName">For reports: a kind of <see cref="SDKDefine"/>, or a shop row's name.</param>
    /// <param name="reason">For reports: why the goods come.</param>
    /// <param name="bought">Gets what this order gave, id to count. Not called when the player cancels or the server refuses.</param>
    public void BuyWithMoney(OrderType type, GameDataRowBase offer, string productName, string reason, Action<Dictionary<int, int>> bought)
    {
        var shopName = SDKDefine.ReportedName.OfProduct(productName);
        if (type != OrderType.BattlePass) // its screen reports the click that opens its preview
            ChannelLogic.ReportGoods(SDKDefine.GoogleRecordPoint.InappPurchases_BuyClick, offer.Id, productName);
        MDEvent_PurchasesClick(offer, productName);
        Stage.Begin(() => RpcCreateNewOrder(type, offer, offer.Id, Finish, shopName, reason));

        void Finish(bool isBought, string orderId, string failure)
        {
            if (!isBought)
            {
                MDEvent_PurchasesFailed(offer, orderId, shopName, failure);
                return;
            }

            MDEvent_PurchasesSucess(offer, orderId, productName);
            bought(new Dictionary<int, int>(cacheNewItem));
        }
    }

    /// <summary>The order alone. When it went through, <see cref="cacheNewItem"/> holds its rewards and no others.</summary>
    /// <param name="_payload">The id of the row.</param>
    /// <param name="_googleCallback">Hears whether it went through, the order's id, and else why not.</param>
    public async Task RpcCreateNewOrder(
        OrderType _type, GameDataRowBase _Table, int _payload, Action<bool, string, string> _googleCallback, string _shopName,
        string _reason = "")
    {
        var failure = Cancelled;
        OrderReply? order = null;
        if (await AskForConfirmation(_type, _Table))
        {
            SDKDefine.SetReason(_reason.Length > 0 ? _reason : SDKDefine.CR_RMG);
            cacheNewItem.Clear();
            var request = new OrderRequest(_type, _payload);
            order = await Ask(C_SMsg.rpc_order, request, failed: fault => failure = fault.Message);
        }

        if (order == null)
        {
            Utils.Debugger.Log($"{_shopName} was not bought: {failure}");
            _googleCallback(false, "", failure);
            return;
        }

        ReportPayment(_Table);
        TakeOrder(_type, order);
        _googleCallback(true, order.Order, "");
    }

    private static Task<bool> AskForConfirmation(OrderType type, GameDataRowBase offer)
    {
        var answer = new TaskCompletionSource<bool>(TaskCreationOptions.RunContinuationsAsynchronously);
        var (picture, name, price) = StoreProduct.Of(type, offer);
        var checkout = new UIPracticeStore.Checkout(picture, name, price, answer.SetResult);
        Utils.UI.OpenUI(Const.Path.PrefabUI.UIPracticeStore, checkout, Definition.UI.GroupName.Top);
        return answer.Task;
    }

    private void TakeOrder(OrderType type, OrderReply order)
    {
        foreach (var (message, json) in order.State)
        {
            if (!TakeMessage(message, json))
                Utils.Debugger.LogError($"An order has changed {message}, for which there is no cache");
        }

        if (Utils.TimeHelp.CurTime < UserInfo.OrderTime)
            Utils.TimeHelp.GetServerTime(UserInfo.OrderTime); // our clock lags a little, and nothing is owned before it was bought
        if (type == OrderType.MonthCard)
        {
            UpdateMonthCardPower();
            RefreshWalle(); // the cap of the energy
        }

        _GiftBagsUpdate?.Invoke(GiftBagsInfo); // every order counts towards their gifts
        OrderCompleted?.Invoke(type);
        RedDotManage.Instance.UpdateAll();
    }

    private void ReportPayment(GameDataRowBase offer)
    {
        ChannelLogic.GetIDByTable(offer, out var price);
        var now = Utils.TimeHelp.TimeToUTCFullString(Utils.TimeHelp.CurTime);
        if (StandaloneGame.Instance!.FirstRecharge)
            ChannelLogic.SetAnalyticsUserProperties(first_pay_time, now, user_set);
        ChannelLogic.SetAnalyticsUserProperties(last_pay_time, now, user_set);
        ChannelLogic.SetAnalyticsUserProperties(total_pay_amount, price.ToString(CultureInfo.InvariantCulture), user_add);
        ChannelLogic.SetAnalyticsUserProperties(total_pay_num, "1", user_add);
        Milestone_NewUserInappurchases(price);
    }
}
