namespace Gloamfield.Server.Mail;

/// <summary>Letters are kept for so many days, read or not.</summary>
public sealed class MailboxState : State<Mailbox>
{
    protected override void NewDay(Player player, Mailbox mailbox, Turn turn) => mailbox.Letters.RemoveAll(letter =>
        Days.Between(letter.SendTime, player.Now) >= player.Tables.Constant(consts.MailDurationDays));
}
