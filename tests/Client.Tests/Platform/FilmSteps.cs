using Gloamfield.Client.Screens.Shop;

namespace Gloamfield.Client.Tests.Platform;

/// <summary>What journeys do with films.</summary>
internal static class FilmSteps
{
    /// <summary>Sits through the film that a click has begun, until the server has heard of it.</summary>
    public static void WatchFilm(this TestGame game)
    {
        game.WaitUntil(() => game.Top is UIPracticeFilm or UIMonthCardTips);
        if (game.Top is UIMonthCardTips offer) // before the day's first film
            game.Click(offer.continueBtn);
        var film = game.WaitFor<UIPracticeFilm>();
        game.WaitUntil(() => film.IsClosed);
        game.Settle();
    }

    /// <summary>Moves the player along the track without the wait.</summary>
    public static void ReportFilms(this TestGame game, int count)
    {
        for (; count > 0; count--)
        {
            game.Global.ReportAdTotal();
            game.Settle();
        }
    }

    public static Button CellAt(this UIAdCumulative track, int step, int lane) =>
        track.ladder.list.RowAt(step)!.Get<LadderRung>()!.CellOf(lane)[0].Get<Button>()!;
}
