/*
 * Buys with practice money and checks goods, reports and prices. Buy places an order through
 * BuyWithMoney and returns the open store window; the test then confirms, cancels or strikes a
 * key, and the goods of a completed order arrive in _bought. Other tests replace the platform
 * bridge or feed price lists to SDKReceive.
 */
using Gloamfield.Client.Screens.Hub;
using Gloamfield.Client.Tests.Ui;
using Gloamfield.Engine.Input;
using Gloamfield.Shared.Schema.Protocol;

namespace Gloamfield.Client.Tests.Platform;

/// <summary>Buying with practice money.</summary>
public sealed class StoreTests
{
    /// <summary>
    /// One entry per completed order, from item id to amount; it stays empty when the order is
    /// cancelled or refused.
    /// </summary>
    private readonly List<Dictionary<int, int>> _bought = [];

    private static DRShop Pack => Utils.Table.Load<DRShop>(103)!; // 1260 diamonds for 9.99

    [Fact]
    public void A_confirmed_order_brings_its_own_goods_and_only_the_first_is_reported_as_the_first()
    {
        using var game = new TestGame();
        var (diamonds, reports) = (game.Global.Diamond, new Reports());
        // A leftover in the cache must not be handed over as part of this order, so _bought is
        // expected to hold the diamonds alone.
        game.Global.cacheNewItem[Const.GoldID] = 5; // of an earlier reward

        var store = Buy(game, Pack);
        Assert.Equal("$9.99", store.priceLabel.Text);
        game.Click(store.ConfirmBtn);

        Assert.Equal([new() { [Const.DiamondID] = 1260 }], _bought);
        Assert.Equal(diamonds + 1260, game.Global.Diamond);
        Assert.Equal((1, 1), (game.Global.UserInfo.FirstPurchase, game.Global.GiftBagsInfo.TopUpAccumulate));
        Assert.Equal(
            ["acc_purchases_0.99", "acc_purchases_9.99", "newuser24_Inapppurchases_success", "newuser24_Inapppurchases_0.99"],
            reports.Names("milestone"));
        Assert.Equal(["""{"ms_revenue":"9.99","ms_currency":"USD"}"""], reports.Data("In-appPurchasesRevenue", "second"));

        // The second order comes a day later in a new session, so being first has to be remembered
        // across the restart.
        game.Restart(away: TimeSpan.FromDays(1));
        game.ClosePopUps();
        game.Click(Buy(game, Pack).ConfirmBtn);
        var purchases = reports.Data("In_appPurchases_BuySuccess");
        Assert.Equal([true, false], purchases.Select(static data => data.Contains("\"is_first_pay\":true")));
        // Still the four milestones of the first order: the second adds none.
        Assert.Equal(4, reports.Names("milestone").Count);
    }

    [Fact]
    public void A_store_that_is_silent_about_its_prices_holds_the_login_for_five_seconds()
    {
        using var game = new TestGame();
        game.Quit();
        game.StartAgain();
        game.WaitUntil(() => game.Top is UIMenu, atMost: 600);
        // Has to happen at the menu: the start is over, and the login that asks for prices has not
        // finished. Quit and StartAgain are used in place of Restart to be able to step in here.
        ChannelLogic.Init(new SilentBridge());

        game.WaitUntil(() => game.Global.IsInitGame, atMost: 600);

        // Measured from the moment the prices were asked for: the login gives up waiting after 5
        // seconds, with one more allowed for the remaining steps.
        Assert.InRange(game.Stage.Clock.GameTime - ChannelLogic.QueryGoogleProductTime, 5, 6);
    }

    [Theory]
    [InlineData(103, "cancel")]
    [InlineData(103, "escape")]
    [InlineData(103, "enter")] // struck once too often, on the price that leads here
    [InlineData(601, "confirm")] // no pack of diamonds: the server refuses
    public void An_order_that_is_cancelled_or_refused_brings_nothing_and_fails_once(int row, string answer)
    {
        using var game = new TestGame();
        var (diamonds, reports) = (game.Global.Diamond, new Reports());

        var store = Buy(game, Utils.Table.Load<DRShop>(row)!);
        game.Run(seconds: 1);
        if (answer is "escape" or "enter")
            game.Strike(answer == "escape" ? Key.Escape : Key.Enter);
        else
            game.Click(answer == "cancel" ? store.CancelBtn : store.ConfirmBtn);

        Assert.Empty(_bought);
        Assert.Equal((diamonds, true), (game.Global.Diamond, StandaloneGame.Instance!.FirstRecharge));
        Assert.Equal(["In_appPurchases_BuyClick", "In_appPurchases_BuyFailed"], reports.Names("primary"));
        // A tip is shown for the server's refusal alone; a player who cancels gets none.
        Assert.Equal(answer == "confirm", game.Tips.Count == 1);
    }

    [Fact]
    public void The_store_has_a_price_a_name_and_a_picture_for_all_that_is_sold_for_money()
    {
        using var game = new TestGame();
        GameDataRowBase[] offers =
        [
            .. Utils.Table.LoadAll<DRShop>(), .. Utils.Table.LoadAll<DRMonth>(), .. Utils.Table.LoadAll<DRLimitGift>(),
            .. Utils.Table.LoadAll<DRGiftBag>(), .. Utils.Table.LoadAll<DRBank>(), .. Utils.Table.LoadAll<DRPet>(),
        ];
        var sold = offers.Where(static offer => ChannelLogic.GetGoogleIDByTable(offer).Length > 0).ToList();

        // Six tables go in and six kinds must come out, so a table whose offers all lost their
        // store id cannot slip through the checks below.
        Assert.Equal(6, sold.DistinctBy(static offer => offer.GetType()).Count());
        Assert.All(sold, offer =>
        {
            ChannelLogic.GetIDByTable(offer, out var price);
            var product = StoreProduct.Of(OrderType.Diamond, offer);
            // The price in the table, the price the store has reported and the text on the button
            // must agree. The tolerance is for comparing doubles.
            Assert.Equal(price, game.Global.googlePriceValue(ChannelLogic.GetGoogleIDByTable(offer)), 0.001);
            Assert.Equal($"${price:0.00}", product.Price);
            Assert.DoesNotContain('_', product.Name); // no bare key
        });
    }

    /// <summary>
    /// The price starts at 1. Of two entries for the same product the first counts, giving 2. An
    /// empty list is valid and clears the price to 0, while an entry without price or currency, a
    /// null entry, cut-off text and no text at all leave the 1 in place.
    /// </summary>
    [Theory]
    [InlineData("""{"Products":[{"ProductID":"a","Price":2,"CurrencyCode":"USD"},{"ProductID":"a","Price":3,"CurrencyCode":"USD"}]}""", 2)]
    [InlineData("""{"Products":[]}""", 0)]
    [InlineData("""{"Products":[{"ProductID":"a"}]}""", 1)]
    [InlineData("""{"Products":[null]}""", 1)]
    [InlineData("""{"Prod""", 1)]
    [InlineData("", 1)]
    public void A_list_of_prices_replaces_the_last_unless_it_is_broken(string list, double price)
    {
        using var game = new TestScreens();
        SDKReceive.Instance!.QueryGoogleProductSuc("""{"Products":[{"ProductID":"a","Price":1,"CurrencyCode":"USD"}]}""");

        SDKReceive.Instance.QueryGoogleProductSuc(list);

        Assert.Equal(price, ClientEntry.Global.googlePriceValue("a"));
    }

    /// <summary>
    /// Returns with the store window open and the order undecided; _bought is filled later, when
    /// the order goes through.
    /// </summary>
    private UIPracticeStore Buy(TestGame game, DRShop row)
    {
        game.Global.BuyWithMoney(OrderType.Diamond, row, row.Name, SDKDefine.CR_ShopRecharge, _bought.Add);
        return game.WaitFor<UIPracticeStore>();
    }
}
