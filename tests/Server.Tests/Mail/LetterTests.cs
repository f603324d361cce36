/*
 * Runs look, claim and delete calls on one letter and checks the refusal, the stored state and the
 * pet food afterwards. Each case puts the letter straight into the stored mailbox in a given
 * state, then sends the call twice: first with an unknown id, then with the letter's own.
 */
using Gloamfield.Server.Mail;
using static Gloamfield.Shared.Rules.LetterState;

namespace Gloamfield.Server.Tests.Mail;

public class LetterTests
{
    /// <param name="after">None when the letter has gone.</param>
    [Theory]
    [InlineData(nameof(CallNames.rpc_look_mail), Unread, null, Read, 0)]
    [InlineData(nameof(CallNames.rpc_look_mail), HasGifts, null, HasGifts, 0)]
    [InlineData(nameof(CallNames.rpc_look_mail), Claimed, null, Claimed, 0)]
    [InlineData(nameof(CallNames.rpc_get_mail_award), HasGifts, null, Claimed, 7)]
    [InlineData(nameof(CallNames.rpc_get_mail_award), Claimed, err.AlreadyRecieved, Claimed, 0)]
    [InlineData(nameof(CallNames.rpc_get_mail_award), Unread, err.NoRewardFind, Unread, 0)]
    [InlineData(nameof(CallNames.rpc_del_mail), HasGifts, err.NotAllowed, HasGifts, 0)]
    [InlineData(nameof(CallNames.rpc_del_mail), Read, null, null, 0)]
    [InlineData(nameof(CallNames.rpc_del_mail), Claimed, null, null, 0)]
    public async Task A_letter_gives_its_gifts_once_and_stays_until_it_has(
        string call, LetterState before, err? refusal, LetterState? after, int food)
    {
        await using var player = await TestPlayer.Start();
        var gifts = new Dictionary<int, int> { [ItemIds.PetFood] = 7 };
        await player.Change<Mailbox>(mailbox => Post.Put(mailbox, player.Now, "title", "text", gifts).State = (int)before);

        // An unknown id must be refused without touching the real letter, or the checks below
        // would fail.
        Assert.Equal(err.BadInput, await player.Try(call, "00000003"));
        Assert.Equal(refusal, await player.Try(call, "00000002"));

        // A new player already has one letter, so this one is second, at index 1. After a deletion
        // the index is past the end and the state becomes null.
        Assert.Equal(after, (LetterState?)(await player.Stored<Mailbox>()).Letters.ElementAtOrDefault(1)?.State);
        Assert.Equal(food, await player.Owned(ItemIds.PetFood));
    }
}
