namespace Gloamfield.Server.Mail;

/// <summary>Throws a letter away, but never one whose gifts are still in it.</summary>
public sealed class DeleteLetter() : Handler<string, Nothing>(CallNames.rpc_del_mail)
{
    public override Nothing Handle(Player player, string uid)
    {
        var mailbox = player.Get<Mailbox>();
        var letter = mailbox.Named(uid);
        Refuse.If(letter.State == (int)LetterState.HasGifts, err.NotAllowed);
        mailbox.Letters.Remove(letter);
        return Nothing.Here;
    }
}
