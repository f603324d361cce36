/*
 * Plays the growth funds and the passes, two screens built on the same ladder of steps and tiers,
 * in which tier 0 is free and the higher ones are sold. The tests claim cells through CellAt,
 * check that locked or unreached cells answer with a tip, buy a tier and claim again. After a
 * restart they look for the same state, so that what was bought and claimed is known to be saved.
 */
using Gloamfield.Client.Screens.Shop;

namespace Gloamfield.Client.Tests.Cards;

/// <summary>Growth funds and passes.</summary>
public sealed class TrackJourneys
{
    [Fact]
    [Opens("UIFund")]
    public void A_fund_pays_its_free_tier_and_then_the_one_that_is_bought()
    {
        using var game = new TestGame(passed: 6);
        // The division drops the remainder: level 7 gives 3 reached steps, with the indices 0 to
        // 2.
        var reached = (int)game.Global._Wallet.Level / 2; // a step at every other level, of 1,000 gold more each
        var (gold, diamonds) = (game.Global.GetOwned(Const.GoldID), game.Global.Diamond);
        var fund = game.Enter<UIFund>("Funds");
        Assert.Equal((true, false), (HasDot("Funds"), fund.toggleList.Object.Active));

        for (var step = 0; step < reached; step++)
        {
            game.Collect(fund.CellAt(step, tier: 0));
            // The expected gold grows inside the assertion, by 1000, 2000, 3000 and so on, and the
            // dot must go out with the last reached step.
            Assert.Equal((gold += 1000 * (step + 1), step + 1 < reached), (game.Global.GetOwned(Const.GoldID), HasDot("Funds")));
        }

        game.Click(fund.CellAt(0, tier: 1));
        // Steps count from 0, so the index reached is the first step that the player's level does
        // not yet allow.
        game.Click(fund.CellAt(reached, tier: 0));
        Assert.Equal(["LevelInvest_NotPurchasedWarning", "Tips_LevelNotEnough"], game.Tips.TakeLast(2));

        game.Pay(fund.Gear1Btn.button);
        Assert.True(HasDot("Funds"));
        game.Click(fund.CellAt(0, tier: 1));
        Assert.Equal(diamonds + 80, game.Global.Diamond);

        game.Restart();
        game.ClosePopUps();
        fund = game.Enter<UIFund>("Funds");
        // Clicking the claimed cell and the owned tier again must bring only tips, in the order of
        // the two clicks.
        game.Click(fund.CellAt(0, tier: 1));
        game.Click(fund.Gear1Btn.button);
        Assert.Equal(["Tips_RewardAlreadyGot", "Tips_DailyStoreBought"], game.Tips.TakeLast(2));
        Assert.Equal(("Owned", "$9.99", true), (fund.Gear1Btn.Text, fund.Gear2Btn.Text, game.Global.OpenFrunds()));
    }

    [Fact]
    public void A_track_opens_at_the_first_reward_to_claim()
    {
        using var game = new TestGame(passed: 14);
        // These rows are claimed beforehand. The query is not stored as a list, so it runs again
        // for the Count below, which gives the index of the first unclaimed row.
        var rows = Utils.Table.LoadAll<DRBattlePass>().Where(static row => row is { Type: 1, require: <= 12 }).Select(static row => row.Id);
        game.Global.RepReceoiveBattlePass(rows, 1, 0);
        game.Settle();
        game.ClosePopUps();

        game.Strike(Engine.Input.Key.Up); // the keys show themselves
        Utils.UI.OpenUI(Const.Path.PrefabUI.UILevelPack);
        var pass = game.WaitFor<UILevelPack>();
        game.Run(seconds: 1);

        // The list holds only rows near the view: row 0 being absent shows that it has scrolled,
        // and the row after the claimed ones must be present.
        Assert.True(pass.ladder.list.RowAt(0) == null && pass.ladder.list.RowAt(rows.Count()) != null);
        var begin = game.Stage.Ui.Focus.Current!;
        Assert.True(pass.ladder.list.Rect.Contains(begin.Rect.WorldArea.Center), $"The keys begin on {begin}, out of sight");
    }

    [Fact]
    [Opens("UILevelPack")]
    public void A_pass_shows_what_a_tier_brings_sells_it_and_pays_for_levels_won()
    {
        using var game = new TestGame(passed: 6);
        var diamonds = game.Global.Diamond;
        var pass = game.Enter<UILevelPack>("Passes");
        game.Click(pass.toggleList[1]);

        game.Collect(pass.CellAt(0, tier: 0));
        Assert.Equal(20, game.Global.GetOwned(ItemIds.PetFood));
        // Tier 2 is not bought yet, so the click pays nothing and leaves only a tip; the same cell
        // pays 55 diamonds after the purchase.
        game.Click(pass.CellAt(0, tier: 2));
        Assert.Equal("ChapterPassUnlock_Tips", game.Tips[^1]);

        game.Click(pass.Gear2Btn.button);
        Assert.Equal("×900", pass.purchaseBattlePass.itemlist[1].Count.Text); // the food of levels 10, 20 and 30
        game.Back();
        game.Click(pass.Gear2Btn.button);
        game.Click(pass.purchaseBattlePass.close); // both close only the panel
        game.Click(pass.Gear2Btn.button);
        game.Pay(pass.purchaseBattlePass.price.button);
        game.Click(pass.CellAt(0, tier: 2));
        game.WaitFor<UIAward>();
        Assert.Equal(diamonds + 55, game.Global.Diamond);

        game.Restart();
        game.ClosePopUps();
        pass = game.Enter<UILevelPack>("Passes");
        // The screen opens on its first tab, where the tier still has a price; ownership belongs
        // to the tab on which it was bought, the second.
        Assert.Equal("$9.99", pass.Gear2Btn.Text);
        game.Click(pass.toggleList[1]);
        game.Click(pass.CellAt(0, tier: 2));
        Assert.Equal(("Owned", "Tips_RewardAlreadyGot"), (pass.Gear2Btn.Text, game.Tips[^1]));
        game.Click(pass.close!);
        Assert.True(pass.IsClosed);
    }
}
