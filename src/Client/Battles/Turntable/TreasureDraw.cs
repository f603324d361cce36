namespace Gloamfield.Client.Battles.Turntable;

/// <summary>A chest of gold or diamonds. The level fills its ring; how many prizes there are is the same in all levels.</summary>
public sealed class TreasureDraw : TurntableDraw
{
    private const int LevelWithCounts = 1;
    private const int Triple = 3;

    /// <param name="gear">Entries of item, slots and amount.</param>
    /// <param name="counts">A level's entries of count and weight.</param>
    public TreasureDraw(List<string> gear, Func<DRLevel, List<string>> counts)
    {
        var prizes = Read(gear).SelectMany(static entry => Enumerable.Repeat(new Prize(entry[0], entry[2]), entry[1]));
        Ring = Shuffled(prizes.Take(Slots));
        RewardCount = GetRandomCount(Read(counts(Utils.Table.Load<DRLevel>(LevelWithCounts)!)));
    }

    /// <summary>All that was won, before a film.</summary>
    public int GetResValue => Won.Sum(static prize => prize.Amount);

    public int Value => IsTripled ? Triple * GetResValue : GetResValue;

    public bool IsTripled { get; private set; }

    public override bool GrowsByFilm => !IsTripled;

    public override void AddFilmPrizes() => IsTripled = true;

    private static List<int[]> Read(List<string> entries) => entries.ConvertAll(static entry => EntryText.Read(entry, ','));

    /// <summary>No chest is empty.</summary>
    private static int GetRandomCount(List<int[]> counts)
    {
        var drawn = Utils.RandomWeight(counts.ConvertAll(static entry => entry[1]));
        return drawn < counts.Count ? Math.Clamp(counts[drawn][0], 1, MostPrizes) : 1;
    }
}
