using Gloamfield.Shared.Schema;
using Gloamfield.Shared.Tables;
using TaskType = Gloamfield.Shared.Tables.TableDefine.TaskType;

namespace Gloamfield.Shared.Rules;

/// <summary>The goals of tasks and events: the rows of a table, held against how far a player is.</summary>
public static class Goals
{
    // The types of the festival's table of sums
    public const int Dollars = 1;
    public const int Diamonds = 2;

    /// <summary>The medal boxes of the day or the week.</summary>
    public static IEnumerable<Goal> OfMedals(TaskType type, int medals, ICollection<int> claimed, IEnumerable<DRActivity> rows) =>
        rows.Where(row => row.Type == (int)type)
            .Select(row => new Goal(row.Id, medals, row.MedalsNum, claimed.Contains(row.Id), row.Award));

    public static IEnumerable<Goal> Of(SevenDays week, IEnumerable<DRSevenDaysReward> rows) =>
        rows.Select(row => new Goal(row.Id, week.MedalNum, row.Medals, week.GetRewards.Contains(row.Id), row.Award));

    /// <summary>The welcome gifts. They come by the calendar, so a day that was missed still waits.</summary>
    public static IEnumerable<Goal> Of(NoviceSign gifts, long now, IEnumerable<DRNewbieReward> rows)
    {
        var day = gifts.BeginTime > 0 ? Days.Between(gifts.BeginTime, now) + 1 : 0;
        return rows.Select(row => new Goal(row.Id, day, row.Day, gifts.GetRewards.Contains(row.Id), row.Award));
    }

    public static IEnumerable<Goal> Of(ActivitySingInAward round, IEnumerable<DRActivitySignIn> rows) =>
        rows.Select(row => new Goal(row.Id, round.CountDays, row.Day, round.Gained.GetValueOrDefault(row.Id), row.Award));

    public static IEnumerable<Goal> Of(ActivityTaskAward round, IEnumerable<DRTask> rows) =>
        from row in rows
        where row.Type == (int)TaskType.ActivityTask
        let done = round.Amount.GetValueOrDefault(row.MainType)
        select new Goal(row.Id, done, row.Require, round.Gained.GetValueOrDefault(row.Id), row.Award);

    /// <summary>The sum is made as coarse as the table's numbers, so that 0.99 reaches 0.99.</summary>
    public static IEnumerable<Goal> Of(ActivityRechargeAward round, IEnumerable<DRActivityRecharge> rows) =>
        OfSum(Dollars, (float)round.Recharge, round.Gained, rows);

    public static IEnumerable<Goal> Of(ActivityDiamondCostAward round, IEnumerable<DRActivityRecharge> rows) =>
        OfSum(Diamonds, round.Cost, round.Gained, rows);

    /// <summary>The goals of all groups of the looping top-up event.</summary>
    public static IEnumerable<Goal> Of(CoiledRechargeList groups, IEnumerable<DRCoiledRecharge> rows) =>
        from row in rows
        let own = groups.List.GetValueOrDefault(row.GroupSort)
        let isClaimed = own?.Coiled.GetValueOrDefault(row.Id)?.State == (int)RewardState.Received
        select new Goal(row.Id, own?.Recharge ?? 0, row.Condition, isClaimed, row.Reward);

    private static IEnumerable<Goal> OfSum(
        int type, double sum, IReadOnlyDictionary<int, bool> gained, IEnumerable<DRActivityRecharge> rows) =>
        rows.Where(row => row.Type == type).Select(row => new Goal(row.Id, sum, row.Recharge, gained.GetValueOrDefault(row.Id), row.Award));
}
