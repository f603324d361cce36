/*
 * Checks that a visitor's login towards an address without a server ends in a tip for the player
 * and in no logged error.
 */
using Gloamfield.Client.Net;

namespace Gloamfield.Client.Tests.Net;

public sealed class AbsentServerTests
{
    [Fact]
    public void A_login_that_nobody_answers_is_told_and_is_no_fault_of_the_game()
    {
        using var game = new TestClient();
        var tips = new List<string>();
        ClientEntry.UIDisplay.TipShown += tip => tips.Add(tip.content);
        GameStage.Launch(new LaunchOptions(null, ["--ServerAddress", "127.0.0.1"]));
        GameConstants.UseOnly(new Uri("http://127.0.0.1:1"));
        game.RunUntil(static () => ClientEntry.Procedure.CurrentProcedure is ProcedureMenu);

        Utils.Game.VisitorLogin();
        game.RunUntil(() => tips.Contains("Tips_NetFail"));
        // Half a second more, so that an error which follows the tip is caught as well.
        game.Stage.Run(seconds: 0.5f);

        Assert.Empty(game.Errors);
    }
}
