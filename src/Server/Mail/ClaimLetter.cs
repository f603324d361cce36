/*
 * Finds the letter by its uid, lets only the state HasGifts through, and grants the attachments,
 * whose keys are ids written as text.
 */
using System.Globalization;

namespace Gloamfield.Server.Mail;

/// <summary>Gives the player the gifts in a letter, once.</summary>
public sealed class ClaimLetter() : Handler<string, mail>(CallNames.rpc_get_mail_award)
{
    public override mail Handle(Player player, string uid)
    {
        var letter = player.Get<Mailbox>().Named(uid);
        Refuse.If(letter.State == (int)LetterState.Claimed, err.AlreadyRecieved);
        Refuse.Unless(letter.State == (int)LetterState.HasGifts, err.NoRewardFind);

        // From here on, a repeated claim stops at the first check, and DeleteLetter accepts the
        // letter.
        letter.State = (int)LetterState.Claimed;
        player.Goods.Grant(letter.Attachs.ToDictionary(gift => int.Parse(gift.Key, CultureInfo.InvariantCulture), gift => gift.Value));
        return letter;
    }
}
