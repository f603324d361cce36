namespace Gloamfield.Server.Mail;

/// <summary>A new player finds a welcome in his mailbox. Letters are kept for so many whole days, read or not.</summary>
public sealed class MailboxState : State<Mailbox>
{
    private static readonly Dictionary<int, int> WelcomeGift = new() { [ItemIds.Diamonds] = 50, [ItemIds.Gold] = 500 };

    protected override Mailbox First(Player player)
    {
        var mailbox = new Mailbox();
        Post.Put(mailbox, player.Now, "Mail_Welcome_Title", "Mail_Welcome_Text", WelcomeGift);
        return mailbox;
    }

    protected override void NewDay(Player player, Mailbox mailbox, Turn turn) => mailbox.Letters.RemoveAll(letter =>
        Days.Between(letter.SendTime, player.Now) > player.Tables.Constant(consts.MailDurationDays));
}
