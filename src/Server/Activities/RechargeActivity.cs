namespace Gloamfield.Server.Activities;

/// <summary>Rewards for topping up while the activity runs. It does not run now.</summary>
[Call(CallNames.RpcActivityRecharge)]
public sealed class RechargeActivity : ICall<ActivityArgs, ActivityRechargeAward>
{
    public ActivityRechargeAward Handle(Player player, ActivityArgs request) =>
        request.OnlyGet ? player.Get<ActivityRechargeAward>() : throw new CallRefused(err.ActivityNotOpen);
}
