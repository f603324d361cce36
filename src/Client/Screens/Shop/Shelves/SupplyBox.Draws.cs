/*
 * Takes a click on a chest's card through to the ceremony. Paid draws enter by PurchaseShop and
 * film draws by OnClickAdsBtn; both check the draws left and meet in StarBuy, which chooses the
 * request by the kind of chest. Every reply ends in Celebrate, which opens UIOpenBox and hands it
 * PurchaseShop and ComeBack, so drawing again from there takes the same path. Row must be set by
 * then, which WithRow sees to for the card's buttons.
 */
using Gloamfield.Shared.Schema;
using static Gloamfield.Client.Platform.ChannelLogic;
using static Gloamfield.Client.Platform.SDKDefine;

namespace Gloamfield.Client.Screens.Shop;

using CardBoxType = AnalyticsEvent.draw_CardData.CardBoxType;

// Opening the chest.
public sealed partial class SupplyBox
{
    private bool IsBarnChest => curtype == StoreType.NormalSupplyBox && index == 1;

    private bool IsFilmReady => Utils.TimeHelp.CurTime >= Global.GetChestFreeTime(Row, index);

    private string FilmPlace => IsBarnChest ? SDKDefine.AdType_ShopFreeNormalBox : SDKDefine.AdType_ShopFreeAdvancedBox;

    public void OnClickCostBtn() => PurchaseShop(1);

    public void OnClickCostTenBtn() => PurchaseShop(Chest.Ten);

    public void OnClickAdsBtn()
    {
        // Both are checked before the film, so that nobody watches one for a draw he can't have.
        if (IsFilmReady && HasDrawsLeft(1))
            Film.Before(FilmPlace, () => StarBuy(1, OpenBoxType.Ads));
    }

    /// <summary>Draws once or ten times, or shows the player what he is short of.</summary>
    public void PurchaseShop(int multip)
    {
        var (item, count) = Global.GetChestPrice(Row, multip);
        // Whatever is neither diamonds nor gold counts as payment by item.
        var payment = item switch { ItemIds.Diamonds => OpenBoxType.Gem, ItemIds.Gold => OpenBoxType.Gold, _ => OpenBoxType.Item };
        // The limit is asked first: a player with no draws left gets that tip, and the price is
        // not looked at.
        if (HasDrawsLeft(multip) && Global.IsEnough(item, count, LeaveCeremony))
            Stage.Begin(() => StarBuy(multip, payment));
    }

    private static void LeaveCeremony()
    {
        Utils.UI.DeleteUI(Const.Path.PrefabUI.UIOpenBox);
        Global.RefreshWalle();
    }

    /// <summary>A chest opens without a question, so the keys leave its price: an Enter too many must not draw again.</summary>
    private void ComeBack()
    {
        UpdatePage();
        Stage.Ui.Focus.MoveTo(odds);
    }

    private bool HasDrawsLeft(int draws)
    {
        var hasLeft = Global.GetChest(Row).DrawsLeft >= draws;
        if (!hasLeft)
            Utils.UI.OpenUITips("Tips_ReachMax");
        return hasLeft;
    }

    private Task StarBuy(int multip, OpenBoxType type)
    {
        var chest = Global.GetChest(Row);
        var request = new ReqSuperGacha { ShopId = Row.Id, Count = multip };
        // A plain chest gives one draw at a time, so multip is not passed on and Celebrate is told
        // 1.
        if (chest.IsPlain)
            return DrawFromPlainChest(type);
        // A running festival has its own request; the reply is handled alike but recorded under
        // another box type.
        return chest.Festival != null
            ? Global.PrcReceiveSuperGachaActivity(request, reply => Celebrate(reply.Rewards, multip, CardBoxType.LimitS, type))
            : Global.PrcBuySuperGacha(request, reply => Celebrate(reply.Rewards, multip, CardBoxType.S, type));
    }

    private Task DrawFromPlainChest(OpenBoxType type)
    {
        SDKDefine.SetReason(IsBarnChest ? SDKDefine.CR_ShopEquipD : SDKDefine.CR_ShopEquipHigh);
        return Global.PrcBuyNormalGacha(new ReqNormalGacha { ShopId = Row.Id, Free = type == OpenBoxType.Ads }, reply =>
        {
            Celebrate(reply.Rewards, 1, IsBarnChest ? CardBoxType.Silver : CardBoxType.Gold, type);
            ChannelLogic.GoogleEvent(GoogleRecordPoint.TreasureBox_buy,
                ("box_type", IsBarnChest ? "银宝箱" : "金宝箱"), ("buy_type", ChannelLogic.getOpenBoxType(type)));
        });
    }

    private void Celebrate(IEnumerable<string> drawn, int multip, CardBoxType box, OpenBoxType type)
    {
        // The ids arrive as text. ToList parses them here, so a malformed one throws before
        // anything is recorded or shown.
        var rewards = drawn.Select(int.Parse).ToList();
        // Turns the payment back into an item id for the ceremony, whose button for drawing again
        // takes its agreement from it. A film costs no item and falls to Nothing.
        var payment = type switch
        {
            OpenBoxType.Gem => ItemIds.Diamonds,
            OpenBoxType.Gold => ItemIds.Gold,
            OpenBoxType.Item => Row.ItemId,
            _ => Agreement.Nothing,
        };
        Global.MDEvent_DrawCard(multip, Row.ItemId, box, type, rewards);
        RedDotManage.Instance.UpdateRedHot(RedDotType.Shop);
        Utils.UI.OpenUI(Const.Path.PrefabUI.UIOpenBox, new Utils.UIParameter.UIOpenBox
        {
            table = Row, rewards = rewards, PaidWith = payment, Multip = multip, _CallBack = ComeBack, PuchaseShop = PurchaseShop,
        });
    }
}
