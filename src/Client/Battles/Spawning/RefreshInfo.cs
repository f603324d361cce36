namespace Gloamfield.Client.Battles.Spawning;

/// <summary>One group of a wave: who comes, and how often.</summary>
/// <param name="Amount">How many at once.</param>
/// <param name="Drops">What each carries besides the drops of its kind.</param>
internal sealed record RefreshInfo(ActorType Type, int ID, int Amount, List<int> Drops)
{
    /// <summary>Seconds between two batches.</summary>
    public float Interval { get; init; }

    /// <summary>Seconds that each batch waits before it comes.</summary>
    public float DelayTime { get; init; }

    /// <summary>So many batches; 0 as long as there is room on the field, below 0 without end.</summary>
    public int CountLimit { get; init; }

    public SpawnDirection StartDir { get; init; }

    /// <summary>Where they walk to; random ones chase the hero.</summary>
    public SpawnDirection TargetDir { get; init; }

    /// <summary>Which of the wave's bosses this is.</summary>
    public int BossIndex { get; init; }

    public float CurTime { get; set; }

    public int CurCount { get; set; }
}

/// <summary>One enemy to come.</summary>
internal readonly record struct SpawnInfo(RefreshInfo Group, double DueAt);

/// <summary>A side of the field, seen from its middle; or where the hero stood when a boss was announced.</summary>
internal enum SpawnDirection { Random, Up, Down, Left, Right, LeftUp, RightUp, LeftDown, RightDown, HeroAround }
