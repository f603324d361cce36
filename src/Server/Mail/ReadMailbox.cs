namespace Gloamfield.Server.Mail;

/// <summary>The heads of the player's mails, newest first.</summary>
public sealed class ReadMailbox() : Handler<int, RetMails>(CallNames.rpc_get_mail_info)
{
    public override RetMails Handle(Player player, int serverVersion) =>
        new() { Mails = { Enumerable.Reverse(player.Get<Mailbox>().Letters).Select(Post.Head) } };
}
