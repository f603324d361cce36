/*
 * Lists the pictures to take of the shop page, the chest ceremony and the baskets. An entry joins
 * a screen with its parameters, the progress it needs and, for the ceremony, an After that picks
 * the moment. Shelves scrolls the page through Then, Drawn makes up rewards without a purchase,
 * and AtFestival and WithOrders build the player's state by direct calls instead of clicks.
 */
using Gloamfield.Client.Screens.Hub;
using Gloamfield.Client.Screens.Shop;
using Gloamfield.Client.Tests.Ui;
using Gloamfield.Shared.Schema;
using static Gloamfield.Client.Util.Const.Path;

namespace Gloamfield.Client.Tests.Shop;

/// <summary>The shop's page from top to bottom, the ceremony of its chests, and the baskets.</summary>
internal sealed class ShelfScreenSamples : IScreenSamples
{
    public IEnumerable<ScreenSample> All =>
    [
        Shelves("shop-new", scrolled: 0) with { Passed = 1 },
        Shelves("shop-top", scrolled: 0) with { Prepare = AtFestival },
        Shelves("shop-deals", scrolled: 880) with { Prepare = AtFestival },
        Shelves("shop-packs", scrolled: 9999),
        new(PrefabUI.UIOpenBox, () => Drawn(401, 310102), "rattling", After: 0.85f) { Passed = 1 },
        new(PrefabUI.UIOpenBox, () => Drawn(401, 310102), "green", After: 2) { Passed = 1 },
        new(PrefabUI.UIOpenBox, () => Drawn(301, 310404), "special", After: 3.8f) { Passed = 1 },
        new(PrefabUI.UIOpenBox, () => Drawn(501, [.. Enumerable.Range(220001, 10)]), "pets", After: 2.5f) { Passed = 1 },
        new(PrefabUI.UIOpenBox, () => Drawn(501, [.. Enumerable.Range(220001, 10)]), "first of ten", After: 0.85f) { Passed = 1 },
        new(PrefabUI.UIOpenBox, AllTen, "ten", After: 4) { Passed = 1 },
        new(PrefabUI.UIGiftBag, () => null) { Passed = 8, Prepare = WithOrders },
    ];

    private static ScreenSample Shelves(string name, float scrolled) => new(PrefabUI.UIMain, () => null, name)
    {
        Passed = 8,
        Page = UIMain.PageType.Shop,
        Then = game =>
        {
            var scroll = game.Stage.Find<ShopPage>()!.scroll;
            // The limit caps the request, so 9999 means the end of the page: with a limit of 1500,
            // it scrolls to 1500.
            scroll.ScrollTo(new(0, Math.Min(scrolled, scroll.Limit.Y)));
        },
    };

    private static Utils.UIParameter.UIOpenBox AllTen()
    {
        // The skip is due at 2.2 seconds, well before the 4 seconds at which the "ten" sample is
        // taken.
        ScreenSample.Soon<UIOpenBox>(static ceremony => ceremony.OnClickSkipBtn(), seconds: 2.2f);
        return Drawn(301, 310103, 320203, 330303, 340104, 350203, 360303, 320404, 330103, 340203, 360104);
    }

    /// <summary>
    /// Multip comes from the number of rewards, 1 for a single id and 10 for ten, so the two cannot
    /// disagree. The chest must be a row of the table.
    /// </summary>
    private static Utils.UIParameter.UIOpenBox Drawn(int chest, params int[] rewards) =>
        new() { table = Utils.Table.Load<DRShop>(chest)!, rewards = [.. rewards], Multip = rewards.Length };

    private static void AtFestival(TestGame game)
    {
        // The clock moves first, because a new day renews the deals and would undo the purchases
        // that follow.
        game.MoveClock(TimeSpan.FromDays(7));
        game.Give(ItemIds.Diamonds, 3000);
        game.Give(ItemIds.SilverKey, 2);
        game.Wait(game.Global.PrcBuyNormalGacha(new ReqNormalGacha { ShopId = 402, Free = true }, null));
        game.Wait(game.Global.PrcBuyDailyShop(5, static (_, _) => { }));
        for (var i = 0; i < 3; i++)
            game.Wait(game.Global.PrcReceiveSuperGachaActivity(new ReqSuperGacha { ShopId = 302, Count = 1 }, null));
    }

    private static void WithOrders(TestGame game)
    {
        // The orders 101 to 104 go through before the claim, so that it finds them counted.
        foreach (var pack in Enumerable.Range(101, 4))
            game.Wait(game.Global.PrcBuyShopGems(pack, null));
        game.Wait(game.Global.PrcReceiveAccRefill(1));
    }
}
