namespace Gloamfield.Server.Activities;

/// <summary>Rewards for signing in while the activity runs. It does not run now.</summary>
[Call(CallNames.RpcActivitySignIn)]
public sealed class SignInActivity : ICall<ActivityArgs, ActivitySingInAward>
{
    public ActivitySingInAward Handle(Player player, ActivityArgs request) =>
        request.OnlyGet ? player.Get<ActivitySingInAward>() : throw new CallRefused(err.ActivityNotOpen);
}
