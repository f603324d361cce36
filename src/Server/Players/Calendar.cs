namespace Gloamfield.Server.Players;

/// <summary>
/// The player's own calendar. A period turns when its number differs from that of his last call, also backwards: a clock
/// that was wrong never locks anybody out.
/// </summary>
public sealed class Calendar(Player player)
{
    /// <summary>Events run in rounds, counted from the account's first day, so that one is always on.</summary>
    public const int DaysOfRound = 14;

    private readonly CalendarPage _page = player.Get<CalendarPage>();

    /// <summary>When the account began.</summary>
    public long Began => _page.Began;

    /// <summary>0 on the account's first day.</summary>
    public int Day => Days.Between(Began, player.Now);

    /// <summary>0 in the first round.</summary>
    public int Round => Day / DaysOfRound;

    /// <summary>0 on a round's first day.</summary>
    public int DayOfRound => Day % DaysOfRound;

    public long RoundStart => Days.Start(player.Now, -DayOfRound);

    public long RoundEnd => Days.Start(RoundStart, DaysOfRound);

    /// <summary>Brings every feature to the present. It runs once before each call, and before the login's listing.</summary>
    public void Turn()
    {
        var turn = TurnPage();
        if (turn.NewDay)
        {
            player.Progress.StartPeriods(turn);
            foreach (var owner in player.Features.All<IState>())
                owner.NewDay(player, turn);
            player.Progress.Raise(TaskMainType.LoginGameCount);
        }

        foreach (var step in player.Features.All<ITurnStep>())
            step.Turn(player, turn);
        if (player.Wallet.Changed.Count > 0)
            throw new InvalidOperationException("The turn of the calendar has changed the wallet. Send a mail instead.");
    }

    private Turn TurnPage()
    {
        var (now, last, first) = (player.Now, _page.Turned, _page.Began == 0);
        if (first || now < _page.Began)
            _page.Began = now;

        var turn = new Turn(
            first,
            NewDay: first || !Days.Same(last, now),
            NewWeek: first || Days.Week(last) != Days.Week(now),
            NewMonth: first || Days.Month(last) != Days.Month(now),
            NewRound: first || _page.Round != Round);
        if (turn.NewDay)
            (_page.Turned, _page.Round) = (now, Round);
        return turn;
    }

    private sealed class CalendarPage
    {
        public long Began { get; set; }

        /// <summary>When the last day was begun.</summary>
        public long Turned { get; set; }

        public int Round { get; set; }
    }
}
