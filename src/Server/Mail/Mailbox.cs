namespace Gloamfield.Server.Mail;

/// <summary>The player's letters, oldest first.</summary>
public sealed class Mailbox
{
    /// <summary>How many he ever got; it numbers the next one.</summary>
    public int Received { get; set; }

    public List<mail> Letters { get; } = [];

    /// <summary>The letter that a request names. Refuses the call when he has none such.</summary>
    public mail Named(string uid) => Letters.Find(letter => letter.Uid == uid) ?? throw new CallRefused(err.BadInput);
}
