/*
 * Checks the order, contents and expiry of letters as the client sees them. One plain letter and,
 * a day later, one with gold are sent, and the clock is then moved to the edge of their lifetime.
 */
using Gloamfield.Server.Mail;

namespace Gloamfield.Server.Tests.Mail;

public class PostTests
{
    [Fact]
    public async Task Letters_are_listed_newest_first_until_they_are_old()
    {
        await using var player = await TestPlayer.Start();
        await player.Change<Mailbox>(mailbox => mailbox.Letters.Clear());
        await player.Change(reader => Post.Send(reader, "plain", "text"));
        await player.Wait(days: 1);
        await player.Change(reader => Post.Send(reader, "gift", "text", new Dictionary<int, int> { [ItemIds.Gold] = 5 }));

        Assert.Equal([("gift", LetterState.HasGifts), ("plain", LetterState.Unread)], await Listed());
        // Storage keeps the newest letter last, the reverse of the listing.
        Assert.Equal(5, (await player.Stored<Mailbox>()).Letters[^1].Attachs["204001"]);

        // The plain letter is a day older than the gift, so it has passed the limit while the
        // gift, exactly at it, is still listed.
        await player.Wait(days: TestPlayer.Tables.Constant(consts.MailDurationDays)); // exactly so old is the gift
        Assert.Equal([("gift", LetterState.HasGifts)], (await Listed()).Where(letter => letter.Item1 is "gift" or "plain"));

        async Task<IEnumerable<(string, LetterState)>> Listed() =>
            (await player.Call(CallNames.rpc_get_mail_info, 1)).Mails.Select(head => (head.Title, (LetterState)head.State));
    }
}
