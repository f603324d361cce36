using static Gloamfield.Shared.Tables.TableDefine;

namespace Gloamfield.Server.Players;

/// <summary>
/// Counts what the player does. Calls only say what happened; who rewards it is an <see cref="IProgressListener"/>.
/// Marks, such as the best quality owned, are read from his state after a call and never fall.
/// </summary>
public sealed class Progress(Player player)
{
    private readonly Counters _counters = player.Get<Counters>();
    private readonly HashSet<TaskMainType> _risen = [];

    /// <summary>A mark is the same in every period.</summary>
    public long Count(TaskMainType kind, Period period) =>
        _counters.Marks.TryGetValue(kind, out var mark) ? mark : _counters.Of(period).GetValueOrDefault(kind);

    public void Raise(TaskMainType kind, long times = 1)
    {
        if (times <= 0)
            return;

        foreach (var period in Enum.GetValues<Period>())
            _counters.Of(period)[kind] = _counters.Of(period).GetValueOrDefault(kind) + times;
        _risen.Add(kind);
    }

    /// <summary>Clears the counters of the periods that begin with a new day.</summary>
    public void StartPeriods(Turn turn)
    {
        _counters.Day.Clear();
        if (turn.NewWeek)
            _counters.Week.Clear();
        if (turn.NewRound)
            _counters.Round.Clear();
    }

    /// <summary>Reads the marks and tells the listeners what has risen in this call.</summary>
    public void Announce(bool piecesChanged)
    {
        Mark(TaskMainType.UserLevel, player.Wallet.Level);
        Mark(TaskMainType.PassMainLevel, player.Passed);
        if (piecesChanged)
            MarkPieces();
        if (_risen.Count == 0)
            return;

        var risen = _risen.ToHashSet();
        _risen.Clear();
        foreach (var listener in player.Features.All<IProgressListener>())
            listener.Progressed(player, risen);
    }

    private void MarkPieces()
    {
        var gear = player.Inventory.Gear.ToList();
        var worn = gear.Where(owned => owned.Piece.Use != 0).ToList();
        Mark(TaskMainType.GetEquipMaxQuality, Best(gear.Select(owned => owned.Row.Quality)));
        Mark(TaskMainType.EquipMaxLevel, Best(gear.Select(owned => owned.Piece.Lvl)));
        Mark(TaskMainType.GetRelicsQuality, Best(player.Inventory.Charms.Select(owned => owned.Row.Quality)));
        Mark(TaskMainType.UseEquipMaxQuality, Best(worn.Select(owned => owned.Row.Quality)));
        Mark(TaskMainType.UseEquipMaxLevel, Best(worn.Select(owned => owned.Piece.Lvl)));
        if (worn.Count < Enum.GetValues<EquipPart>().Length)
            return;

        Mark(TaskMainType.UseAllEquipMaxQuality, worn.Min(owned => owned.Row.Quality));
        Mark(TaskMainType.UseEallquipLevel, worn.Min(owned => owned.Piece.Lvl));

        static int Best(IEnumerable<int> values) => values.DefaultIfEmpty().Max();
    }

    private void Mark(TaskMainType kind, long value)
    {
        if (value <= _counters.Marks.GetValueOrDefault(kind))
            return;

        _counters.Marks[kind] = value;
        _risen.Add(kind);
    }

    private sealed class Counters
    {
        public Dictionary<TaskMainType, long> Day { get; } = [];

        public Dictionary<TaskMainType, long> Week { get; } = [];

        public Dictionary<TaskMainType, long> Round { get; } = [];

        public Dictionary<TaskMainType, long> Lifetime { get; } = [];

        public Dictionary<TaskMainType, long> Marks { get; } = [];

        public Dictionary<TaskMainType, long> Of(Period period) => period switch
        {
            Period.Day => Day,
            Period.Week => Week,
            Period.Round => Round,
            _ => Lifetime,
        };
    }
}
