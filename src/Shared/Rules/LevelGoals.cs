using Gloamfield.Shared.Schema;
using Gloamfield.Shared.Tables;
using static Gloamfield.Shared.Tables.TableDefine.Level;

namespace Gloamfield.Shared.Rules;

/// <summary>What a level's three chests ask for, and what they hold.</summary>
public static class LevelGoals
{
    public const int Chests = 3;

    /// <summary>The second at which a wave of the level starts; 0 for a wave that it does not have.</summary>
    public static int StartOfWave(DRLevel level, int wave) => level.WavesTime.ElementAtOrDefault(level.EnemyWaves.IndexOf(wave));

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

    /// <param name="number">1 to 3.</param>
    public static Dictionary<int, int> Chest(DRLevel level, int number) => number switch
    {
        1 => level.ChallengeRewardBox1,
        2 => level.ChallengeRewardBox2,
        3 => level.ChallengeRewardBox3,
        _ => throw new ArgumentOutOfRangeException(nameof(number)),
    };
}
