using System.Globalization;

namespace Gloamfield.Server.Mail;

/// <summary>Brings the player letters.</summary>
public static class Post
{
    /// <param name="title">A key of the dictionaries, as the text is: the client translates both.</param>
    /// <param name="gifts">Amounts by the id of an item or a piece of gear.</param>
    public static void Send(Player player, string title, string text, IReadOnlyDictionary<int, int>? gifts = null)
    {
        var letter = Put(player.Get<Mailbox>(), player.Now, title, text, gifts);
        player.Push(GameNoticeCode.MailUpdate, Head(letter), letter.Uid);
    }

    /// <summary>As <see cref="Send"/>, but nobody is told.</summary>
    public static mail Put(Mailbox mailbox, long now, string title, string text, IReadOnlyDictionary<int, int>? gifts)
    {
        var letter = new mail
        {
            Uid = (++mailbox.Received).ToString("D8", CultureInfo.InvariantCulture),
            Title = title,
            Content = text,
            Attachs = { gifts?.ToDictionary(gift => Wallet.Key(gift.Key), gift => gift.Value) ?? [] },
            State = (int)(gifts?.Count > 0 ? LetterState.HasGifts : LetterState.Unread),
            SendTime = now,
        };
        mailbox.Letters.Add(letter);
        return letter;
    }

    /// <summary>What the list of letters shows of one.</summary>
    public static RetMail Head(mail letter) =>
        new() { Uid = letter.Uid, Title = letter.Title, State = letter.State, SendTime = letter.SendTime };
}
