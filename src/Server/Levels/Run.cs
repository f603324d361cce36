namespace Gloamfield.Server.Levels;

/// <summary>The player's latest battle, from its start until the next one starts. It never expires.</summary>
public sealed class Run
{
    /// <summary>Its name, which the settlement has to give; empty before the first battle.</summary>
    public string Seed { get; init; } = "";

    public int Level { get; init; }

    public long Started { get; init; }

    /// <summary>The same by a clock that nobody can set: milliseconds since the machine's start.</summary>
    public long StartedTick { get; set; } = Environment.TickCount64;

    /// <summary>A tester may win it at once.</summary>
    public bool Untimed { get; set; }

    public bool Settled { get; set; }

    /// <summary>What the settlement gave, as it came out.</summary>
    public Dictionary<int, int> Rewards { get; set; } = [];

    public bool Doubled { get; set; }
}
