/*
 * Sells one pet at a time, for its fragments or for the price on the second button. SetData stores
 * the pet and the caller's callback, fills both buttons and opens the panel. Fragments and
 * diamonds go through Unlock, which sends a request, while money goes through BuyWithMoney; both
 * routes end in Finish, which reports the unlock, runs the callback and closes the panel.
 */
using Gloamfield.Shared.Schema;
using Gloamfield.Shared.Schema.Protocol;

namespace Gloamfield.Client.Screens.Growth;

/// <summary>The two ways to a new pet: its fragments, or a price in diamonds or money.</summary>
public sealed class UIPetLock : ComponentBase
{
    public Label tips = null!;
    public Image icon = null!;
    public PriceButton itemBtn = null!;
    public PriceButton price = null!;
    public UILogicButton cross = null!;

    private DRPet curtable = null!;
    private Action UpdatePage = null!;

    private static GlobalComponent Global => ClientEntry.Global;

    /// <summary>Opens it.</summary>
    /// <param name="unlocked">Called when the pet is the player's.</param>
    public void SetData(DRPet table, Action unlocked)
    {
        (curtable, UpdatePage, Object.Active) = (table, unlocked, true);
        icon.Picture = Stage.Pictures.Find(Figure.LargePet(table.Icon));
        tips.SetText("PetInfo_ImmediatelyUnlock", Utils.Text.GetLanguageText(table.Name));
        foreach (var (fragment, needed) in table.ActivateItem)
            itemBtn.ShowHeld(fragment, Global.GetOwned(fragment), needed);
        itemBtn.redDot.Active = MainRedDotFunction.Instance.PetUnlockRedDot(table.Id);

        // A pet without a diamond price is sold for money, at the price of its shop row; without a
        // row id, row 0 is asked for.
        if (PetGrowth.DiamondPrice(table) is { } diamonds)
            price.ShowCost(ItemIds.Diamonds, diamonds, Global.Diamond);
        else
            price.ShowMoney(Utils.Game.GetGoodsPrice(Utils.Table.Load<DRShop>(PetGrowth.ShopRowId(table) ?? 0)));
    }

    public void OnClickItemBtn() => Unlock(curtable.ActivateItem, PetGrowth.WithFragments, "道具");

    public void CostMoneyAndDdiamond()
    {
        // The same test as in SetData, so the click charges in the currency that the button shows.
        if (PetGrowth.DiamondPrice(curtable) is { } diamonds)
        {
            Unlock(new() { [ItemIds.Diamonds] = diamonds }, PetGrowth.WithDiamonds, "钻石");
            return;
        }

        Global.BuyWithMoney(OrderType.LockPet, curtable, SDKDefine.UnLockPet, SDKDefine.CR_PetUnLock, _ =>
        {
            ChannelLogic.GoogleEvent("GrowthFund_BuySuccess", ("name", $"{curtable.Id}"));
            Finish("内购");
        });
    }

    public void OnClickCloseBtn() => Object.Active = false;

    protected override void CpnAwake()
    {
        (itemBtn.OnClick, price.OnClick) = (OnClickItemBtn, CostMoneyAndDdiamond);
        itemBtn.IsAsking = price.IsAsking = true; // the panel itself is the question, for one pet after another
        cross.Clicked += OnClickCloseBtn;
    }

    /// <summary>
    /// The cost only decides here whether the request goes out; the request itself names the pet
    /// and the way of paying, not the amount. If CanPay refuses, nothing is sent and the panel
    /// stays open.
    /// </summary>
    private void Unlock(Dictionary<int, int> cost, int payment, string reportedAs)
    {
        var request = new ReqPetAction { Action = InventoryAction.PetActive, PetId = curtable.Id, Extra = payment };
        if (GrowthPrice.CanPay(cost, Const.Path.PrefabUI.UIPetInfo))
            Stage.Begin(() => Global.RqcGetPetInfo(request, () => Finish(reportedAs)));
    }

    private void Finish(string reportedAs)
    {
        ChannelLogic.SendAnalyticsEvent(AnalyticsEvent.PetActive, ("pet_name", curtable.Name), ("pet_active_type", reportedAs));
        // The caller's page reacts first, while the panel is still open over it.
        UpdatePage();
        Utils.UI.OpenUITips("PetInfo_TipsUnlockFinish");
        OnClickCloseBtn();
        Global.RefreshWalle();
        Stage.Begin(Global.PrcCreateLimitedGift); // there are offers for its stars and skins from now on
    }
}
