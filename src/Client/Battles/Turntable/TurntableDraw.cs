namespace Gloamfield.Client.Battles.Turntable;

/// <summary>
/// What comes of one chest: a ring of prizes, how many of them are won, and which. It shows nothing: the screen runs its lights to
/// what is drawn here, and a player without a screen takes the same.
/// </summary>
public abstract class TurntableDraw
{
    public const int Slots = 16;

    /// <summary>So many prizes are the jackpot: they lie side by side.</summary>
    public const int MostPrizes = 5;

    /// <summary>What lies on each slot, clockwise.</summary>
    public List<Prize> Ring { get; protected init; } = [];

    /// <summary>How many prizes are to be won.</summary>
    public int RewardCount { get; set; }

    /// <summary>The slots that have won, in the order in which they are shown; fewer than promised when nothing more can grow.</summary>
    public List<int> indexList { get; } = [];

    /// <summary>A film would bring more.</summary>
    public abstract bool GrowsByFilm { get; }

    public IEnumerable<Prize> Won => indexList.Select(slot => Ring[slot]);

    /// <summary>None when there is nothing to win. A film that was watched in vain for such a chest is used up.</summary>
    public static TurntableDraw? OpenUsingSparedFilm(Battle battle, MarqueeType type)
    {
        TurntableDraw? draw = type switch
        {
            MarqueeType.Gold => new TreasureDraw(battle.Level.CoinBoxGear, static level => level.CoinBoxNumber),
            MarqueeType.Diamond => new TreasureDraw(battle.Level.DiamondBoxGear, static level => level.DiamondBoxNumber),
            _ => battle.GetTurntablePools() is { Count: > 0 } pools ? new WeaponDraw(battle, pools) : null,
        };
        if (draw is not { Ring.Count: > 0 })
            return null;
        if (draw.GrowsByFilm && Film.TrySpare(Battle.FilmPlaceOf(type), isForWave: true))
            draw.AddFilmPrizes();
        return draw;
    }

    /// <summary>The player has watched a film.</summary>
    public abstract void AddFilmPrizes();

    /// <summary>Draws the winners.</summary>
    public virtual void Spin()
    {
        var order = RewardCount == MostPrizes ? BackwardsFrom(Utils.RandomInt(0, Ring.Count)) : OrderOfLuck();
        foreach (var slot in order)
        {
            if (indexList.Count < RewardCount && MayWin(Ring[slot]))
                indexList.Add(slot);
        }
    }

    protected static List<T> Shuffled<T>(IEnumerable<T> things) => Utils.NoRepeatRandom(int.MaxValue, [.. things]);

    /// <summary>All slots; the first that may win do.</summary>
    protected virtual IEnumerable<int> OrderOfLuck() => Shuffled(Enumerable.Range(0, Ring.Count));

    protected virtual bool MayWin(Prize prize) => true;

    private IEnumerable<int> BackwardsFrom(int head) =>
        Enumerable.Range(0, Ring.Count).Select(behind => (head - behind + Ring.Count) % Ring.Count);
}
