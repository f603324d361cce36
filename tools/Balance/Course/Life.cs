namespace Gloamfield.Balance.Course;

/// <summary>The days of a player: two hours on the first, then one a day, without a film or a purchase.</summary>
/// <param name="kept">Where his account is kept as he first tries each main level.</param>
internal sealed class Life(int seed, PlayerKind kind = PlayerKind.Plain, bool isPatient = false, string? kept = null) : IDisposable
{
    private const int SeedsApart = 1000; // each day rolls other things

    public static readonly DateTimeOffset FirstEvening = new(2031, 3, 5, 18, 0, 0, TimeSpan.Zero);

    private static readonly TimeSpan BetweenBattles = TimeSpan.FromSeconds(30);

    private readonly DirectoryInfo _folder = Directory.CreateTempSubdirectory("gloamfield-course-");
    private int _day;

    /// <summary>A battle that is begun within his time is fought to its end.</summary>
    public Evening LiveNextDay()
    {
        var playTime = TimeSpan.FromHours(_day == 0 ? 2 : 1);
        using var game = new Sitting(_folder.FullName, FirstEvening.AddDays(_day++), seed * SeedsApart + _day);
        var ledger = new Ledger();
        var fighter = new Fighter(game, ledger, Temper.Of(isPatient), kind, Keep);
        var end = game.Now + playTime;
        do
            Grow(game, ledger);
        while (game.Now < end && fighter.FightNext());
        var passed = ClientEntry.Global.LevelNow - 1;
        return new Evening(_day, passed, Strength.Power, Strength.Describe(), $"{ledger}", fighter.Fights, game.Refusals, game.Errors);
    }

    public void Dispose() => _folder.Delete(recursive: true);

    private void Keep(int level)
    {
        if (kept != null)
            Account.Keep(_folder, Path.Combine(kept, $"{level}", $"{seed}"));
    }

    /// <summary>Twice, as what he spends finishes tasks.</summary>
    private static void Grow(Sitting game, Ledger ledger)
    {
        game.Linger(BetweenBattles);
        for (var round = 0; round < 2; round++)
        {
            ClientEntry.Global.CheckOpenFunc(OpenFuncCondition.Level); // as when a level-up's window closes
            new Collector(game, ledger).Collect();
            new Outfitter(game).Outfit();
            new Trainer(game).Train();
        }
    }
}
