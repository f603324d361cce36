using Gloamfield.Server.Tasks;

namespace Gloamfield.Server.Activities;

/// <summary>
/// The first week begins when it opens. Its tasks count all that the player has ever done, until its days are over.
/// What he has not claimed by the very end comes by mail.
/// </summary>
public sealed class FirstWeekState : ITurnStep, IProgressListener
{
    /// <summary>The state, as long as there is something to claim in it; else the call is refused.</summary>
    public static SevenDays Running(Player player)
    {
        var week = player.Get<SevenDays>();
        Refuse.If(week.BeginTime == 0, err.NotOpen);
        return player.Now < Times(player).RewardEnd ? week : throw new CallRefused(err.OutDate, FirstWeek.OverMessage);
    }

    public static FirstWeek Times(Player player) => new(player.Get<SevenDays>().BeginTime,
        player.Tables.Constant(consts.SevenDaysDurationTime), player.Tables.Constant(consts.SevenDaysLiquidationTime));

    public void Turn(Player player, Turn turn)
    {
        var week = player.Get<SevenDays>();
        week.BeginTime = Math.Min(week.BeginTime, player.Now); // the clock may have gone back
        if (turn.NewDay && week.BeginTime > 0 && player.Now >= Times(player).RewardEnd)
            MailWhatIsLeft(player, week);
        if (week.BeginTime > 0 || !player.IsOpen(TableDefine.Function.SevenDays))
            return;

        week.BeginTime = player.Now;
        Count(player);
    }

    public void Progressed(Player player, IReadOnlySet<TaskMainType> kinds)
    {
        if (player.Get<SevenDays>().BeginTime > 0 && player.Now < Times(player).TaskEnd)
            Count(player);
    }

    /// <summary>The tasks go first, since their medals may open further boxes.</summary>
    private static void MailWhatIsLeft(Player player, SevenDays week)
    {
        List<Goal> tasks = [];
        foreach (var row in player.Tables.All<DRSevenDays>())
        {
            if (week.Tasks.GetValueOrDefault(Wallet.Key(row.Id)) is not { State: (int)TaskState.TaskFinished } node)
                continue;
            tasks.Add(new Goal(row.Id, node.Value, row.Require, IsClaimed: false, row.Award));
            node.State = (int)TaskState.TaskReceived;
            week.MedalNum += row.Medal;
        }

        var boxes = Goals.Of(week, player.Tables.All<DRSevenDaysReward>()).Where(box => box.IsDue).ToList();
        week.GetRewards.AddRange(boxes.Select(box => box.Id));
        player.MailWhatIsDue(TableDefine.Function.SevenDays, [.. tasks, .. boxes]);
    }

    private static void Count(Player player)
    {
        var week = player.Get<SevenDays>();
        var news = new SevenDays();
        foreach (var row in player.Tables.All<DRSevenDays>())
        {
            var before = week.Tasks.GetValueOrDefault(Wallet.Key(row.Id));
            var done = player.Progress.Count((TaskMainType)row.TaskType, Period.Lifetime);
            var node = new Goal(row.Id, done, row.Require, before?.State == (int)TaskState.TaskReceived, row.Award).ToNode();
            if (!node.Equals(before))
                week.Tasks[node.Id] = news.Tasks[node.Id] = node;
        }

        if (news.Tasks.Count > 0) // under a key of their own: the week may begin and move on in one call
            player.Push(GameNoticeCode.SevenDaysUpdate, news, key: string.Join(',', news.Tasks.Keys));
    }
}
