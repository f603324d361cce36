namespace Gloamfield.Server.Rating;

/// <summary>The player says that he has rated the game: his reward waits from now on.</summary>
public sealed class ReportRating() : Handler<Nothing, EvaluationStateRsp>(CallNames.rpc_up_evaluate)
{
    public override EvaluationStateRsp Handle(Player player, Nothing request)
    {
        var user = player.Get<UserInfo>();
        user.Evaluation = Math.Max(user.Evaluation, (int)OnceStateType.ActiveUnclaimed);
        return new EvaluationStateRsp { Evaluation = user.Evaluation };
    }
}
