using Gloamfield.Shared.Schema;
using Gloamfield.Shared.Tables;
using static Gloamfield.Shared.Tables.TableDefine.Level;

namespace Gloamfield.Shared.Rules;

/// <summary>What a level's three chests ask for, and what they hold.</summary>
public static class LevelGoals
{
    public const int Chests = 3;

    /// <summary>A trial's id is this much above that of the main level which opens it.</summary>
    public const int TrialOfLevel = 1000;

    /// <summary>The chests of the main levels are counted as their level times this, plus their number.</summary>
    public const int SerialsALevel = 10;

    /// <param name="number">1 to 3.</param>
    public static int Serial(DRLevel level, int number) => level.Id * SerialsALevel + number;

    /// <summary>
    /// The second at which a wave of the level starts: 0 for the first and for a wave that it does not have. Waves beyond the list of
    /// times start with the last of it.
    /// </summary>
    public static int StartOfWave(DRLevel level, int wave)
    {
        var place = level.EnemyWaves.IndexOf(wave);
        return place <= 0 ? 0 : level.WavesTime.Take(place + 1).LastOrDefault();
    }

    /// <summary>A passed main level has reached all its goals; the one to pass next goes by its records.</summary>
    /// <param name="goal">One of the level's <see cref="DRLevel.PresentsTime"/>.</param>
    public static bool IsReached(DRLevel level, int goal, LevelInfo levels)
    {
        if (level.Id != levels.LevelNow)
            return level.Id < levels.LevelNow;

        return (PassType)level.PassType switch
        {
            PassType.Clear => levels.LevelLast >= StartOfWave(level, goal),
            PassType.KillAmount => levels.LevelKill >= goal,
            PassType.KillBoss => levels.LevelRate >= 1 && levels.LevelRate <= goal,
            PassType.Survival => levels.LevelLast >= goal,
            _ => false,
        };
    }

    /// <summary>A chest of a trial or of the Special of the Day goes by the best records alone. One without a goal never opens.</summary>
    /// <param name="number">1 to 3.</param>
    public static bool IsReached(DRLevel level, int number, ChallengeProgress? records)
    {
        if (records == null || number > level.PresentsTime.Count)
            return false;

        var goal = level.PresentsTime[number - 1];
        return (PassType)level.PassType switch
        {
            PassType.KillAmount => records.LevelKill >= goal,
            PassType.KillBoss => (records.LevelRate >= 1 && records.LevelRate <= goal) || records.LevelDone > 0 || records.LevelBoss > 0,
            PassType.Survival => records.LevelLast >= goal,
            _ => StartOfWave(level, records.LevelTurn) >= StartOfWave(level, goal),
        };
    }

    /// <param name="number">1 to 3.</param>
    public static bool IsClaimed(int number, ChallengeProgress? records) => records != null && (records.LevelGain & BitOf(number)) != 0;

    /// <summary>What stands for a claimed chest in <see cref="ChallengeProgress.LevelGain"/>.</summary>
    public static int BitOf(int number) => 1 << (number - 1);

    /// <param name="number">1 to 3.</param>
    public static Dictionary<int, int> Chest(DRLevel level, int number) => number switch
    {
        1 => level.ChallengeRewardBox1,
        2 => level.ChallengeRewardBox2,
        3 => level.ChallengeRewardBox3,
        _ => throw new ArgumentOutOfRangeException(nameof(number)),
    };
}
