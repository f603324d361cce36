/*
 * Claims whichever box SignInBoxes finds next for the record, so the client names none.
 */
using Gloamfield.Server.Tasks;

namespace Gloamfield.Server.Activities;

/// <summary>Opens the next box for days signed in.</summary>
public sealed class ClaimSignInBox() : Handler<Nothing, SignInAward>(CallNames.rpc_sign_in_award)
{
    public override SignInAward Handle(Player player, Nothing request)
    {
        var (record, rows) = (player.Get<SignInAward>(), player.Tables.All<DRSignInCumulative>());
        var box = SignInBoxes.GoalOf(SignInBoxes.Next(record, rows), record, rows);
        player.Claim(box);
        // The box is remembered by the days it needs, not by an id, and only once Claim has
        // returned.
        record.AwardDay = (int)box.Need;
        return record;
    }
}
