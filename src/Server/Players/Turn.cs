namespace Gloamfield.Server.Players;

/// <summary>What has begun since the player's last call. At his very first turn everything has.</summary>
public sealed record Turn(bool IsFirst, bool NewDay, bool NewWeek, bool NewMonth, bool NewRound);
