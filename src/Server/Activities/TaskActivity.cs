namespace Gloamfield.Server.Activities;

/// <summary>Rewards for tasks done while the activity runs. It does not run now.</summary>
[Call(CallNames.RpcActivityTask)]
public sealed class TaskActivity : ICall<ActivityArgs, ActivityTaskAward>
{
    public ActivityTaskAward Handle(Player player, ActivityArgs request) =>
        request.OnlyGet ? player.Get<ActivityTaskAward>() : throw new CallRefused(err.ActivityNotOpen);
}
