/*
 * Follows the sign-in calendar and the welcome gifts: when they show themselves, what a claim
 * pays, and when they close or end. Some tests reach the screens by playing or restarting, others
 * enter them from the hub. NextDay and MoveClock bring the following days. Two private helpers
 * serve the tests, one that backs out of other pop-ups and one that reads which days are lit.
 */
using Gloamfield.Client.Screens.Events;
using Gloamfield.Client.Screens.Hub;
using static Gloamfield.Client.Tests.Events.EventPlay;

namespace Gloamfield.Client.Tests.Events;

public class SignInJourneyTests
{
    [Fact]
    [Opens("UINewbie", "UISignIn")]
    public void Each_shows_itself_after_its_level_and_not_again_that_day()
    {
        using var game = new TestGame(passed: 2);
        game.ClickStart();
        game.PlayBattle();
        game.Collect(LeaveOthers<UINewbie>(game).foot.claim);
        Assert.IsType<UIMain>(game.Top); // nothing else waits there
        // Plays on until LevelNow is 6. Pop-ups are closed at the start of each turn, before the
        // start button is clicked.
        while (game.Global.LevelNow <= 5)
        {
            game.ClosePopUps();
            game.ClickStart();
            game.PlayBattle();
        }

        var signIn = LeaveOthers<UISignIn>(game);
        var gold = game.Global._Wallet.Gold;
        game.Collect(signIn.foot.claim);
        Assert.Equal(gold + 800, game.Global._Wallet.Gold);

        game.Restart();
        game.Run(seconds: 4);
        Assert.IsType<UIMain>(game.Top);
        Assert.Equal((false, false), (HasDot("SignIn"), HasDot("WelcomeGifts")));
    }

    [Fact]
    public void The_welcome_gifts_wait_for_the_visit_after_the_calendars()
    {
        using var game = new TestGame(passed: 5);
        game.Restart();
        var signIn = game.WaitFor<UISignIn>();

        game.Collect(signIn.awardlist[0]);
        game.Run(seconds: 2);
        // The claim was made on a card, not with the foot button, and the calendar is still on top
        // two seconds later.
        Assert.Same(signIn, game.Top);

        game.Back();
        // The wait gives the welcome gifts time to appear, so that finding the hub on top means
        // something. Only the next restart brings them.
        game.Run(seconds: 4);
        Assert.IsType<UIMain>(game.Top);
        Assert.True(HasDot("WelcomeGifts"));
        game.Restart();
        game.WaitFor<UINewbie>();
    }

    [Fact]
    public void The_calendar_follows_the_nights_fills_its_week_and_starts_over()
    {
        using var game = new TestGame(passed: 5);
        game.Collect(game.Enter<UINewbie>("WelcomeGifts").foot.claim);
        var signIn = game.Enter<UISignIn>("SignIn");
        for (var day = 0; day < 7; day++)
        {
            // One day is lit before the claim and none after it. The screen stays open through the
            // nights, so the next light has to come without entering again.
            Assert.Equal([day], LitDays(signIn));
            game.Collect(signIn.awardlist[day]);
            Assert.Empty(LitDays(signIn));
            game.NextDay();
        }

        // After seven claims and seven nights the first card is lit again, so the index is back at
        // 0.
        Assert.Equal([0], LitDays(signIn));
        var gold = game.Global._Wallet.Gold;
        game.Click(signIn.info.Box(1)); // they are opened in order
        game.WaitFor<UICommonInfo>();
        game.Back();
        game.Collect(signIn.info.Box(0));
        // The second click on the same box must add nothing: gold has grown by 1500 once, and
        // AwardDay has gone up to 2.
        game.Click(signIn.info.Box(0));
        Assert.Equal((gold + 1500, 2), (game.Global._Wallet.Gold, game.Global._SignInAward.AwardDay));
    }

    [Fact]
    public void Claiming_leaves_the_calendar_unless_a_box_is_full()
    {
        using var game = new TestGame(passed: 5);
        game.Collect(game.Enter<UINewbie>("WelcomeGifts").foot.claim);
        game.Back();
        game.Collect(game.Enter<UISignIn>("SignIn").foot.claim);
        // The first claim fills no box, so the foot button leads back to the hub. The second day's
        // claim fills box 0, and the calendar stays for it.
        game.WaitFor<UIMain>();
        game.NextDay();

        var signIn = game.Enter<UISignIn>("SignIn");
        game.Collect(signIn.foot.claim);
        game.Collect(signIn.info.Box(0));
        Assert.Same(signIn, game.Top);
    }

    [Fact]
    public void Missed_welcome_gifts_wait_and_the_last_one_ends_them()
    {
        using var game = new TestGame(passed: 3);
        game.MoveClock(TimeSpan.FromDays(9));
        var welcome = game.Enter<UINewbie>("WelcomeGifts");

        // Claims run from the last card to the first, so the end can't depend on the last card
        // being claimed last.
        foreach (var card in Enumerable.Reverse(welcome.newbiwlist))
            game.Collect(card);

        game.WaitFor<UIMain>();
        Assert.Equal((false, 1), (IsShown("WelcomeGifts"), game.Global.GetOwned(ItemIds.DiamondKey)));
    }

    private static T LeaveOthers<T>(TestGame game) where T : LogicUIBase
    {
        for (var popUps = 0; game.Top is not T; popUps++)
        {
            // Gives up after 20 pop-ups with the name of the missing screen, where the loop would
            // otherwise go on without end.
            Assert.True(popUps < 20, $"{typeof(T).Name} never came.");
            game.Back();
        }

        return game.WaitFor<T>();
    }

    /// <summary>
    /// Day indexes count from 0. The query is lazy and reads the lights when the assertion runs
    /// through it.
    /// </summary>
    private static IEnumerable<int> LitDays(UISignIn signIn) =>
        signIn.awardlist.Index().Where(static day => day.Item.lit.Active).Select(static day => day.Index);
}
