/*
 * Checks what the purchase question and the shortage popup show for given offers, shop rows,
 * energy counters and unlocked functions. Each test first sets the table row, clock or player data
 * that the screen draws on, then opens the screen and reads its labels or clicks its buttons. The
 * data must be in place before OpenUI, as the texts are read without another update. Errors that
 * the screens report fail the test in Dispose.
 */
using Gloamfield.Shared.Schema;
using Parameter = Gloamfield.Client.Util.Utils.UIParameter;

namespace Gloamfield.Client.Tests.Ui;

public sealed class OfferTests : IDisposable
{
    private static readonly DateTimeOffset Noon = DateTimeOffset.Parse("2026-01-31T12:00:00Z");

    private readonly TestScreens _screens = new();

    [Theory]
    [InlineData(0, "100")]
    [InlineData(8, "80")]
    [InlineData(10, "100")]
    public void A_daily_offer_costs_what_is_left_of_its_price(int discount, string price)
    {
        // Discount counts the tenths that remain to be paid: 8 makes 100 * 8 / 10 = 80, while 0
        // and 10 both leave the full price.
        var daily = new DailyShopItem { ShopId = 1, Price = 100, Discount = discount, Rewards = { ["213001"] = 3 } };
        var item = Utils.Table.Load<DRItem>(213001);
        Utils.UI.OpenUI(Const.Path.PrefabUI.UICostCommon, new Parameter.UICostCommon { daily = daily, itemtable = item });

        Assert.Equal(price, _screens.Get<UICostCommon>().buy.textLabel!.Text);
    }

    [Fact]
    public void Gear_on_a_row_of_the_shop_is_shown_as_it_comes_and_not_sold_here()
    {
        var asked = 0;
        var row = new DRShop(); // a bat for 80 diamonds
        // The result is asserted because a row that failed to parse would leave the screen with
        // nothing sensible to show.
        Assert.True(row.ParseDataRow("\t1\t\t2\t\t\t\t1\t310101\t\t3\t0\t80\t1\t0\t\t\t\t1\t1\t\t0\t"));
        Utils.UI.OpenUI(Const.Path.PrefabUI.UICostCommon, new Parameter.UICostCommon { table = row, UpdatePage = () => asked++ });
        _screens.Run(seconds: 0.5f);
        var question = _screens.Get<UICostCommon>();
        Assert.Equal((false, "80"), (question.iteminfo.Object.Active, question.buy.textLabel!.Text));
        Assert.Contains("1/10", question.equipinfo.facts.Text);

        _screens.Click(question.buy);

        // The button merely closes the question: UpdatePage, which would follow a purchase, is not
        // called.
        Assert.Equal((true, 0), (question.IsClosed, asked));
    }

    [Theory]
    [InlineData("2026-01-31", "100", "3 left today")]
    [InlineData("2026-01-30", "50", "5 left today")] // a new day
    [InlineData("", "50", "5 left today")]
    public void Energy_gets_dearer_with_each_refill_of_the_day(string counted, string price, string left)
    {
        // The counters hold for the day in FreshDate, so the clock has to stand on a known day
        // before the screen compares the two.
        Utils.TimeHelp.GetServerTime(Noon.ToUnixTimeSeconds());
        ClientEntry.Global._EnergeInfo.MergeFrom(new UserEnergeInfo { FreshDate = counted, TimesGem = 2, TimesAd = 3 });
        Utils.UI.OpenUI(Const.Path.PrefabUI.UICostCommon, new Parameter.UICostCommon());

        var forDiamonds = _screens.Get<UICostCommon>().iteminfo.physicalInfo[0];
        // With today's date the two refills count, which leaves 3 of 5 and a price of 100. With
        // another date or none they count as zero, so it is 5 left for 50 again.
        Assert.Equal((price, left), (forDiamonds.Price.textLabel!.Text, forDiamonds.CostTimes.Text));
    }

    [Fact]
    public void Who_has_seen_all_films_of_the_day_is_told_so()
    {
        Utils.TimeHelp.GetServerTime(Noon.ToUnixTimeSeconds());
        // Three films seen on the clock's own day are the limit; with an older date they would not
        // count.
        ClientEntry.Global._EnergeInfo.MergeFrom(new UserEnergeInfo { FreshDate = "2026-01-31", TimesAd = 3 });
        Utils.UI.OpenUI(Const.Path.PrefabUI.UICostCommon, new Parameter.UICostCommon());
        _screens.Stage.Run(seconds: 0.5f);

        // The second way to energy is the one by films; the first, at index 0, costs diamonds.
        _screens.Click(_screens.Get<UICostCommon>().iteminfo.physicalInfo[1].Price);
        _screens.Stage.Step();

        var tip = _screens.Get<UITips>().root.Object.Children[0].Get<TipsPrefab>()!;
        Assert.Equal(Utils.Text.GetLanguageText("Tips_ReachMax"), tip.content.Text);
    }

    [Fact]
    public void A_shortage_lists_only_ways_that_are_open()
    {
        // The list belongs to the global player data and may already hold functions, so it is
        // emptied to leave the shop alone open.
        ClientEntry.Global.OpenFuncList.Clear();
        ClientEntry.Global.OpenFuncList.Add(Function.Shop);
        var gold = Utils.Table.Load<DRItem>(Const.GoldID)!; // from the shop, the levels and the daily tasks
        Utils.UI.OpenUI(Const.Path.PrefabUI.UIMaterialDeficiency, new Parameter.UIMaterialDeficiency { table = gold, require = 5 });

        var screen = _screens.Get<UIMaterialDeficiency>();
        // Gold has three sources, but the daily tasks are not unlocked and drop out. The levels
        // stay although they are not in the list.
        Assert.Equal(["Shop", "Levels"], screen.itemlist.Children.Select(static row => row.Get<MaterialDefPrefab>()!.way.Text));
        Assert.Equal("You need 5 more Gold.", screen.tips.Text);
        Assert.False(screen.GoFund.Object.Active);
    }

    public void Dispose()
    {
        _screens.Dispose();
        Assert.Empty(_screens.Errors);
    }
}
