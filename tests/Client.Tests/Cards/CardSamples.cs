/*
 * Lists the states in which the screens that sell cards, banks, funds and passes are sampled. Each
 * entry of All names a prefab, builds its opening parameter and may carry a label, a Prepare step
 * that brings the player into the wanted state, and a Then step that acts on the screen. The
 * Prepare steps buy, gain levels or call SetBank on a TestGame; the Then steps reach the open
 * screen through Track.
 */
using Gloamfield.Client.Screens.Shop;
using Gloamfield.Client.Tests.Ui;
using Gloamfield.Shared.Schema;
using static Gloamfield.Client.Tests.Cards.CardSteps;
using static Gloamfield.Client.Util.Const.Path;

namespace Gloamfield.Client.Tests.Cards;

/// <summary>Month cards, piggy bank, funds and passes.</summary>
internal sealed class CardSamples : IScreenSamples
{
    public IEnumerable<ScreenSample> All =>
    [
        new(PrefabUI.UIMonthlyPass, static () => null) { Passed = AllOpen },
        new(PrefabUI.UIMonthlyPass, static () => null, "running") { Passed = AllOpen, Prepare = BuyBothLongAgo },
        new(PrefabUI.UIMonthCardTips, static () => new Utils.UIParameter.UIMonthCardTips()) { Passed = AllOpen },
        new(PrefabUI.UIBank, Bank) { Passed = AllOpen, Prepare = static game => game.SetBank(1, 920) },
        new(PrefabUI.UIBank, Bank, "full") { Passed = AllOpen, Prepare = static game => game.SetBank(2, 4000, daysLeft: 6) },
        new(PrefabUI.UIBank, static () => new Utils.UIParameter.UIBank { IsAni = true }, "filling", After: 1.2f)
        {
            Passed = AllOpen,
            Prepare = static game => game.SetBank(1, 920),
        },
        new(PrefabUI.UIFund, static () => null) { Passed = AllOpen, Prepare = BuyFund },
        new(PrefabUI.UIFund, static () => null, "oak")
        {
            Passed = AllOpen,
            Prepare = static game => game.GainLevels(150_000),
            Then = ChooseLastTab,
        },
        new(PrefabUI.UILevelPack, static () => null) { Passed = AllOpen },
        new(PrefabUI.UILevelPack, static () => null, "charms") { Passed = AllOpen, Then = ChooseLastTab },
        new(PrefabUI.UILevelPack, static () => null, "tier")
        {
            Passed = AllOpen,
            Then = static game => game.Click(Track.Gear2Btn.button),
        },
        new(PrefabUI.UICostCommon, static () => new Utils.UIParameter.UICostCommon(), "banner") { Passed = AllOpen },
    ];

    /// <summary>
    /// Casts whatever screen is on top, so it holds only while a fund or pass screen is there;
    /// another kind of screen makes the cast throw.
    /// </summary>
    private static TierTrack Track => (TierTrack)ClientEntry.UIDisplay.GetTopActiveUI()!;

    private static object Bank() => new Utils.UIParameter.UIBank();

    private static void BuyBothLongAgo(TestGame game)
    {
        foreach (var card in game.Enter<UIMonthlyPass>("MonthCards").info)
        {
            game.Pay(card.price.button);
            game.CollectAward();
        }

        // 27 days bring the cards near the end of their 30 but leave them running, which the
        // sample labelled "running" needs.
        game.Restart(away: TimeSpan.FromDays(27));
        game.ClosePopUps();
        game.Wait(game.Global.RpcReceiveMonthAward(1));
    }

    /// <summary>
    /// Buys and claims by direct calls, without the screen; the purchase is waited for before the
    /// reward is asked for.
    /// </summary>
    private static void BuyFund(TestGame game)
    {
        game.Wait(game.Global.PrcBuyUserFrunds(701));
        game.Wait(game.Global.RpcReceiveUserFrunds(new GetFrund { AwardId = 1, ShopId = 700 }));
    }

    /// <summary>
    /// Index 2 is the third tab, so the open screen must have at least three.
    /// </summary>
    private static void ChooseLastTab(TestScreens game) => game.Click(Track.toggleList[2]);
}
