using Gloamfield.Shared.Schema;

namespace Gloamfield.Shared.Rules;

/// <summary>How far a player has come, as far as it opens functions.</summary>
/// <param name="HighestLevel">The highest main level that can be chosen: the first not yet passed, or the last there is.</param>
public readonly record struct Standing(LevelInfo Levels, int HighestLevel, long PlayerLevel, bool HasEquipment, bool HasAccessory)
{
    /// <summary>The levels that were entered at least once; only the player's own device knows them.</summary>
    public IReadOnlyCollection<int>? EnteredLevels { get; init; }

    /// <summary>The wave of the battle that is being fought.</summary>
    public int Wave { get; init; }
}
