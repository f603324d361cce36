/*
 * Checks the text of the top bar's counters: how long numbers are shortened, how gold rolls to a
 * new amount, how energy returns with the clock, and how crystals take its place on the talent
 * page.
 */
using Gloamfield.Client.Screens.Hub;

namespace Gloamfield.Client.Tests.Hub;

/// <summary>The counters above the pages.</summary>
public sealed class TopBarTests
{
    private static TopPrefab Bar => UIMain.Current!.top;

    /// <summary>
    /// 10,000 is still written out and shortening starts one above it. The rest is cut, not
    /// rounded: 12,399 gives 12.3K. Nothing larger than K is used, so five billion are 5000000K.
    /// </summary>
    [Theory]
    [InlineData(10_000, "10000")]
    [InlineData(10_001, "10K")]
    [InlineData(12_399, "12.3K")]
    [InlineData(5_000_000_000, "5000000K")]
    public void Large_amounts_are_cut_to_thousands(long amount, string shown) => Assert.Equal(shown, TopPrefab.ShortNumber(amount));

    [Fact]
    public void Gold_rolls_and_a_second_gain_goes_on_from_what_is_shown()
    {
        using var game = new TestGame();
        var had = game.Global._Wallet.Gold;
        game.Give(ItemIds.Gold, 4000);
        // Half a second into the roll about half of the 4000 should be shown, hence the range
        // around 2000.
        game.Run(0.5f);
        var halfway = long.Parse(Bar.gold.amount.Text);
        Assert.InRange(halfway - had, 1500, 2500);

        game.Give(ItemIds.Gold, 1000);
        game.Step();
        // One step after the second gain the counter must go on from the halfway figure. Had it
        // first jumped to the end of the first gain, it would show at least 4000 more, above the
        // limit of 3500.
        Assert.InRange(long.Parse(Bar.gold.amount.Text), halfway, had + 3500);
        game.Run(1.1f);
        Assert.Equal($"{had + 5000}", Bar.gold.amount.Text);
    }

    [Fact]
    public void Energy_counts_down_and_comes_back_by_the_clock()
    {
        using var game = new TestGame();
        var (cap, interval) = (game.Global.MaxPhysicalPower, Const.GetTableConst(TableDefine.ConstType.EnergeInterval));
        Assert.False(Bar.timeobj.Active);
        // Starting a battle spends energy, which sets the countdown going; the battle is then left
        // by a restart and declined in the message box.
        game.ClickStart();
        game.WaitForBattle();
        game.Restart();
        game.Click(game.WaitFor<UIMessageBox>().CancelBtn);
        game.ClosePopUps();
        var left = game.Global._Wallet.Energe;
        Assert.Equal($"{left}/{cap}", Bar.power.amount.Text);
        Assert.InRange(Bar.countdown.endTime - Utils.TimeHelp.CurTime, 1, interval);
        Assert.True(Bar.timeobj.Active);

        // Ten seconds past one interval give back one point, and the countdown goes on. After
        // another hour the energy is full and the countdown must be hidden.
        game.MoveClock(TimeSpan.FromSeconds(interval + 10));
        game.WaitUntil(() => Bar.power.amount.Text == $"{left + 1}/{cap}" && Bar.timeobj.Active);
        game.MoveClock(TimeSpan.FromHours(1));
        game.WaitUntil(() => Bar.power.amount.Text == $"{cap}/{cap}" && !Bar.timeobj.Active);
    }

    [Fact]
    public void The_talent_page_shows_crystals_in_place_of_energy()
    {
        using var game = new TestGame(passed: 2);
        game.Click(UIMain.Current!.FindButton("TalentBtn")!);
        // The expected count is read before the gift. Energy changes in the same moment, so a bar
        // that still followed it would show the wrong number.
        var crystals = game.Global.GetItemCount(Const.TalentCrystalID) + 7;
        game.Give(Const.TalentCrystalID, 7);
        game.Give(ItemIds.Energy, -3);
        game.Run(1.1f);
        Assert.Equal($"{crystals}", Bar.power.amount.Text);

        game.Back();
        Assert.Equal($"{game.Global._Wallet.Energe}/{game.Global.MaxPhysicalPower}", Bar.power.amount.Text);
    }
}
