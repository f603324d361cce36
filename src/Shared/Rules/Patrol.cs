using Gloamfield.Shared.Schema;
using Gloamfield.Shared.Tables;

namespace Gloamfield.Shared.Rules;

/// <summary>What the patrol brings in while nobody plays. Its bonus is in percent: <see cref="Perks.PatrolBonus"/>.</summary>
public static class Patrol
{
    /// <summary>The <see cref="DRPatrol"/> row of a player.</summary>
    /// <param name="highestLevel">The first main level not yet passed, or the last there is.</param>
    public static int RowId(int highestLevel) => Math.Max(highestLevel - 1, 1);

    /// <summary>The gold of so many hours, which is also what the shop sells and some rewards are worth.</summary>
    public static int Gold(DRPatrol? row, float bonus, int hours = 1) => (int)(Raised(row?.Display1 ?? 0, bonus) * hours);

    public static int WithBonus(int amount, float bonus) => (int)Raised(amount, bonus);

    /// <summary>What a quick patrol brings, item id to count.</summary>
    public static Dictionary<int, int> QuickReward(DRPatrol row, float bonus) => row.QuickOfflineReward.ToDictionary(
        static thing => thing.Key,
        thing => thing.Key is ItemIds.Gold or ItemIds.Experience ? WithBonus(thing.Value, bonus) : thing.Value);

    /// <summary>The quick patrols that energy can still buy today.</summary>
    public static int QuickLeft(LevelInfo levels, int dailyLimit, Perks perks) =>
        Math.Max(0, dailyLimit + (int)perks.Of(TableDefine.PrivilegeType.FastPatro) - levels.PatrolToday);

    /// <summary>The whole rounds walked in a time, of which only the longest patrol counts.</summary>
    public static int Rounds(DRPatrol row, long seconds, int longestSeconds) =>
        (int)(Math.Clamp(seconds, 0, longestSeconds) / row.SingleTime);

    /// <summary>What some rounds have gathered, item id to count.</summary>
    /// <param name="roundsBefore">All rounds ever collected: a rare find comes every so many, however often the player collects.</param>
    public static Dictionary<int, int> Gathered(DRPatrol row, int rounds, long roundsBefore, float bonus)
    {
        var gathered = new Dictionary<int, int>();
        Add(ItemIds.Gold, WithBonus(Earned(row.Display1), bonus));
        Add(ItemIds.Experience, WithBonus(Earned(row.Display2), bonus));
        AddFinds(row.SingleRandomReward1);
        AddFinds(row.SingleRandomReward2);
        return gathered;

        int Earned(long hourly) => (int)(hourly * rounds * row.SingleTime / Days.Hour);

        void AddFinds(List<int> find)
        {
            if (find is [var item, > 0 and var every])
                Add(item, (int)((roundsBefore + rounds) / every - roundsBefore / every));
        }

        void Add(int item, int count)
        {
            if (count > 0)
                gathered[item] = gathered.GetValueOrDefault(item) + count;
        }
    }

    private static float Raised(float amount, float bonus) => amount + amount * bonus * 0.01f;
}
