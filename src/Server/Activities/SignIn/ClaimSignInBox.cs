using Gloamfield.Server.Tasks;

namespace Gloamfield.Server.Activities;

/// <summary>Opens the next box for days signed in.</summary>
[Call(CallNames.rpc_sign_in_award)]
public sealed class ClaimSignInBox : ICall<Nothing, SignInAward>
{
    public SignInAward Handle(Player player, Nothing request)
    {
        var (record, rows) = (player.Get<SignInAward>(), player.Tables.All<DRSignInCumulative>());
        var box = SignInBoxes.GoalOf(SignInBoxes.Next(record, rows), record, rows);
        player.Claim(box);
        record.AwardDay = (int)box.Need;
        return record;
    }
}
