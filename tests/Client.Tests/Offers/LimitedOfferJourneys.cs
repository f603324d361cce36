/*
 * Plays limited offers through the real screens, from the window that shows an offer to the goods
 * in the player's stock. A test brings about the occasion for an offer, such as a lost battle, a
 * shortage or a trial weapon, then pays with Buy or Pay and compares Owned before and after. All
 * of them work on the one _game, which GoOnAfter may replace, so that call comes before any count
 * or screen is kept. Restarts in between show that a result was stored and wasn't merely on
 * display.
 */
using Gloamfield.Client.Battles;
using Gloamfield.Client.Screens.Battles.Choice;
using Gloamfield.Client.Screens.Battles.Hud;
using Gloamfield.Client.Screens.Battles.Offers;
using Gloamfield.Client.Screens.Growth;
using Gloamfield.Client.Screens.Hub;
using Gloamfield.Client.Screens.Shop;
using Gloamfield.Client.Tests.Platform;

namespace Gloamfield.Client.Tests.Offers;

public sealed class LimitedOfferJourneys : IDisposable
{
    private const int RoyalKey = 210001;
    private const int Crystal = 209001;
    private const int WeaponDrawing = 213001;
    private const int Bat = 310101;
    private const int Penguin = 700001;

    /// <summary>His eighth win has brought the offer of keys.</summary>
    private TestGame _game = new(passed: 8);

    /// <summary>
    /// Read anew at each use, so it still holds after a restart or after GoOnAfter has put another
    /// game in place.
    /// </summary>
    private static UIMain Main => UIMain.Current!;

    private static bool HasEntry => Main.FindButton("Offers")!.Object.Active;

    [Fact]
    public void An_offer_shows_itself_is_bought_once_and_a_lost_battle_brings_the_next()
    {
        var keys = Owned(RoyalKey);
        ReturnAfterTheDaysGifts();
        // Listens from here on, just before the checkout is left, since exactly one failed
        // purchase may be reported.
        var reports = new Reports();
        _game.Click(_game.WaitFor<UILimitedGiftBag>().info.price.button);
        _game.WaitFor<UIPracticeStore>();
        _game.Back();
        // Leaving the checkout costs and grants nothing, and the offer's window must still be
        // there to buy from below.
        Assert.Equal(keys, Owned(RoyalKey));
        Assert.Contains("限时礼包", Assert.Single(reports.Data(AnalyticsEvent.In_appPurchases_BuyFailed)));

        Buy(_game.WaitFor<UILimitedGiftBag>().info.price);
        _game.ClosePopUps();
        Assert.Equal((keys + 3, false), (Owned(RoyalKey), HasEntry));

        // The same check after a restart proves that the offer is gone for good and the keys were
        // granted once.
        _game.Restart();
        _game.ClosePopUps();
        Assert.Equal((keys + 3, false), (Owned(RoyalKey), HasEntry));

        _game.ClickStart();
        _game.PlayBattle(isVictory: false);
        // Also stops once OpenLimitGiftTimes has left zero or the entry has gone, and leaves the
        // verdict to WaitFor below.
        while (_game.Top is not UILimitedGiftBag && _game.Global.OpenLimitGiftTimes == 0 && HasEntry)
            _game.Back(); // the sign-ins come first

        Assert.Equal("Get Well Soon", _game.WaitFor<UILimitedGiftBag>().info.titleLabel.Text);
        _game.ClosePopUps();

        _game.MoveClock(TimeSpan.FromMinutes(10));
        _game.Restart();
        _game.ClosePopUps();
        Assert.Equal((0, true), (_game.Global.OpenLimitGiftTimes, HasEntry)); // the defeat is forgotten, the offer still stands
    }

    [Fact]
    public void A_closed_offer_stays_closed_when_the_game_begins_anew_in_another_language()
    {
        ReturnAfterTheDaysGifts();
        _game.WaitFor<UILimitedGiftBag>();
        _game.ClosePopUps();

        ProcedureChangeLanguage.Begin(Language.Thai);
        // The change of language starts the game anew, so being initialized isn't enough: the main
        // screen must be on top as well.
        _game.WaitUntil(() => _game.Global.IsInitGame && _game.Top is UIMain, atMost: 600);
        // Looks after every step, because a window that opened and closed again would escape a
        // single look at the end.
        for (var step = 0; step < 240; step++)
        {
            _game.Step();
            Assert.IsNotType<UILimitedGiftBag>(_game.Top);
        }
    }

    [Fact]
    [Opens("UILimitedPacksList")]
    public void An_offer_that_runs_out_closes_its_window_and_is_refused_at_the_checkout()
    {
        var keys = Owned(RoyalKey);
        OpenListed(0);
        var window = _game.WaitFor<UILimitedGiftBag>();
        _game.Click(window.info.price.button);
        var checkout = _game.WaitFor<UIPracticeStore>();

        // Goes one second past the end: with 600 seconds left, the clock moves by 601. The
        // checkout lies over the offer's window and has to stay usable when that one closes, so
        // that the late confirmation can be tried.
        _game.MoveClock(TimeSpan.FromSeconds(_game.Global.ListedOffers.Single().Gift.EndTime - Utils.TimeHelp.CurTime + 1));
        Assert.True(window.IsClosed);
        _game.Click(checkout.ConfirmBtn);

        _game.ClosePopUps();
        Assert.Equal((keys, false), (Owned(RoyalKey), HasEntry));
    }

    [Fact]
    [Opens("UICheckWeaponInfo", "UIOptionalPacks", "UIPetInfo", "UIPracticeStore")]
    public void Of_three_the_picked_one_is_bought_and_a_pet_is_met_at_home()
    {
        _game.Wait(_game.Global.GM_AddLimitGiftBag(1081));
        OpenListed(0);
        var choice = _game.WaitFor<UIOptionalPacks>();
        _game.Click(choice.fan.cards[0]);
        // This look at the details lies between picking and paying, and the pick has to outlast
        // it.
        _game.Click(choice.check);
        _game.WaitFor<UICheckWeaponInfo>();
        _game.Back();
        // Pay and not Buy, because the pet's own window opens here, where Buy would wait for a
        // UIAward.
        _game.Pay(choice.price.button);

        Assert.Equal(Penguin, _game.WaitFor<UIPetInfo>().curtable.Id);
        Assert.NotNull(_game.Global.GetOwnedPet(Penguin));
        Assert.DoesNotContain(_game.Global.ListedOffers, static offer => offer.IsChoice);
    }

    [Fact]
    public void The_next_offer_waits_until_the_chosen_basket_has_been_seen()
    {
        // Added to the offer of keys that already stands, so that two windows are due after the
        // restart.
        _game.Wait(_game.Global.GM_AddLimitGiftBag(1041));
        ReturnAfterTheDaysGifts();

        _game.Pay(_game.WaitFor<UIOptionalPacks>().price.button);
        // Gives the next offer a second in which it could wrongly cover the award. It may come
        // only after collect is clicked.
        _game.Run(seconds: 1);

        _game.Click(Assert.IsType<UIAward>(_game.Top).collect);
        _game.WaitFor<UILimitedGiftBag>();
    }

    [Fact]
    public void The_talents_offer_goes_when_it_is_bought_and_is_back_the_next_day()
    {
        // Comes before the crystals are counted, as it throws the present game away.
        GoOnAfter(passed: 13);
        var crystals = Owned(Crystal);
        _game.Click(Main.FindButton("TalentBtn")!);
        var tag = _game.All<TalentPage>().Single().limitgift;
        _game.Click(tag.button);
        Buy(_game.WaitFor<UILimitedGiftBag>().info.price);
        _game.ClosePopUps();
        Assert.Equal((crystals + 12, false), (Owned(Crystal), tag.Object.Active));

        _game.NextDay();
        _game.ClosePopUps();
        // The tag is the object found before the purchase: the page has to bring it back by itself
        // on the new day.
        Assert.True(tag.Object.Active);
    }

    [Fact]
    public void Raising_gear_offers_a_film_until_that_is_switched_off_and_a_shortage_offers_drawings()
    {
        _game.Wear(Bat);
        // Enough drawings for the first raise, so that it leads to the film and not to the offer
        // for a shortage.
        _game.Set(WeaponDrawing, 20);
        _game.Click(Main.FindButton("EquipBtn")!);
        RaiseWeapon();
        // Counted after the raise, which may have used some, so the 8 are the film's alone.
        var drawings = Owned(WeaponDrawing);
        _game.Click(_game.WaitFor<UILimitedGiftBag>().info.price.button);
        _game.WatchFilm();
        _game.WaitFor<UIAward>();
        Assert.Equal(drawings + 8, Owned(WeaponDrawing));
        _game.ClosePopUps();

        _game.MoveClock(TimeSpan.FromHours(2)); // the pause between such films
        RaiseWeapon();
        var film = _game.WaitFor<UILimitedGiftBag>().info;
        Assert.Equal("2 left today", film.remainNum.Text);
        _game.Click(film.toggle);
        _game.ClosePopUps();
        RaiseWeapon();
        // The top window is checked without waiting: with the film switched off, the gear's window
        // stays uncovered.
        Assert.IsType<UIEquipInfor>(_game.Top);
        _game.ClosePopUps();

        _game.Set(WeaponDrawing, 0);
        RaiseWeapon();
        Buy(_game.WaitFor<UILimitedGiftBag>().info.price);
        // From zero to exactly 40: the raise that failed for want of drawings took none
        // afterwards. This offer comes although the film was switched off.
        Assert.Equal(40, Owned(WeaponDrawing));
    }

    [Fact]
    [Opens("UIPetGiftBags")]
    public void A_pets_stars_and_skins_each_have_their_offer()
    {
        _game.Give(220001, 30);
        _game.Click(Main.FindButton("EquipBtn")!);
        Utils.UI.OpenUI(Const.Path.PrefabUI.UIPetInfo);
        var pets = _game.WaitFor<UIPetInfo>();
        // One tag serves both offers. It is hidden until a way is chosen, and the way decides
        // which offer it opens.
        var tag = pets.baseinfo.limitedgift;
        _game.Click(pets.strongBtn);
        _game.Click(pets.petlock.itemBtn.button);
        _game.Click(pets.strongBtn);
        Assert.False(tag.Object.Active);

        _game.Click(pets.stronginfo.ways[1].Get<Engine.Ui.Touchable>()!);
        _game.Click(tag.button);
        Buy(_game.WaitFor<UILimitedGiftBag>().info.price);
        _game.Back();
        _game.WaitFor<UIPetInfo>();
        // The whole stock is compared and not a difference, so the 20 include whatever unlocking
        // has left of the 30 given.
        Assert.Equal((20, false), (Owned(220001), tag.Object.Active));

        _game.Click(pets.stronginfo.ways[2].Get<Engine.Ui.Touchable>()!);
        _game.Click(tag.button);
        _game.WaitFor<UIPetGiftBags>();
        // Single also demands that one pack, and no more, is listed.
        Buy(_game.All<PetGiftBagsPrefab>().Single().price);
        Assert.Equal((1, false), (Owned(221001), tag.Object.Active));
    }

    [Fact]
    public void A_weapon_on_trial_can_be_bought_while_the_battle_waits()
    {
        _game.Click(RetryUntilAWeaponIsOffered().giftBtn.button);
        // Read while the battle still runs, since Lose ends it.
        var weapon = Battle.Instance.TryWeaponID;
        Buy(_game.WaitFor<UILimitedGiftBag>().info.price);
        // Paying must not set the battle going behind the open windows.
        Assert.Equal(0, _game.Stage.Clock.Scale);

        _game.Back();
        _game.WaitFor<UIBattle>(); // with a choice, if the hero has earned one meanwhile
        Assert.True(Battle.Instance.IsTryWeapon);
        Lose();
        _game.Restart();
        // Owned exactly once: the purchase outlasts the lost battle, and the trial adds no second
        // piece.
        Assert.Single(_game.Global.EquipList, gear => gear.Table.Id == weapon);
    }

    [Fact]
    public void A_weapon_that_was_tried_for_a_film_is_offered_at_home_when_its_turn_comes()
    {
        _game.Click(RetryUntilAWeaponIsOffered().FilmBtn);
        // The trial begins only when the film is over, and TryWeaponID is read after that.
        _game.WaitUntil(() => Battle.Instance.IsTryWeapon);
        var weapon = Battle.Instance.TryWeaponID;
        Lose();

        // Three days at most. Being away for 25 hours lets an offer of one day run out and make
        // room for the next; if the weapon never comes, a later step fails.
        for (var days = 0; days < 3 && !_game.Global.ListedOffers.Any(offer => offer.Contents.ContainsKey(weapon)); days++)
        {
            _game.Restart(away: TimeSpan.FromHours(25)); // one offer stands at a time, for a day
            _game.ClosePopUps();
        }

        OpenListed(0);
        Buy(_game.WaitFor<UILimitedGiftBag>().info.price);
        Assert.Single(_game.Global.EquipList, gear => gear.Table.Id == weapon);
    }

    [Fact]
    [Opens("UIFirstPurchase", "UILimitedGiftBag", "UIRefillSkip")]
    public void The_first_purchase_leads_to_the_shop_then_to_its_gift_then_to_the_next_goal()
    {
        GoOnAfter(passed: 12);
        var entry = Main.FindButton("FirstPurchase")!;
        _game.ClickEntry("FirstPurchase");
        // The same button has two uses: before a purchase it leads to the shop, and after one it
        // hands out the gift.
        _game.Click(_game.WaitFor<UIRefillSkip>().skipbtn);
        Assert.Equal(UIMain.PageType.Shop, Main.curPage);
        _game.Back();

        OpenListed(0);
        Buy(_game.WaitFor<UILimitedGiftBag>().info.price);
        _game.ClosePopUps();
        // Taken after the purchase's pop-ups are closed and before the gift is claimed, so the 100
        // diamonds are the gift's alone.
        var (dot, diamonds) = (entry.Object.GetBelow<RedDotItem>()!.reddotObj, Owned(ItemIds.Diamonds));
        Assert.True(dot.Active);
        _game.ClickEntry("FirstPurchase");
        _game.Click(_game.WaitFor<UIRefillSkip>().skipbtn);
        _game.WaitFor<UIAward>();
        Assert.Equal((diamonds + 100, false), (Owned(ItemIds.Diamonds), dot.Active));

        _game.Restart();
        _game.ClosePopUps();
        _game.ClickEntry("FirstPurchase");
        // The offer's $0.99 counts towards the next goal of $19.99.
        Assert.Equal("$0.99/$19.99", _game.WaitFor<UIFirstPurchase>().progress.Text);
    }

    public void Dispose() => _game.Dispose();

    /// <summary>With a player who has come further.</summary>
    private void GoOnAfter(int passed)
    {
        // The old game goes first, because the screens and the battle are reached through statics
        // such as UIMain.Current.
        _game.Dispose();
        _game = new TestGame(passed);
    }

    /// <summary>While one of them waits, it shows itself in place of an offer.</summary>
    private void ReturnAfterTheDaysGifts()
    {
        _game.Wait(_game.Global.PrcSignInSeven());
        _game.Wait(_game.Global.RpcReceiveNewbieSignInAward(1));
        _game.Restart();
    }

    private long Owned(int id) => _game.Global.GetOwned(id);

    /// <summary>
    /// Counts the listed offers from 0, and needs the main screen, where the entry is.
    /// </summary>
    private void OpenListed(int line)
    {
        _game.ClickEntry("Offers");
        _game.WaitFor<UILimitedPacksList>();
        _game.Click(_game.All<LimitPackEntryPrefab>()[line].button);
    }

    /// <summary>
    /// Leaves the UIAward open, so the caller closes it before going on with the screen below.
    /// </summary>
    private void Buy(PriceButton price)
    {
        _game.Pay(price.button);
        _game.WaitFor<UIAward>();
    }

    /// <summary>
    /// Ends at home with the battle over, so whatever is needed from Battle.Instance must be read
    /// before.
    /// </summary>
    private void Lose()
    {
        _game.Fight(seconds: 2);
        _game.Click(_game.EndBattle(isVictory: false).OkBtn);
        _game.ReturnHome();
    }

    /// <summary>Loses the newest level, sets out again, and takes the main weapon whenever a choice has it.</summary>
    private UITryWeapon RetryUntilAWeaponIsOffered()
    {
        _game.StartBattle();
        Lose();
        var battle = _game.StartBattle();
        battle.GM_God = true; // the fight goes on between two choices
        var (choice, main) = (_game.WaitFor<UIBattle>().LvUpPage, battle.controlHero!.weaponControl.GetMainWeaponID());
        // At most 60 picks. The loop ends when another window covers the battle, and WaitFor then
        // decides whether it is the trial.
        for (var picks = 0; picks < 60 && _game.Top is UIBattle; picks++)
        {
            battle.AddWeaponChoices(1);
            _game.WaitUntil(() => choice.Object.Active);
            // Hidden cards keep their old content and so don't count, and a card may have no
            // table. Without the main weapon, the first card is taken to keep the choices coming.
            _game.Click((choice.selectList.Find(card => card.Object.Active && card.table?.Id == main) ?? choice.selectList[0]).Button);
            // Time for the trial's window to appear before the loop looks at the top again.
            _game.Run(seconds: 0.3f);
        }

        return _game.WaitFor<UITryWeapon>();
    }

    /// <summary>
    /// Needs the equipment page to be open and uncovered. It raises the gear in the first slot and
    /// leaves that gear's window open, perhaps with an offer above it.
    /// </summary>
    private void RaiseWeapon()
    {
        _game.Click(_game.All<EquipPage>().Single().CurEquipRoot[0].cell.Get<UILogicButton>()!);
        _game.Click(_game.WaitFor<UIEquipInfor>().upgradeBtn);
    }
}
