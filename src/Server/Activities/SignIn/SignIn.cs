namespace Gloamfield.Server.Activities;

/// <summary>Pays the next day of the sign-in's week, once a day.</summary>
[Call(CallNames.rpc_sign_in_seven)]
public sealed class SignIn : ICall<Nothing, SignInAward>
{
    private const int Group = 1;

    public SignInAward Handle(Player player, Nothing request)
    {
        var record = player.Get<SignInAward>();
        Refuse.If(player.IsToday(record.SignTime), err.AlreadySign);

        var week = player.Tables.All<DRSignInAward>().Where(row => row.Group == Group).ToList();
        player.Goods.Grant(week[record.SevenDay].Reward);
        record.SevenDay = (record.SevenDay + 1) % week.Count;
        record.CountDay++;
        record.SignTime = player.Now;
        return record;
    }
}
