/*
 * Plays through the shop page: chests and their ceremony, daily deals, gold, diamonds, supplies
 * and the red dot. A test usually gives the player what it needs, opens the page through Enter,
 * clicks a price and compares wallet, gear and labels with what they were before. Chest tests go
 * through Revealed between clicks, since the ceremony is animated. Restarts show what was saved,
 * and the test clock brings back what is free or limited. The tests of the dot mostly buy by
 * direct calls, as only the state matters there.
 */
using Gloamfield.Client.Screens.Growth;
using Gloamfield.Client.Screens.Hub;
using Gloamfield.Client.Screens.Shop;
using Gloamfield.Client.Tests.Platform;
using Gloamfield.Engine.Input;

namespace Gloamfield.Client.Tests.Shop;

/// <summary>The shop's page, by clicks from the battle page.</summary>
public sealed class ShopTests
{
    /// <summary>
    /// Looked up anew at each use, so it gives the page of the current main screen even after a
    /// restart, when a page kept in a variable belongs to the old one.
    /// </summary>
    private static ShopPage Shop => (ShopPage)UIMain.Current!.pages[(int)UIMain.PageType.Shop];

    [Fact]
    public void A_double_click_on_the_barn_chest_buys_one_green_weapon_that_is_still_there_after_a_restart()
    {
        using var game = new TestGame(passed: 1);
        // Enough for two chests at 80 each, so a second purchase by the double click would go
        // through and show up as 160 diamonds and two pieces.
        game.Give(ItemIds.Diamonds, 200);
        var (diamonds, pieces) = (game.Global._Wallet.Gem, game.Global.EquipList.Count);
        var barn = Enter(game).normalBox[0];

        // The point is taken before the first click, and both clicks go to it rather than to the
        // button, so the second hits whatever lies there by then.
        var place = barn.Price.Rect.WorldArea.Center;
        game.Click(place);
        game.Click(place);
        var ceremony = Revealed(game);

        var id = Assert.Single(ceremony.DisplayData.rewards);
        Assert.True(Utils.Table.Load<DREquipment>(id) is { Part: 1, Quality: 2 });
        game.Click(ceremony.btn);
        Assert.Equal(("Blue gear in 9 more", "Left today: 199/200"), (barn.Guarantee[0].words.Text, barn.remainNum.Text));
        game.Restart();
        Assert.Equal((diamonds - 80, pieces + 1), (game.Global._Wallet.Gem, game.Global.EquipList.Count));
    }

    [Fact]
    public void A_chest_that_the_tables_no_longer_sell_leaves_the_rest_of_the_page_as_it_is()
    {
        using var game = new TestGame(passed: 1);
        // Empties the box before the page is entered, so that the page has to cope with it on
        // opening and again when its price is clicked.
        Shop.timelessSupplybox.curtype = default;
        var shop = Enter(game);

        game.Click(shop.timelessSupplybox.Price.button);

        Assert.IsType<UIMain>(game.Top);
        Assert.Equal("Left today: 200/200", shop.normalBox[0].remainNum.Text);
    }

    /// <summary>
    /// The last key is spent in a different place in each case: with one key by the price on the
    /// page, with two by the ceremony's button for another draw. The click after that must only
    /// warn, and the one after the warning pays 80 diamonds.
    /// </summary>
    [Theory]
    [InlineData(1)] // the chest's card takes it
    [InlineData(2)]
    public void When_the_keys_have_run_out_the_next_click_does_not_take_diamonds(int keys)
    {
        using var game = new TestGame(passed: 1);
        var barn = Enter(game).normalBox[0];
        game.Give(barn.curtable!.ItemId, keys);
        game.Give(ItemIds.Diamonds, 200);
        var diamonds = game.Global._Wallet.Gem;
        game.Click(barn.Price.button);
        // Spends the keys but the first, which the click above took. With one key the loop does
        // not run; with two it runs once.
        for (; keys > 1; keys--)
            game.Click(Revealed(game).reqchaseBtn.button);
        var again = Revealed(game).reqchaseBtn.button;

        game.Click(again);
        // Gives a wrongly started purchase a second to reach the wallet; without it the check
        // could pass too early.
        game.Run(seconds: 1);
        Assert.Equal(diamonds, game.Global._Wallet.Gem);

        game.Click(again);
        Revealed(game);
        Assert.Equal(diamonds - 80, game.Global._Wallet.Gem);
    }

    [Fact]
    public void A_film_opens_a_chest_and_its_button_comes_back_while_the_player_looks_on()
    {
        using var game = new TestGame(passed: 1);
        var barn = Enter(game).normalBox[0];

        game.Click(barn.AdsBtn!.button);
        game.WatchFilm();
        Revealed(game);
        game.Back();
        game.ClosePopUps();

        // The wait is eight hours, and some seconds of it are already gone, so the label has
        // dropped to seven.
        Assert.Contains("7h", barn.AdsBtn.Text);
        game.Click(barn.AdsBtn.button);
        Assert.IsType<UIMain>(game.Top);
        game.MoveClock(TimeSpan.FromHours(8));
        // The page is not entered again: the label has to change by itself while it is open.
        game.WaitUntil(() => barn.AdsBtn.Text == "Free");
    }

    [Fact]
    [Opens("UIOpenBox")]
    public void Ten_draws_come_one_by_one_then_side_by_side_and_again_until_the_diamonds_end()
    {
        using var game = new TestGame(passed: 1);
        game.Give(ItemIds.DiamondKey, 10);
        // Exactly 50 more than the 2700 that ten draws cost. The first ten take the keys, the
        // second ten leave 50 diamonds, and the third attempt must end at the window for missing
        // material.
        game.Set(ItemIds.Diamonds, 2750);
        var pieces = game.Global.EquipList.Count;
        game.Click(Enter(game).timelessSupplybox.tenPrice!.button);

        var ceremony = Revealed(game);
        Assert.Equal((0, 2750), (game.Global.GetItemCount(ItemIds.DiamondKey), game.Global._Wallet.Gem));
        // The rewards are shown one at a time in the order of the list. The click after the tenth
        // leads to the picture of all ten, which is why ten prefabs are counted after the loop.
        foreach (var id in ceremony.DisplayData.rewards)
        {
            Assert.Equal(Utils.Text.GetLanguageText(ThingLook.Of(id).Name), ceremony.equipName.Text);
            game.Click(ceremony.btn);
            Revealed(game);
        }

        Assert.Equal(10, game.All<OpenBoxPrefab>().Count);
        game.Click(ceremony.reqchaseBtn.button); // is told that it now takes diamonds
        game.Run(seconds: 1);
        game.Click(ceremony.reqchaseBtn.button);
        // Revealed cannot be used here, as it waits until the opening is over, and the skip has to
        // come in the midst of it.
        game.WaitUntil(() => ceremony.SkipBtn.Object.Active && game.Stage.Ui.TakesClicks);
        Assert.True(ceremony.IsOpening);
        game.Click(ceremony.SkipBtn); // while the first chest still rattles
        // Read right after the skip, before the ceremony is waited for: the price is paid and the
        // second ten pieces are owned by then.
        Assert.Equal((50, pieces + 20), (game.Global._Wallet.Gem, game.Global.EquipList.Count));
        game.Click(Revealed(game).reqchaseBtn.button);
        game.WaitFor<UIMaterialDeficiency>();
    }

    [Fact]
    public void Arrows_lead_down_to_the_last_shelf_and_up_again_without_slipping_into_the_menu()
    {
        using var game = new TestGame(passed: 11);
        var (shop, focus) = (Enter(game), game.Stage.Ui.Focus);
        focus.MoveTo(shop.normalBox[0].Price.button);

        Walk(Key.Down, until: () => focus.Current!.Object.GetAbove<RefillShop>() == shop.gold);
        Walk(Key.Up, until: () => focus.Current!.Object.GetAbove<ChapterGift>() != null);

        // Strikes the key until the goal has the focus, at most 20 times, and checks after each
        // strike that the focus is still within the shop. The goal is tested before a strike, so a
        // walk that is already there strikes nothing. The last check tells an arrival from strikes
        // that ran out.
        void Walk(Key key, Func<bool> until)
        {
            for (var strikes = 0; strikes < 20 && !until(); strikes++)
            {
                game.Strike(key);
                game.Run(seconds: 0.5f);
                Assert.Same(shop, focus.Current!.Object.GetAbove<ShopPage>());
            }

            Assert.True(until());
        }
    }

    /// <summary>
    /// Begins the ten draws once by keys and once by mouse, since what has the focus when the
    /// ceremony closes may differ. From there on, Enter does everything.
    /// </summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Enter_alone_leads_through_ten_draws_and_one_too_many_draws_nothing(bool beganByKeys)
    {
        using var game = new TestGame(passed: 1);
        // Ten keys more than the draws need. A stray Enter at the end could therefore really draw,
        // and the count of gear would give it away.
        game.Give(ItemIds.DiamondKey, 20);
        game.Give(ItemIds.Diamonds, 1000);
        var ten = Enter(game).timelessSupplybox.tenPrice!.button;
        if (beganByKeys)
        {
            game.Strike(Key.Down); // the keys show themselves
            game.Stage.Ui.Focus.MoveTo(ten);
            game.Strike(Key.Enter);
        }
        else
        {
            game.Click(ten);
        }

        var ceremony = Revealed(game);
        for (var shown = 1; shown <= 10; shown++)
        {
            // Each Enter must move on by just one reward, with curindex counting from 1 to 10, and
            // the ceremony must still be on top.
            Assert.Equal((ceremony, shown), (game.Top, ceremony.curindex));
            game.Strike(Key.Enter);
            Revealed(game);
        }

        game.Strike(Key.Enter);
        game.WaitUntil(() => ceremony.IsClosed);
        // Counted only after the ceremony has closed, so that the three further strikes are all
        // that could change it.
        var pieces = game.Global.EquipList.Count;
        for (var more = 0; more < 3; more++)
        {
            game.Run(seconds: 0.5f);
            game.Strike(Key.Enter);
        }

        game.Settle();
        Assert.Equal(pieces, game.Global.EquipList.Count);
    }

    [Fact]
    public void The_festival_chest_comes_and_goes_before_the_players_eyes()
    {
        using var game = new TestGame(passed: 1);
        // The festival's first ten draws cost 2025, three quarters of the usual 2700, so the
        // wallet ends at exactly zero. Afterwards the label shows the full price again.
        game.Set(ItemIds.Diamonds, 2025);
        var chest = Enter(game).timelessSupplybox;

        game.MoveClock(TimeSpan.FromDays(7));
        game.WaitUntil(() => chest.boxName.Text == "Festival Chest");
        game.Click(chest.tenPrice!.button);
        // The first click skips the single reveals, the second closes the ceremony. Each needs its
        // own Revealed, as the skip starts another animation.
        game.Click(Revealed(game).SkipBtn);
        game.Click(Revealed(game).btn);
        game.ClosePopUps();

        Assert.Equal((0, Utils.FormatCount(2700)), (game.Global._Wallet.Gem, chest.tenPrice.Text));
        game.MoveClock(TimeSpan.FromDays(7));
        game.WaitUntil(() => chest.boxName.Text == "Gloam Chest");
    }

    [Fact]
    [Opens("UICheckContent", "UIEquipInfor")]
    public void A_chest_tells_its_odds_and_each_thing_there_tells_what_it_is()
    {
        using var game = new TestGame(passed: 5);

        game.Click(Enter(game).timelessSupplybox.preview!);
        Assert.All(game.WaitFor<UIEquipInfor>().DisplayData.EquipList, gear => Assert.True(gear.Special));
        game.Back();
        game.Click(Shop.petSupplybox.odds);
        game.WaitFor<UICheckContent>();
        var groups = game.All<UIContentPrefab>();
        // The shares of the groups add up to 100, and the rarest comes first. The click below
        // relies on this order when it takes the first group.
        Assert.Equal(["2%", "5%", "14%", "29%", "32%", "18%"], groups.Select(group => group.Probility.Text));

        game.Click(groups[0].root[0].Get<UILogicButton>()!);
        Assert.Equal(Utils.Text.GetLanguageText("Item_Pet_12"), game.WaitFor<UICommonInfo>().itemname.Text);
        game.Back();
        // The item's window lies over the odds, and closing it must lead back to them, not to the
        // page.
        game.WaitFor<UICheckContent>();
    }

    [Fact]
    public void The_days_diamonds_are_free_then_for_a_film_then_gone_until_tomorrow()
    {
        using var game = new TestGame(passed: 3);
        var before = game.Global._Wallet.Gem;
        var gift = Enter(game).dailyshop[0].price;

        game.Click(gift.button);
        game.Click(gift.Rect.WorldArea.Center); // the second half of a double click
        // Time for a film or a question to appear, had the second click counted as a new one. The
        // main screen must still be on top.
        game.Run(1);
        Assert.IsType<UIMain>(game.Top);
        game.Click(gift.button);
        game.WatchFilm();

        // The 40 diamonds are those of the free gift and of the film together, as the wallet was
        // read before both.
        Assert.Equal((before + 40, "Sold out"), (game.Global._Wallet.Gem, gift.Text));
        game.Restart();
        game.ClosePopUps();
        Assert.Equal("Sold out", Enter(game).dailyshop[0].price.Text);
        game.NextDay();
        game.WaitUntil(() => Shop.dailyshop[0].price.Text == "Free");
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_deal_costs_what_it_shows_and_is_not_bought_once_the_day_has_changed_it(bool dayTurns)
    {
        using var game = new TestGame(passed: 3);
        game.Give(ItemIds.Gold, 5000);
        var deal = Enter(game).dailyshop[1];
        var (gold, shown) = (game.Global._Wallet.Gold, deal.price.Text);

        game.Click(deal.price.button);
        var question = game.WaitFor<UICostCommon>();
        // Turns the days until the offer differs from the one that was asked about, because a new
        // day may bring the same deal again. Entry 2 of the state belongs to place 1 on the page.
        // Without a turn of the day the loop does not run at all.
        for (var asked = deal.data.daily!; dayTurns && asked.Equals(game.Global.ShopInfo.DailyShop.ShopItems[2]);)
            game.NextDay();
        game.Click(question.buy);

        // The gold spent is compared as formatted text, since the price is known only by its
        // label; this also demands that the days bring no gold.
        Assert.Equal(dayTurns ? "0" : shown, Utils.FormatCount(gold - game.Global._Wallet.Gold));
        Assert.Equal(!dayTurns, game.Top is UIAward);
    }

    [Fact]
    public void A_film_brings_other_deals_and_gear_is_bought_on_its_own_screen()
    {
        using var game = new TestGame(passed: 3);
        game.Give(ItemIds.Diamonds, 1000);
        var (deals, pieces) = (Enter(game).dailyshop, game.Global.EquipList.Count);

        game.Click(deals.refreshBtn.button);
        game.WaitFor<UIMessageBox>();
        game.Run(seconds: 0.5f);
        game.Strike(Engine.Input.Key.Enter);
        game.WatchFilm();
        game.Run(1);
        Assert.Equal("2", deals.refreshBtn.usesLeft.Text);

        // Read after the refresh, so this is one of the new deals. Gear opens its own screen, and
        // only the button there buys it.
        game.Click(deals[5].price.button);
        game.Click(game.WaitFor<UIEquipInfor>().ShopBtn.button);
        game.WaitFor<UIAward>();
        Assert.Equal(pieces + 1, game.Global.EquipList.Count);
    }

    [Fact]
    public void The_gold_counter_leads_to_gold_that_is_free_first_and_then_costs_diamonds()
    {
        using var game = new TestGame(passed: 1);
        game.Give(ItemIds.Diamonds, 100);
        var (gold, diamonds) = (game.Global._Wallet.Gold, game.Global._Wallet.Gem);
        UIMain.Current!.top.OnClickGoldBtn();
        game.Run(1);
        // A share of 1 is the lower end of the page, where the counter's click must have scrolled.
        Assert.Equal(1, Shop.scroll.Share.Y, 0.01);

        game.Click(Shop.gold[0].heap!);
        Assert.Equal("Gold", game.WaitFor<UICommonInfo>().itemname.Text);
        game.Back();
        game.Click(Shop.gold[0].price.button);
        game.Click(Shop.gold[1].price.button);
        game.Click(game.WaitFor<UICostCommon>().buy);

        // The heaps are worth hours of patrol gold, three and twelve, so the sum is worked out by
        // the game and not fixed here.
        var hours = game.Global.PatrolGold(3) + game.Global.PatrolGold(12);
        Assert.Equal((gold + hours, diamonds - 80), (game.Global._Wallet.Gold, game.Global._Wallet.Gem));
        Assert.Equal("Free (2)", Shop.gold[0].price.Text);
    }

    [Fact]
    public void Diamonds_and_supplies_are_bought_with_practice_money_and_leave_the_shelf()
    {
        using var game = new TestGame(passed: 11);
        var before = game.Global._Wallet.Gem;
        var supplies = Enter(game).chaptergift;
        game.Click(supplies.pack.Price.button);
        // A cancelled order must bring nothing: its diamonds would otherwise break the sum at the
        // end.
        game.Click(game.WaitFor<UIPracticeStore>().CancelBtn);
        // Buying starts two steps away from the pack shown first. As a bought pack leaves the
        // shelf, another has to take its place, until none is left after four.
        game.Click(supplies.RighrBtn);
        game.Click(supplies.RighrBtn);

        for (var i = 0; i < 4; i++)
        {
            game.Pay(supplies.pack.Price.button);
            game.WaitFor<UIAward>();
            game.ClosePopUps();
        }

        game.Pay(Shop.diamond[0].price.button);
        game.Restart();
        game.ClosePopUps();
        Assert.False(Enter(game).chaptergift.Object.Active);
        // Five payments, the four packs and the first diamonds, bring 1120 in all.
        Assert.Equal((before + 340 + 280 + 220 + 160 + 120, "Sold out"), (game.Global._Wallet.Gem, Shop.diamond[0].price.Text));
    }

    [Fact]
    public void The_shops_dot_goes_out_with_the_last_free_thing_and_comes_with_a_key()
    {
        using var game = new TestGame(passed: 1);
        // The free chests would light the dot too, so they are used up first. What remains are
        // three free helpings of gold, and the dot must last until the third is taken.
        foreach (var chest in new[] { 401, 402 })
            game.Wait(game.Global.PrcBuyNormalGacha(new() { ShopId = chest, Free = true }, null));
        for (var i = 0; i < 3; i++)
        {
            Assert.True(MainRedDotFunction.Instance.IsShop());
            game.Wait(game.Global.PrcBuyShopGold(201, null));
        }

        Assert.False(MainRedDotFunction.Instance.IsShop());
        game.Give(ItemIds.GoldKey);
        Assert.True(MainRedDotFunction.Instance.IsShop());
    }

    [Fact]
    public void The_shops_dot_rests_while_the_film_for_gold_does()
    {
        using var game = new TestGame(passed: 1);
        foreach (var chest in new[] { 401, 402 })
            game.Wait(game.Global.PrcBuyNormalGacha(new() { ShopId = chest, Free = true }, null));
        game.Wait(game.Global.PrcBuyShopGold(201, null));
        Assert.True(MainRedDotFunction.Instance.IsShop());

        // Starts the rest by a direct call instead of a film. The dot must come back once exactly
        // assetCd seconds have passed.
        game.Global.UpdateFreeGoldAd();
        Assert.False(MainRedDotFunction.Instance.IsShop());
        game.MoveClock(TimeSpan.FromSeconds(game.Global.assetCd));
        Assert.True(MainRedDotFunction.Instance.IsShop());
    }

    [Fact]
    public void The_shops_dot_points_to_a_deal_for_gold_while_enough_of_it_lies_idle()
    {
        using var game = new TestGame(passed: 3);
        var deal = Enter(game).dailyshop[1];
        // A deal is pointed out from twice its price on: one for 1,000 gold needs 2,000 in the
        // wallet. The starting gold may lie on either side, so the rule itself is compared here.
        Assert.Equal(game.Global._Wallet.Gold >= 2 * Shelves.Price(deal.data.daily!), deal.price.redDot.Active);

        game.Give(ItemIds.Gold, 10_000);
        Shop.dailyshop.UpdateDailyShoptList();
        Assert.True(deal.price.redDot.Active);

        game.Click(deal.price.button);
        game.Click(game.WaitFor<UICostCommon>().buy);
        game.ClosePopUps();
        Assert.False(Shop.dailyshop[1].price.redDot.Active);
    }

    private static ShopPage Enter(TestGame game)
    {
        game.Click(UIMain.Current!.FindButton("ShopBtn")!);
        game.Run(0.5f);
        return Shop;
    }

    /// <summary>
    /// Waits until the reveal is over and the screen takes clicks again; a click before that could
    /// be lost or hit the wrong stage. Within one ceremony it returns the same screen each time.
    /// </summary>
    private static UIOpenBox Revealed(TestGame game)
    {
        var ceremony = game.WaitFor<UIOpenBox>();
        game.WaitUntil(() => !ceremony.IsOpening && game.Stage.Ui.TakesClicks);
        return ceremony;
    }
}
