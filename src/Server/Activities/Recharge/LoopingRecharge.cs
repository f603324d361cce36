using Gloamfield.Server.Shop;
using Gloamfield.Server.Tasks;

namespace Gloamfield.Server.Activities;

/// <summary>
/// The top-up event that comes round again and again. Its groups run one after another, counted from the account's first day, and
/// an order counts for the running one. What was reached can be claimed until all start over; then it comes by mail.
/// </summary>
public sealed class LoopingRecharge : State<CoiledRechargeList>, IHandler<ReqCoiledRecharge, RspCoiledRecharge>, IOrderListener
{
    public Call<ReqCoiledRecharge, RspCoiledRecharge> Call => CallNames.RpcCoiledRecharge;

    public RspCoiledRecharge Handle(Player player, ReqCoiledRecharge request)
    {
        Refuse.Unless(request.Action is ActivityAction.Get or ActivityAction.Reward, err.BadInput);
        var groups = player.Get<CoiledRechargeList>();
        if (request.Action == ActivityAction.Reward)
        {
            var row = player.Tables.Row<DRCoiledRecharge>(request.Extra);
            player.Claim(Goals.Of(groups, [row]), row.Id);
            groups.List[row.GroupSort].Coiled[row.Id].State = (int)RewardState.Received;
        }

        return new RspCoiledRecharge { Info = groups };
    }

    public void Ordered(Player player, float price)
    {
        var groups = player.Get<CoiledRechargeList>();
        if (groups.List.Values.FirstOrDefault(group => player.Now < group.Coiled.Values.First().EndTime) is not { } running)
            return;

        running.Recharge = MathF.Round(running.Recharge + price, 2);
        player.Push(GameNoticeCode.CoiledRecharge, groups);
    }

    protected override void NewDay(Player player, CoiledRechargeList groups, Turn turn)
    {
        var lap = LapOfToday(player);
        if (StartOf(lap) == StartOf(groups))
            return;

        player.MailWhatIsDue(TableDefine.Function.CoiledRecharge, Goals.Of(groups, player.Tables.All<DRCoiledRecharge>()));
        player.Set(lap);
        player.Push(GameNoticeCode.CoiledRecharge, lap);
    }

    private static long? StartOf(CoiledRechargeList lap) => lap.List.Values.FirstOrDefault()?.Coiled.Values.First().StartTime;

    /// <summary>All groups with their times, and nothing done in them.</summary>
    private static CoiledRechargeList LapOfToday(Player player)
    {
        var groups = player.Tables.All<DRCoiledRecharge>().GroupBy(row => row.GroupSort).OrderBy(rows => rows.Key).ToList();
        var start = Days.Start(player.Now, -(player.Calendar.Day % groups.Sum(rows => rows.First().Time)));
        var lap = new CoiledRechargeList();
        foreach (var rows in groups)
        {
            var end = Days.Start(start, rows.First().Time);
            var goals = rows.ToDictionary(row => row.Id, row => new CoiledRechargeUnit { Id = row.Id, StartTime = start, EndTime = end });
            lap.List[rows.Key] = new CoiledRecharge { Coiled = { goals } };
            start = end;
        }

        return lap;
    }
}
