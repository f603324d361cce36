using Gloamfield.Server.Calls;
using Gloamfield.Server.Players;
using Gloamfield.Shared.Schema;

namespace Gloamfield.Server.Mail;

/// <summary>The heads of the player's mails.</summary>
[Call("rpc_get_mail_info", Reads = true)]
public sealed class ReadMailbox : ICall<int, RetMails>
{
    public RetMails Handle(Player player, int serverVersion) => player.Get<RetMails>();
}
