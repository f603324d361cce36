namespace Gloamfield.Server.Mail;

/// <summary>The heads of the player's mails, newest first.</summary>
[Call(CallNames.rpc_get_mail_info, Reads = true)]
public sealed class ReadMailbox : ICall<int, RetMails>
{
    public RetMails Handle(Player player, int serverVersion) =>
        new() { Mails = { Enumerable.Reverse(player.Get<Mailbox>().Letters).Select(Post.Head) } };
}
