/*
 * Plays the piggy bank through the whole client, from a saved state to what the screens show. Each
 * test starts its own TestGame with AllOpen levels passed, writes a bank into the player with
 * SetBank, which restarts the client, and goes on from the main screen. The first follows a bank
 * from nearly full to sold, the second lets one expire while its screen is open.
 */
using Gloamfield.Client.Screens.Hub;
using Gloamfield.Client.Screens.Shop;
using static Gloamfield.Client.Tests.Cards.CardSteps;

namespace Gloamfield.Client.Tests.Cards;

public sealed class BankJourneys
{
    [Fact]
    [Opens("UIBank")]
    public void A_battle_fills_the_bank_the_pig_leads_to_it_and_it_is_broken()
    {
        using var game = new TestGame(AllOpen);
        game.SetBank(1, 1590);
        game.Click(game.Enter<UIBank>("PiggyBank").BuyBtn.button);
        Assert.Equal(("GoldPig_TipsNotFull", false), (game.Tips[^1], HasDot("PiggyBank")));
        game.Back();

        game.StartBattle();
        var fill = game.EndBattle().bankAni;
        Assert.True(fill.bar.finishTxt.Active); // it has played before the buttons came
        game.Click(fill.pig);
        game.WaitUntil(() => UIMain.Current != null);
        game.WaitUntil(() =>
        {
            if (game.Top is not (UIMain or UIBank))
                game.Back();
            return game.Top is UIBank;
        });
        // Diamonds are read after the battle, so the 1600 asserted below come from the purchase
        // alone: the bank stood at 1590 and the battle filled it up.
        var (bank, diamonds) = (game.WaitFor<UIBank>(), game.Global.Diamond);
        Assert.Equal((true, "x2.7"), (HasDot("PiggyBank"), bank.discount.Text));

        game.Pay(bank.BuyBtn.button);
        game.CollectAward();
        Assert.Equal((diamonds + 1600, false, "Proud Piggy Bank"), (game.Global.Diamond, HasDot("PiggyBank"), bank.title.Text));

        game.Restart();
        game.ClosePopUps();
        Assert.Equal("320", game.Enter<UIBank>("PiggyBank").fill.CurNum.Text);
    }

    [Theory]
    [InlineData(1, 1600, false)]
    [InlineData(2, 4000, true)]
    public void A_bank_that_runs_out_while_it_is_shown_gives_way_to_the_next_or_is_gone(int id, int value, bool isLast)
    {
        using var game = new TestGame(AllOpen);
        // The end lies 25 hours ahead, so the bank outlives NextDay and expires within the 11
        // hours added after it.
        game.SetBank(id, value, daysLeft: 1);
        var bank = game.Enter<UIBank>("PiggyBank");
        game.NextDay();
        Assert.True(HasDot("PiggyBank"));

        game.MoveClock(TimeSpan.FromHours(11));
        game.Run(2);

        Assert.Equal((isLast, !isLast), (bank.IsClosed, UIMain.Current!.FindButton("PiggyBank")?.IsWorking == true));
        if (!isLast)
            Assert.Equal(("Proud Piggy Bank", "x1.3", false), (bank.title.Text, bank.discount.Text, HasDot("PiggyBank")));
    }
}
