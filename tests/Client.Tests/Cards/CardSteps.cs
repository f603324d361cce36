/*
 * Holds the steps that the card and track tests share: finding a reward cell, raising the player's
 * level and saving a bank, the last two ending in a restart with closed pop-ups.
 */
using Gloamfield.Client.Screens.Shop;
using Gloamfield.Shared.Schema;

namespace Gloamfield.Client.Tests.Cards;

internal static class CardSteps
{
    /// <summary>With so many levels passed, all that sells has opened.</summary>
    public const int AllOpen = 15;

    /// <summary>
    /// Reaches only a step whose row the list holds at the moment; RowAt gives null for one
    /// scrolled out of sight.
    /// </summary>
    public static Engine.Ui.Button CellAt(this TierTrack track, int step, int tier) =>
        track.ladder.list.RowAt(step)!.Get<LadderRung>()!.CellOf(tier)[0].Get<Engine.Ui.Button>()!;

    public static void GainLevels(this TestGame game, int experience)
    {
        game.Give(Shared.Rules.ItemIds.Experience, experience);
        game.Restart();
        game.ClosePopUps();
    }

    /// <summary>Saves the player some dozens of battles.</summary>
    public static void SetBank(this TestGame game, int id, int value, int daysLeft = 0)
    {
        // No days mean an end of 0; otherwise an hour is added, so 1 day ends 25 hours from now.
        var end = daysLeft == 0 ? 0 : game.Now.AddDays(daysLeft).AddHours(1).ToUnixTimeSeconds();
        game.ChangePlayer(player => player.Set(new UserBank { BankId = id, Value = value, EndTime = end }));
        game.Restart();
        game.ClosePopUps();
    }
}
