namespace Gloamfield.Server.Players;

/// <summary>What has begun since the player's last call. At his very first turn everything has.</summary>
public sealed record Turn(bool IsFirst, bool NewDay, bool NewWeek, bool NewMonth, bool NewRound)
{
    /// <summary>What he had done in the round that has just ended; the counters themselves have already started anew.</summary>
    public IReadOnlyDictionary<TaskMainType, long> EndedRound { get; init; } = new Dictionary<TaskMainType, long>();
}
