using static Gloamfield.Shared.Tables.TableDefine;

namespace Gloamfield.Server.Challenges;

/// <summary>Sells one more try at today's Special.</summary>
[Call(CallNames.RpcDayChallengeGems)]
public sealed class BuySpecialTry : ICall<Nothing, DailyInfo>
{
    public DailyInfo Handle(Player player, Nothing request)
    {
        var daily = player.Get<DailyInfo>();
        Refuse.If(++daily.ChallengeGems > player.Tables.Constant(ConstType.DailyChallengeGemBuyCount), err.TimesMaxLimit);
        player.Goods.Take(ItemIds.Diamonds, player.Tables.Constant(ConstType.DailyChallengeGemBuyCost));
        return daily;
    }
}
