using Gloamfield.Server.Mail;

namespace Gloamfield.Server.Tasks;

/// <summary>The two ways in which the reward of a <see cref="Goal"/> reaches the player. Whoever owns the goal notes the claim.</summary>
public static class GoalClaims
{
    /// <summary>Grants the reward of the goal that a request names, or refuses the call when it is not due.</summary>
    public static void Claim(this Player player, IEnumerable<Goal> goals, int id) =>
        player.Claim(goals.FirstOrDefault(goal => goal.Id == id) ?? throw new CallRefused(err.BadInput));

    /// <inheritdoc cref="Claim(Player, IEnumerable{Goal}, int)"/>
    public static void Claim(this Player player, Goal goal, int times = 1)
    {
        Refuse.If(goal.IsClaimed, err.AlreadyRecieved);
        Refuse.Unless(goal.IsReached, err.PreNotFinish);
        player.Goods.Grant(goal.Reward, times);
    }

    /// <summary>An event or its round is over: what was reached and not claimed comes in one letter, if the player has the event.</summary>
    public static void MailWhatIsDue(this Player player, TableDefine.Function function, IEnumerable<Goal> goals)
    {
        var gifts = goals.Where(goal => goal.IsDue).SelectMany(goal => goal.Reward)
            .GroupBy(gift => gift.Key).ToDictionary(same => same.Key, same => same.Sum(gift => gift.Value));
        if (gifts.Count > 0 && player.IsOpen(function))
            Post.Send(player, player.Tables.Row<DRFunctionCfg>((int)function).Name, "Mail_RoundOver", gifts);
    }

    /// <summary>A task's goal as the client is told it.</summary>
    public static TaskNode ToNode(this Goal task) => new()
    {
        Id = Wallet.Key(task.Id),
        Value = (long)Math.Min(task.Done, task.Need),
        State = (int)(task.IsClaimed ? TaskState.TaskReceived : task.IsReached ? TaskState.TaskFinished : TaskState.TaskProgress),
    };
}
