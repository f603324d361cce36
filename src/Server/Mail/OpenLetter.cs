namespace Gloamfield.Server.Mail;

/// <summary>A whole letter. One with gifts stays new until they are taken.</summary>
public sealed class OpenLetter() : Handler<string, mail>(CallNames.rpc_look_mail)
{
    public override mail Handle(Player player, string uid)
    {
        var letter = player.Get<Mailbox>().Named(uid);
        if (letter.State == (int)LetterState.Unread)
            letter.State = (int)LetterState.Read;
        return letter;
    }
}
