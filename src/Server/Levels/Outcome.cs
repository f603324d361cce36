using static Gloamfield.Shared.Tables.TableDefine.Level;

namespace Gloamfield.Server.Levels;

/// <summary>How a battle ended, as far as the server believes it.</summary>
public sealed record Outcome(DRLevel Level, bool Won)
{
    public LevelType Kind => (LevelType)Level.Type;

    /// <summary>A main level or trial that had not been won before.</summary>
    public bool IsFirstWin { get; init; }

    /// <summary>It was won, or fought long enough to be more than a look at the field.</summary>
    public bool Counts { get; init; }

    public bool BegunToday { get; init; }

    public int Seconds { get; init; }

    public int Wave { get; init; }

    public int Kills { get; init; }

    public int Bosses { get; init; }

    /// <summary>In percent; 0 when no boss was met or none is left.</summary>
    public int BossHealthLeft { get; init; }

    public int EvolvedWeapons { get; init; }

    /// <summary>The limited gift that sells the weapon which was on trial, or 0.</summary>
    public int TrialGift { get; init; }

    /// <summary>What was picked up, item id to count.</summary>
    public Dictionary<int, int> Loot { get; init; } = [];

    /// <summary>Keeps the best of each record on a main level.</summary>
    public void Improve(LevelInfo records)
    {
        records.LevelTurn = Math.Max(records.LevelTurn, Wave);
        records.LevelKill = Math.Max(records.LevelKill, Kills);
        records.LevelLast = Math.Max(records.LevelLast, Seconds);
        records.LevelRate = LeastHealthLeft(records.LevelRate);
    }

    /// <summary>Keeps the best of each record on a trial or a daily challenge, and that it was won.</summary>
    public void Improve(ChallengeProgress records)
    {
        records.LevelTurn = Math.Max(records.LevelTurn, Wave);
        records.LevelKill = Math.Max(records.LevelKill, Kills);
        records.LevelLast = Math.Max(records.LevelLast, Seconds);
        records.LevelRate = LeastHealthLeft(records.LevelRate);
        records.LevelBoss = Math.Max(records.LevelBoss, Bosses);
        if (Won)
            records.LevelDone = 1;
    }

    /// <summary>Less is better, but 0 is no record.</summary>
    private int LeastHealthLeft(int record) => record == 0 || (BossHealthLeft > 0 && BossHealthLeft < record) ? BossHealthLeft : record;
}
