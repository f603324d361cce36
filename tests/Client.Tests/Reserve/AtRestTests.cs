/*
 * Gathers the stage's components before, during and after a battle and checks that none comes from
 * the reserve's namespace. Finding the scheduler among them shows that the search reaches the
 * services, so the absence means something.
 */
using Gloamfield.Reserve;

namespace Gloamfield.Client.Tests.Reserve;

public sealed class AtRestTests
{
    [Fact]
    public void The_game_starts_nothing_of_the_reserve()
    {
        using var game = new TestGame(passed: 2);
        var running = new List<Component>();

        game.Stage.FindAll(running);
        game.StartBattle();
        game.Stage.FindAll(running);
        game.Click(game.EndBattle().OkBtn);
        game.ReturnHome();
        game.Stage.FindAll(running);

        Assert.Contains(Client.Framework.ClientEntry.Scheduler!, running); // the services are among them
        Assert.DoesNotContain(running, static part => part.GetType().Namespace!.StartsWith(typeof(ExperienceScrollbar).Namespace!));
    }
}
