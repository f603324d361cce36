using static Gloamfield.Shared.Tables.TableDefine;

namespace Gloamfield.Server.Rating;

/// <summary>The thanks for a rating, once. The server cannot see a rating, so it does not ask for one.</summary>
public sealed class ClaimRatingReward() : Handler<Nothing, EvaluationRewardRsp>(CallNames.rpc_get_evaluate_reward)
{
    public override EvaluationRewardRsp Handle(Player player, Nothing request)
    {
        var user = player.Get<UserInfo>();
        Refuse.If(user.Evaluation == (int)OnceStateType.Received, err.AlreadyRecieved);

        user.Evaluation = (int)OnceStateType.Received;
        player.Goods.Grant(player.Tables.Constant(ConstType.CommentItemID), player.Tables.Constant(ConstType.CommentItemCount));
        return new EvaluationRewardRsp { Evaluation = user.Evaluation };
    }
}
