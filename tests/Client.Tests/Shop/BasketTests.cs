/*
 * Follows baskets from purchase through "Sold out" to their return. Each test starts its own
 * TestGame, comes in through Enter, clicks the tab of a period where it needs one, and finds its
 * basket through Basket, which searches the open screen again at each call. Purchases come first,
 * then the test clock crosses a day, a week or a month, and the price's text is read anew.
 */
using Gloamfield.Client.Screens.Hub;
using Gloamfield.Client.Screens.Shop;
using Gloamfield.Client.Tests.Platform;

namespace Gloamfield.Client.Tests.Shop;

/// <summary>The baskets, by clicks from the battle page.</summary>
public sealed class BasketTests
{
    [Fact]
    public void The_weeks_free_basket_stays_gone_over_night_and_is_back_on_monday()
    {
        using var game = new TestGame(passed: 9);
        var before = game.Global._Wallet.Gem;
        var screen = Enter(game);
        game.Click(screen.periods[1].Get<Touchable>()!);

        game.Click(Basket(game, 0).price.button);
        game.WatchFilm();
        game.WaitFor<UIAward>();
        game.Back();

        Assert.Equal(before + 40, game.Global._Wallet.Gem);
        game.NextDay();
        Assert.Equal("Sold out", Basket(game, 0).price.Text);
        Assert.False(MainRedDotFunction.Instance.IsGiftBagRedDot(2));
        // With the day that has just passed, this makes five days from the start; the Monday must
        // lie within them, but not within the first.
        game.MoveClock(TimeSpan.FromDays(4));
        game.WaitUntil(() => Basket(game, 0).price.Text == "Free");
    }

    [Fact]
    public void The_months_basket_stays_gone_over_the_weeks_and_is_back_on_the_first()
    {
        using var game = new TestGame(passed: 9);
        game.Click(Enter(game).periods[2].Get<Touchable>()!);
        game.Pay(Basket(game, 1).price.button);
        game.CollectAward();

        // 31 March 2031 is a Monday, so a new week has begun while the month is still the old one.
        // Only the next day brings the first.
        game.MoveClock(new DateTimeOffset(2031, 3, 31, 23, 50, 0, TimeSpan.Zero) - game.Now);
        game.Click(Basket(game, 1).price.button);
        Assert.Equal(("Sold out", "Basket_SoldOut"), (Basket(game, 1).price.Text, game.Tips[^1]));

        game.NextDay();
        game.Pay(Basket(game, 1).price.button);
        game.WaitFor<UIAward>();
    }

    [Fact]
    [Opens("UIGiftBag", "UIAwardAnimation")]
    public void A_bought_basket_earns_the_first_gift_for_orders_and_both_outlast_a_restart()
    {
        using var game = new TestGame(passed: 9);
        var keys = game.Global.GetItemCount(ItemIds.SilverKey);
        var screen = Enter(game);
        // Before an order, the gift's button just tells what the gift is; the same button pays out
        // further down, once a basket is bought.
        game.Click(FirstGift(screen));
        game.WaitFor<UICommonInfo>();
        game.Back();
        game.Click(Basket(game, 2).checkbtn);
        game.WaitFor<UICheckContent>();
        game.Back();

        game.Pay(Basket(game, 1).price.button);
        Assert.Equal(3, game.WaitFor<UIAward>().DisplayData.itemlist.Count);
        game.Back();
        game.Click(FirstGift(screen));
        game.WaitFor<UIAward>();

        game.Restart();
        game.ClosePopUps();
        screen = Enter(game);
        // The keys were counted before the order, so the three are what basket and gift brought
        // together.
        Assert.Equal((keys + 3, "1"), (game.Global.GetItemCount(ItemIds.SilverKey), screen.daylist.points.Text));
        Assert.Equal("Sold out", Basket(game, 1).price.Text);
    }

    private static UIGiftBag Enter(TestGame game)
    {
        game.ClickEntry("Baskets");
        return game.WaitFor<UIGiftBag>();
    }

    private static Touchable FirstGift(UIGiftBag screen) => screen.daylist.BoxAt(0).Object.Get<BoxTrackStop>()!.button;

    private static GiftBagPrefabItem Basket(TestGame game, int place)
    {
        game.WaitFor<UIGiftBag>();
        // Place 0 is the basket with the largest Y, in whatever order the search returns them.
        return game.All<GiftBagPrefabItem>().OrderByDescending(basket => basket.Transform.Position.Y).ElementAt(place);
    }
}
