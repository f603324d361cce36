/*
 * Supplies the screens of films, store, offerwall and tester panel in states that normally need a
 * phone's services or some play. A sample names its prefab and builds the parameter to open it
 * with; Prepare brings the game into the right state, and ScreenSample.Soon is given the clicks
 * for the opened screen. AsTester and Checkout build the parameters that several samples share.
 */
using Gloamfield.Client.Screens.Shop;
using Gloamfield.Client.Tests.Ui;
using Gloamfield.Client.Tools;
using Gloamfield.Shared.Schema.Protocol;
using static Gloamfield.Client.Util.Const.Path;

namespace Gloamfield.Client.Tests.Platform;

/// <summary>What stands in for the services of a phone.</summary>
internal sealed class PlatformSamples : IScreenSamples
{
    public IEnumerable<ScreenSample> All =>
    [
        new(PrefabUI.UIPracticeFilm, () => new UIPracticeFilm.Showing(static _ => { })),
        new(PrefabUI.UIPracticeStore, () => Checkout(OrderType.Diamond, Utils.Table.Load<DRShop>(106)!)),
        new(PrefabUI.UIPracticeStore, () => Checkout(OrderType.MonthCard, Utils.Table.Load<DRMonth>(2)!), "card"),
        new(PrefabUI.UIOfferwallReward, () => new Utils.UIParameter.UIOfferwallReward { reward = { [Const.DiamondID] = 20 } }),
        new(PrefabUI.UIActivityReward, () => new Utils.UIParameter.UIActivityReward { tableID = 1 }),
        new(PrefabUI.UIAdCumulative, static () => null) { Prepare = static game => game.ReportFilms(17) },
        new(PrefabUI.UIAdCumulative, () => ScreenSample.Soon<UIAdCumulative>(static track => track.CellAt(2, 1).Click()), "privilege")
        {
            // Seven films reach row 2, whose lane 1 holds the privilege that this sample clicks.
            Prepare = static game => game.ReportFilms(7),
        },
        new(PrefabUI.UIGM, () => AsTester(tab: 0)),
        new(PrefabUI.UIGM, () => AsTester(tab: 1), "battle"),
        new(PrefabUI.UIGM, () => AsTester(tab: 2, static panel => panel.weaponDropDown.Chosen = 7), "weapons"),
        new(PrefabUI.UIGM, () => AsTester(tab: 2, static panel => panel.openSlots.Click()), "slots"),
    ];

    /// <summary>
    /// Switches GM on when the sample's parameter is built, and leaves it on. The tab is clicked
    /// before then runs, so then can rely on that tab being chosen.
    /// </summary>
    private static object? AsTester(int tab, Action<UIGM>? then = null)
    {
        StandaloneGame.Instance!.GM = true;
        return ScreenSample.Soon<UIGM>(panel =>
        {
            panel.tabs[tab].Click();
            then?.Invoke(panel);
        });
    }

    /// <summary>
    /// Takes picture, name and price from StoreProduct, and ignores the player's answer, since a
    /// sample buys nothing.
    /// </summary>
    private static UIPracticeStore.Checkout Checkout(OrderType type, GameDataRowBase offer)
    {
        var product = StoreProduct.Of(type, offer);
        return new(product.Picture, product.Name, product.Price, static _ => { });
    }
}
