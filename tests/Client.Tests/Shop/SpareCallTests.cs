/*
 * Calls the shop's procedures directly, where the other shop tests click. xUnit builds a new
 * instance for each test, so the game in the field is not shared between them, and Dispose ends it
 * afterwards. The tests look at the callbacks, the state and, where a screen is open, at what it
 * shows.
 */
using Gloamfield.Client.Screens.Shop;
using Gloamfield.Client.Tests.Cards;
using Gloamfield.Client.Tests.Platform;

namespace Gloamfield.Client.Tests.Shop;

/// <summary>What the shop's state offers and no screen asks for.</summary>
public sealed class SpareCallTests : IDisposable
{
    private readonly TestGame _game = new(CardSteps.AllOpen);

    [Fact]
    public void Supplies_are_ordered_without_a_question_once()
    {
        var pack = Utils.Table.LoadAll<DRShop>().First(static row => row.Type == (int)StoreType.ChapterGift).Id;
        var verdicts = new List<bool>();

        // The second order must be refused, yet still call back, or the list of verdicts would be
        // one short.
        for (var orders = 0; orders < 2; orders++)
            _game.Wait(_game.Global.PrcBuyShopLevel(pack, (isBought, _) => verdicts.Add(isBought)));

        Assert.Equal([true, false], verdicts);
        Assert.Equal([pack], _game.Global.ShopInfo.ShopLevelBuys);
    }

    [Fact]
    public void The_open_bank_shows_what_an_order_from_elsewhere_has_brought()
    {
        _game.SetBank(1, 1600, daysLeft: 1);
        // The screen is opened before the order, so its new title proves that it follows a
        // purchase it did not start itself.
        var (bank, diamonds) = (_game.Enter<UIBank>("PiggyBank"), _game.Global.Diamond);

        _game.Wait(_game.Global.PrcBuyUserBank(1));

        _game.CollectAward();
        Assert.Equal((diamonds + 1600, "Proud Piggy Bank"), (_game.Global.Diamond, bank.title.Text));
    }

    [Fact]
    public void A_tier_of_a_fund_is_owned_at_once_and_its_buyer_is_called_a_moment_later()
    {
        var calls = 0;

        _game.Wait(_game.Global.PrcBuyUserFrunds(Utils.Table.LoadAll<DRFund>().First().T1ShopId, () => calls++));

        // Ownership holds as soon as the order is through, while the callback comes later, within
        // the next 0.6 seconds.
        Assert.Equal((true, 0), (_game.Global.OpenFrunds(), calls));
        _game.Run(seconds: 0.6f);
        Assert.Equal(1, calls);
    }

    [Fact]
    public void The_sample_of_a_promise_is_one_of_its_prizes()
    {
        foreach (var promise in Utils.Table.LoadAll<DRShop>().SelectMany(static row => row.BoxGuarantee.Values))
        {
            // The sample may differ from call to call, so only its place among the possible prizes
            // is checked.
            var sample = _game.Global.AnalysisGuarantee(promise);
            Assert.Contains(_game.Global.GetDropYields(promise), prize => prize.type == sample);
        }
    }

    [Fact]
    public void The_question_before_a_purchase_can_report_how_it_went()
    {
        Utils.UI.OpenUI(Const.Path.PrefabUI.UICostCommon, new Utils.UIParameter.UICostCommon { table = Utils.Table.Load<DRShop>(203) });
        var (question, reports) = (_game.WaitFor<UICostCommon>(), new Reports());

        // No purchase takes place: both outcomes are handed in, after the reports are set up.
        // Success must report the item and failure the reason, once each.
        question.PurchaseFinish(true, "");
        question.PurchaseFinish(false, "Too dear");

        Assert.Contains($"{Const.GoldID}", Assert.Single(reports.Data(AnalyticsEvent.GamePpropsPurchases_BuySuccess, "second")));
        Assert.Contains("Too dear", Assert.Single(reports.Data(AnalyticsEvent.GamePpropsPurchases_BuyFailed, "second")));
    }

    public void Dispose() => _game.Dispose();
}
