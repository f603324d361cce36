/*
 * Checks two rules of a running TestGame: closing all screens spares a persistent one and ends the
 * timers of a closed one, and adding energy stops at the cap if asked to.
 */
using Gloamfield.Reserve.Services;
using Gloamfield.Reserve.Widgets;

namespace Gloamfield.Client.Tests.Reserve;

/// <summary>What the reserve adds to the game's own screens and state.</summary>
public sealed class InTheGameTests
{
    [Fact]
    public void Closing_all_spares_what_persists_and_a_screens_timers_end_with_it()
    {
        using var game = new TestGame(passed: 1);
        var (main, ticks) = (game.Top!, 0);
        main.SetWindowType(eWindowTypes.Persist);
        Utils.UI.OpenUI(Const.Path.PrefabUI.UISetup);
        game.WaitFor<Screens.Hub.UISetup>().SchedulerTrigger(1, _ => ticks++);

        ClientEntry.UIDisplay.DeleteAll();
        // A surviving one-second timer would tick within these two seconds.
        game.Run(seconds: 2);

        Assert.Equal((main, 0), (game.Top, ticks));
    }

    [Theory]
    [InlineData(25, true, 30)]
    [InlineData(25, false, 35)]
    [InlineData(-5, true, 10)]
    public void The_clients_own_energy_keeps_to_the_cap_when_told_to(int amount, bool limit, int expected)
    {
        using var game = new TestGame();
        var start = game.Global.MaxPhysicalPower - 30;
        // Puts energy at start + 10, 20 below the cap: +25 then stops at start + 30 with the
        // limit, reaches start + 35 without it, and -5 changes nothing.
        game.Global.AddPhysicalPower(start + 10, limit: false);

        game.Global.AddPhysicalPower(amount, limit);

        Assert.Equal(start + expected, game.Global.PhysicalPower);
    }
}
