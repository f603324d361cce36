using Gloamfield.Server.Tasks;

namespace Gloamfield.Server.Activities;

/// <summary>A gift for each of a new player's first days. They begin when they open, and wait for some days more.</summary>
[Call(CallNames.rpc_novice_sign_award)]
public sealed class WelcomeGifts : ICall<int, NoviceSign>, ITurnStep
{
    public NoviceSign Handle(Player player, int id)
    {
        var gifts = player.Get<NoviceSign>();
        Refuse.If(gifts.BeginTime == 0, err.NotOpen);
        Refuse.If(Days.Between(gifts.BeginTime, player.Now) >= player.Tables.Constant(consts.NoviceSignDurationDays), err.OutDate);
        player.Claim(Goals.Of(gifts, player.Now, player.Tables.All<DRNewbieReward>()), id);
        gifts.GetRewards.Add(id);
        return gifts;
    }

    public void Turn(Player player, Turn turn)
    {
        var gifts = player.Get<NoviceSign>();
        var begins = gifts.BeginTime == 0 && player.IsOpen(TableDefine.Function.NoviceSignIn);
        if (!begins && gifts.BeginTime <= player.Now) // else the clock has gone back
            return;

        gifts.BeginTime = player.Now;
        player.Push(GameNoticeCode.NoviceSignUpdate, gifts);
    }
}
