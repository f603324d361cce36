namespace Gloamfield.Server.Activities;

/// <summary>Rewards for spending diamonds while the activity runs. It does not run now.</summary>
[Call(CallNames.RpcActivityDiamondCost)]
public sealed class DiamondActivity : ICall<ActivityArgs, ActivityDiamondCostAward>
{
    public ActivityDiamondCostAward Handle(Player player, ActivityArgs request) =>
        request.OnlyGet ? player.Get<ActivityDiamondCostAward>() : throw new CallRefused(err.ActivityNotOpen);
}
