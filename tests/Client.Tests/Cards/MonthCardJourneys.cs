/*
 * Follows the month cards from the purchase to the end of their term, and through the places that
 * offer them: the card screen, the film buttons, the energy window, the battle result and the
 * quick patrol. In the card screen's info, index 0 is the card that pays diamonds daily and index
 * 1 the super card with its privileges. Tests read a value before the purchase, buy with Pay and
 * CollectAward, and compare afterwards; where a term matters, they move the clock on. OpenEnergy
 * and AskForEnergyFilm lead from the main screen to the film offer.
 */
using Gloamfield.Client.Screens.Battles.Hud;
using Gloamfield.Client.Screens.Hub;
using Gloamfield.Client.Screens.Shop;
using Gloamfield.Client.Tests.Platform;
using static Gloamfield.Client.Tests.Cards.CardSteps;

namespace Gloamfield.Client.Tests.Cards;

public sealed class MonthCardJourneys
{
    [Fact]
    [Opens("UIMonthlyPass")]
    public void A_card_is_bought_pays_each_day_also_with_the_screen_open_and_is_renewed()
    {
        using var game = new TestGame(AllOpen);
        var diamonds = game.Global.Diamond;
        var card = game.Enter<UIMonthlyPass>("MonthCards").info[0];

        game.Pay(card.price.button);
        game.CollectAward();
        Assert.Equal((true, false), (HasDot("MonthCards"), card.renewbtn.Object.Active));
        // Setting the clock back to before the purchase must neither end the card nor block the
        // first day's claim.
        game.MoveClock(TimeSpan.FromHours(-3)); // it was wrong, and is set back
        game.Collect(card.receiveBtn);
        // 380 covers the purchase and the first day's claim together; the next day adds 80, which
        // makes the 460 below.
        Assert.Equal((diamonds + 380, false, true), (game.Global.Diamond, HasDot("MonthCards"), card.takenTips.Object.Active));

        game.NextDay();
        Assert.True(HasDot("MonthCards"));
        game.Click(card.receiveBtn);
        Assert.Equal(diamonds + 460, game.Global.Diamond);

        // With NextDay this makes 27 days since the purchase, late enough for the renew button to
        // show while the card still runs.
        game.Restart(away: TimeSpan.FromDays(26));
        game.ClosePopUps();
        card = game.Enter<UIMonthlyPass>("MonthCards").info[0];
        game.Pay(card.renewbtn);
        // The renewal adds its 30 days to what is left instead of starting afresh: 2d 23h and 30
        // days give 32d 23h. The button then hides again.
        Assert.Equal(("32d 23h left", false), (card.tips.Text, card.renewbtn.Object.Active));
    }

    [Fact]
    public void The_privileges_reach_the_battle_and_end_with_the_card()
    {
        using var game = new TestGame(AllOpen);
        // Both are read before the purchase, as the base for the gain and for the return to normal
        // at the end of the term.
        var (cap, gold) = (game.Global.EnergeMax, game.Global.PatrolGold());
        var card = game.Enter<UIMonthlyPass>("MonthCards").info[1];
        Utils.TimeHelp.GetServerTime(Utils.TimeHelp.CurTime - 30); // the client's clock lags

        game.Pay(card.price.button);
        game.ClosePopUps();
        // Gold rises by a fifth in whole numbers, so 100 would become 120; the energy cap rises by
        // 20.
        Assert.Equal((cap + 20, gold * 12 / 10), (game.Global.EnergeMax, game.Global.PatrolGold()));
        var battle = game.StartBattle();
        Assert.Equal((2, true), (battle.RefreshSurplusCount, UIBattle.SpeedPower));
        var choice = game.WaitFor<UIBattle>().LvUpPage;
        // One weapon choice is enough to open the page on which the two refreshes can be spent;
        // the button must vanish with the last of them.
        battle.AddWeaponChoices(1);
        game.WaitUntil(() => choice.Object.Active);
        game.Click(choice.RefreshBtn);
        game.Click(choice.RefreshBtn);
        Assert.Equal((0, false), (battle.RefreshSurplusCount, choice.RefreshBtn.Object.Active));
        game.Click(choice.selectList[0].Button);
        game.Click(game.EndBattle(isVictory: false).OkBtn);
        game.ReturnHome();

        // The card is fetched before the clock moves, so the assertions below also prove that the
        // open screen follows the end of the term by itself.
        card = game.Enter<UIMonthlyPass>("MonthCards").info[1];
        game.MoveClock(TimeSpan.FromDays(30));
        Assert.Equal((true, "30 days, today included"), (card.price.Object.Active, card.tips.Text));
        Assert.Equal((cap, gold, false), (game.Global.EnergeMax, game.Global.PatrolGold(), game.Global.NoAD));
        game.ClosePopUps();
        Assert.Equal((0, false), (game.StartBattle().RefreshSurplusCount, UIBattle.SpeedPower));
    }

    [Fact]
    [Opens("UICostCommon", "UIMonthCardTips", "UIPracticeFilm")]
    public void The_super_card_is_offered_before_the_first_film_of_a_day_only()
    {
        using var game = new TestGame(AllOpen);
        var energy = game.Global._Wallet.Energe;

        AskForEnergyFilm(game);
        game.WaitFor<UIMonthCardTips>();
        game.Back();
        game.WaitFor<UICostCommon>(); // closing the offer drops the film

        // It is still the same day, so the film must come without the offer: that the offer was
        // made has to outlast a restart.
        game.Restart();
        AskForEnergyFilm(game);
        game.WaitFor<UIPracticeFilm>();
        game.WatchFilm();
        Assert.True(game.Global._Wallet.Energe > energy);

        // A new day brings the offer back, and its continue button goes on to the film instead of
        // dropping it as Back did.
        game.NextDay();
        AskForEnergyFilm(game);
        game.Click(game.WaitFor<UIMonthCardTips>().continueBtn);
        game.WaitFor<UIPracticeFilm>();
    }

    [Fact]
    public void Bought_in_place_of_a_film_it_gives_the_reward_at_once_and_leads_to_the_cards()
    {
        using var game = new TestGame(AllOpen);
        var energy = game.Global._Wallet.Energe;

        AskForEnergyFilm(game);
        game.Pay(game.WaitFor<UIMonthCardTips>().info.price.button);
        game.CollectAward();

        // The film's reward and the way to the card screen both follow from the purchase; no film
        // is watched here. The receive button shows that the first day's claim is still open.
        Assert.True(game.WaitFor<UIMonthlyPass>().info[1].receiveBtn.Object.Active);
        Assert.True(game.Global._Wallet.Energe > energy);
    }

    [Fact]
    public void Bought_in_place_of_a_chests_film_it_leads_to_the_cards_as_well()
    {
        using var game = new TestGame(AllOpen);
        game.Click(UIMain.Current!.BattlePage.Chests);
        game.Click(game.WaitFor<UIChapterBox>().adLimit.Get<UILogicButton>()!);

        game.Pay(game.WaitFor<UIMonthCardTips>().info.price.button);
        game.CollectAward(); // the card's
        game.CollectAward(); // the chest's, twice as much

        game.WaitFor<UIMonthlyPass>();
    }

    /// <summary>
    /// The card needs one level more than the track: with 14 passed only the track is recommended,
    /// with 15 both, with none neither.
    /// </summary>
    [Theory]
    [InlineData(0, false, false)]
    [InlineData(AllOpen - 1, false, true)]
    [InlineData(AllOpen, true, true)]
    public void The_banner_recommends_what_the_player_can_have(int passed, bool card, bool track)
    {
        using var game = new TestGame(passed);

        var banner = OpenEnergy(game).monthcardTips.Get<MonthCardTips>()!;

        Assert.Equal((card, track), (banner.monthcard.Object.Active, banner.adPrivilege.Object.Active));
    }

    [Fact]
    public void The_banner_counts_a_film_that_is_watched_beside_it()
    {
        using var game = new TestGame(AllOpen);
        // Reported before the window opens, so the banner starts at 2; the film watched below
        // takes it to 1.
        game.ReportFilms(1);
        var energy = OpenEnergy(game);
        var count = energy.monthcardTips.Get<MonthCardTips>()!.adTxt;
        Assert.EndsWith(": 2", count.Text);

        game.Click(energy.iteminfo.physicalInfo[1].Price);
        game.WatchFilm();

        // The window must have stayed open, otherwise the label read next would belong to a closed
        // screen and prove nothing about its update.
        Assert.False(energy.IsClosed);
        Assert.EndsWith(": 1", count.Text);
    }

    [Fact]
    public void Bought_by_the_banner_of_a_result_it_doubles_without_a_film()
    {
        using var game = new TestGame(AllOpen);
        game.StartBattle();
        var offer = game.EndBattle().DoubleReward;
        var (banner, gold) = (offer.monthCardobj.Get<MonthCardTips>()!, game.Global.GetOwned(Const.GoldID));
        Assert.False(banner.adPrivilege.Object.Active);

        game.Click(banner.monthcard);
        game.Pay(game.WaitFor<UIMonthCardTips>().info.price.button);
        game.CollectAward();
        Assert.False(banner.monthcard.Object.Active);
        // No WatchFilm follows, so the gold can rise only if the button doubles the reward without
        // waiting for a film.
        game.Click(offer.DoubleBtn);

        Assert.True(game.Global.GetOwned(Const.GoldID) > gold);
    }

    [Fact]
    [Opens("UIPatrol")]
    public void Bought_by_the_banner_of_the_quick_patrol_it_brings_two_more_a_day_until_it_ends()
    {
        using var game = new TestGame(AllOpen);
        // Pays for the five quick patrols sent below, three before the purchase and two after it.
        game.Give(Shared.Rules.ItemIds.Energy, 200);
        var patrol = game.Enter<UIPatrol>("Patrol");
        // The rate is kept as the text shown without the card; it must differ once the card is
        // bought and be the same again when it ends.
        var (panel, rate) = (patrol.FastObj, patrol.GoldNum.Text);
        SendQuickPatrols(game, patrol, 3);
        Assert.Equal("0 left today", panel.CountLimitLabel.Text);

        game.Click(panel.Object.GetBelow<MonthCardTips>()!.monthcard);
        game.Pay(game.WaitFor<UIMonthCardTips>().info.price.button);
        game.CollectAward();
        Assert.Equal("2 left today", panel.CountLimitLabel.Text);
        Assert.NotEqual(rate, patrol.GoldNum.Text);
        // Closes the panel, because SendQuickPatrols begins by opening it from the patrol screen.
        game.Back();
        SendQuickPatrols(game, patrol, 2);
        Assert.Equal("0 left today", panel.CountLimitLabel.Text);

        game.NextDay();
        // Three of the player's own and two of the card's make 5; once the card has ended, 3
        // remain.
        Assert.Equal("5 left today", panel.CountLimitLabel.Text);
        game.MoveClock(TimeSpan.FromDays(30));
        Assert.Equal(("3 left today", rate), (panel.CountLimitLabel.Text, patrol.GoldNum.Text));
    }

    /// <summary>Leaves the panel open.</summary>
    private static void SendQuickPatrols(TestGame game, UIPatrol patrol, int count)
    {
        // Expects the patrol screen on top with the panel closed. The panel is opened again after
        // every patrol, so a count of 3 opens it four times.
        game.Click(patrol.quick);
        for (var i = 0; i < count; i++)
        {
            game.Collect(patrol.FastObj.energyBtn.button);
            // Goes back until the patrol screen itself is on top, however many windows the reward
            // has brought; that screen must therefore stay open underneath.
            while (game.Top != patrol)
                game.Back(); // a new player level
            game.Click(patrol.quick);
        }
    }

    /// <summary>
    /// Works from the main screen only: it closes what lies above and clicks the energy display at
    /// the top.
    /// </summary>
    private static UICostCommon OpenEnergy(TestGame game)
    {
        game.ClosePopUps();
        game.Click(game.WaitFor<UIMain>().top.power.button);
        return game.WaitFor<UICostCommon>();
    }

    /// <summary>
    /// Does not wait for what comes next, since that may be the card's offer or the film itself;
    /// the caller says which it expects.
    /// </summary>
    private static void AskForEnergyFilm(TestGame game) => game.Click(OpenEnergy(game).iteminfo.physicalInfo[1].Price);
}
