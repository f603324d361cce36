/*
 * Keeps one start time and a list of claimed ids for the player's welcome gifts. Turn sets the
 * start once the function is open, and Handle pays single gifts from then until IsOver. After
 * that, the first turn of a new day mails what is due and unclaimed.
 */
using Gloamfield.Server.Tasks;

namespace Gloamfield.Server.Activities;

/// <summary>A gift for each of a new player's first days. They begin when they open, wait for some days more, then come by mail.</summary>
public sealed class WelcomeGifts() : Handler<int, NoviceSign>(CallNames.rpc_novice_sign_award), ITurnStep
{
    public override NoviceSign Handle(Player player, int id)
    {
        var gifts = player.Get<NoviceSign>();
        Refuse.If(gifts.BeginTime == 0, err.NotOpen);
        Refuse.If(IsOver(player, gifts), err.OutDate);
        player.Claim(Goals.Of(gifts, player.Now, player.Tables.All<DRNewbieReward>()), id);
        gifts.GetRewards.Add(id);
        return gifts;
    }

    public void Turn(Player player, Turn turn)
    {
        var gifts = player.Get<NoviceSign>();
        if (turn.NewDay && IsOver(player, gifts))
            MailWhatIsLeft(player, gifts);

        var begins = gifts.BeginTime == 0 && player.IsOpen(TableDefine.Function.NoviceSignIn);
        // A start of 500 with the clock at 400 gets past this and is moved to 400, while gifts
        // that are not yet open stay at 0 and return.
        if (!begins && gifts.BeginTime <= player.Now) // else the clock has gone back
            return;

        gifts.BeginTime = player.Now;
        player.Push(GameNoticeCode.NoviceSignUpdate, gifts);
    }

    /// <summary>
    /// A start of 0 means not begun, hence not over. With a constant of 10, a difference of 9 days
    /// is still open and 10 is over.
    /// </summary>
    private static bool IsOver(Player player, NoviceSign gifts) =>
        gifts.BeginTime > 0 && Days.Between(gifts.BeginTime, player.Now) >= player.Tables.Constant(consts.NoviceSignDurationDays);

    private static void MailWhatIsLeft(Player player, NoviceSign gifts)
    {
        // The list is settled before the ids are added below; a lazy query would run again for the
        // mail, against the changed record.
        var left = Goals.Of(gifts, player.Now, player.Tables.All<DRNewbieReward>()).Where(gift => gift.IsDue).ToList();
        gifts.GetRewards.AddRange(left.Select(gift => gift.Id));
        player.MailWhatIsDue(TableDefine.Function.NoviceSignIn, left);
    }
}
