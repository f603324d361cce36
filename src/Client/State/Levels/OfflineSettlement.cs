using Gloamfield.Client.Battles;
using Gloamfield.Shared.Schema;

namespace Gloamfield.Client.State;

/// <summary>Answers for the server in a battle that is played without one. It shows what would be won; nothing is kept.</summary>
public static class OfflineSettlement
{
    public static Dictionary<int, int> Rewards(DRLevel level, ArgLevelSettle result) => level.JoinReward
        .Concat(result.Victory ? level.VictoryReward : [])
        .Concat(result.DropItem)
        .Where(static reward => reward.Value > 0)
        .AggregateBy(static reward => reward.Key, 0, static (sum, reward) => sum + reward.Value)
        .ToDictionary();

    public static bool Revive(LevelRevive run, ResurrectionType way)
    {
        if (way == ResurrectionType.AD)
            (run.ReviveAdvert, run.ReviveToday) = (run.ReviveAdvert + 1, run.ReviveToday + 1);
        else
            run.ReviveGem++;
        return true;
    }
}
