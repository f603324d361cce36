namespace Gloamfield.Server.Mail;

/// <summary>The player's letters, oldest first.</summary>
public sealed class Mailbox
{
    /// <summary>How many he ever got; it numbers the next one.</summary>
    public int Received { get; set; }

    public List<mail> Letters { get; } = [];
}
