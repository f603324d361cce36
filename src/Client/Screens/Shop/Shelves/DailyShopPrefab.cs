using Gloamfield.Engine.Motion;

namespace Gloamfield.Client.Screens.Shop;

/// <summary>One place of a shelf. Showing a price also settles what a click on it does, so the two cannot disagree.</summary>
public sealed partial class DailyShopPrefab : RecyclerBaseItem
{
    private const float DoubleClickTime = 0.4f;
    private const float TurnTime = 0.3f;

    public Image Bg = null!;
    public Label Name = null!;

    /// <summary>A deal's goods.</summary>
    public ItemCommonPrefab? item;

    /// <summary>A pack's gold or diamonds, which tell what they are.</summary>
    public UILogicButton? heap;

    public Image? Icon;

    public Label? Num;
    public Label Discount = null!;
    public PriceButton price = null!;

    private Action? _buy;
    private Tween _rest;

    public DailyShopPrefabModel data { get; private set; } = null!;

    private static GlobalComponent Global => ClientEntry.Global;

    public override void UpdateViews(RecyclerBaseModel model)
    {
        data = (DailyShopPrefabModel)model;
        price.redDot.Active = false;
        if (data.table != null)
            ShowPack(data.table);
        else
            ShowDeal(data.daily!);
    }

    /// <summary>A gift is handed over without a question, so the second half of a double click would already take the next one.</summary>
    public void OnClickCostBtn()
    {
        if (_rest.IsRunning)
            return;
        _rest = Stage.Tweens.Pause(DoubleClickTime).InRealTime();
        _buy?.Invoke();
    }

    /// <summary>Turns like a card, to show that it is new.</summary>
    public void TurnOver(float delay)
    {
        Transform.LocalScale = Vector2.UnitY;
        Stage.Tweens.Scale(Transform, 1, TurnTime).Delay(delay).Ease(Ease.OutBack).InRealTime();
    }

    protected override void CpnAwake()
    {
        (price.OnClick, price.IsAsking) = (OnClickCostBtn, true);
        if (heap != null)
            heap.Clicked += OnClickCheckBtn;
    }

    /// <summary>Gold and diamonds fly to their counters; anything else is shown.</summary>
    /// <returns>Whether it is shown in a window.</returns>
    private static bool CostFinish(bool flies)
    {
        var received = Global.cacheNewItem;
        var isShown = !flies || !received.Keys.All(static id => id is ItemIds.Gold or ItemIds.Diamonds);
        if (isShown)
        {
            Utils.Game.PopRewardUI(received);
        }
        else
        {
            var currencies = received.Keys.Select(Utils.Table.Load<DRItem>).OfType<DRItem>();
            Utils.UI.OpenUI(Const.Path.PrefabUI.UIAwardAnimation, new Utils.UIParameter.UIAwardAnimation { itemlist = [.. currencies] });
        }

        return isShown;
    }

    private void OfferFree(int uses, Func<Task> take)
    {
        price.ShowFree();
        ShowGift(uses);
        _buy = () => Stage.Begin(take);
    }

    /// <param name="lastFilm">When the last one for this gift was watched.</param>
    private void OfferForFilm(int uses, string place, bool isReady, long lastFilm, Func<Task> take)
    {
        if (!isReady)
        {
            price.ShowCoolDown(lastFilm + Global.assetCd, data.UpdatePage);
            _buy = null;
            return;
        }

        price.ShowFilm(Utils.Text.GetLanguageText("DailyShop_Free_Diamond_Times", uses));
        ShowGift(uses: 1);
        _buy = () => Film.Before(place, take);
    }

    /// <param name="ask">Asks the player, once he can afford it.</param>
    private void OfferForCost(int currency, int cost, Action ask)
    {
        price.ShowCost(currency, cost, Global.GetOwned(currency));
        _buy = () =>
        {
            if (Global.IsEnough(currency, cost))
                ask();
        };
    }

    private void ShowSoldOut()
    {
        price.ShowSoldOut();
        _buy = static () => Utils.UI.OpenUITips("Tips_AdsCountEmpty");
    }

    private void ShowGift(int uses)
    {
        price.redDot.Active = true;
        if (uses > 1)
            price.SetUsesLeft(uses);
    }
}
