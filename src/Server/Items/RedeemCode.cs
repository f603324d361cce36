namespace Gloamfield.Server.Items;

/// <summary>Gives what a gift code stands for, once to each player. Capitals and blanks around it do not matter.</summary>
public sealed class RedeemCode() : Handler<string, Nothing>(CallNames.RpcActiveRedeemCode)
{
    public override Nothing Handle(Player player, string code)
    {
        var gift = player.Tables.All<DRRedeemCodes>()
            .FirstOrDefault(row => row.Code.Equals(code.Trim(), StringComparison.OrdinalIgnoreCase));
        Refuse.If(gift is null, err.BadInput);
        Refuse.Unless(player.Get<RedeemedCodes>().Ids.Add(gift.Id), err.AlreadyRecieved);
        Refuse.If(gift.EndTime > 0 && player.Now >= gift.EndTime, err.OutDate);
        Refuse.If(player.Wallet.Level < gift.Level, err.LevelNotEnough);

        player.Goods.Grant(gift.Reward);
        return Nothing.Here;
    }

    private sealed class RedeemedCodes
    {
        public HashSet<int> Ids { get; } = [];
    }
}
