/*
 * Walks from a shortage to its remedy: asking for more gold than the player has opens the shortage
 * screen, and touching one of its ways must open that page, close the screen and call back once.
 */
using Gloamfield.Client.Screens.Hub;

namespace Gloamfield.Client.Tests.Ui;

public sealed class ShortageJourneys
{
    [Theory]
    [InlineData("Shop", UIMain.PageType.Shop)]
    [InlineData("Levels", UIMain.PageType.Battle)]
    public void A_way_to_more_leads_to_its_page_and_tells_whoever_asked(string way, UIMain.PageType page)
    {
        using var game = new TestGame(passed: 6);
        game.Click(UIMain.Current!.FindButton("ChallengeBtn")!);
        var told = 0;
        Assert.False(game.Global.IsEnough(Const.GoldID, int.MaxValue, () => told++));
        var shortage = game.WaitFor<UIMaterialDeficiency>();

        game.Click(game.All<MaterialDefPrefab>().Single(row => row.way.Text == way).go);

        Assert.Equal((page, 1, true), (UIMain.Current.curPage, told, shortage.IsClosed));
    }
}
