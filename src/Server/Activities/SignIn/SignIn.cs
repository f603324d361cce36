/*
 * Pays the row that SevenDay points to and moves on by one, so a missed day delays the rewards but
 * skips none.
 */
namespace Gloamfield.Server.Activities;

/// <summary>Pays the next day of the sign-in's week, once a day.</summary>
public sealed class SignIn() : Handler<Nothing, SignInAward>(CallNames.rpc_sign_in_seven)
{
    private const int Group = 1;

    public override SignInAward Handle(Player player, Nothing request)
    {
        var record = player.Get<SignInAward>();
        Refuse.If(player.IsToday(record.SignTime), err.AlreadySign);

        var week = player.Tables.All<DRSignInAward>().Where(row => row.Group == Group).ToList();
        player.Goods.Grant(week[record.SevenDay].Reward);
        // SevenDay is an index from 0: with 7 rows, 6 pays the last and then wraps to 0.
        record.SevenDay = (record.SevenDay + 1) % week.Count;
        record.CountDay++;
        record.SignTime = player.Now;
        return record;
    }
}
