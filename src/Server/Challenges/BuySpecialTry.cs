/*
 * Counts one more bought try for today, then takes its price in diamonds.
 */
using static Gloamfield.Shared.Tables.TableDefine;

namespace Gloamfield.Server.Challenges;

/// <summary>Sells one more try at today's Special.</summary>
public sealed class BuySpecialTry() : Handler<Nothing, DailyInfo>(CallNames.RpcDayChallengeGems)
{
    public override DailyInfo Handle(Player player, Nothing request)
    {
        var daily = player.Get<DailyInfo>();
        // The count rises before it is compared, so the limit itself is still allowed: with a
        // limit of 2, the third purchase makes 3 > 2 and is refused.
        Refuse.If(++daily.ChallengeGems > player.Tables.Constant(ConstType.DailyChallengeGemBuyCount), err.TimesMaxLimit);
        player.Goods.Take(ItemIds.Diamonds, player.Tables.Constant(ConstType.DailyChallengeGemBuyCost));
        return daily;
    }
}
