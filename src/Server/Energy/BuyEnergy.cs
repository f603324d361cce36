/*
 * Handles three kinds of payment, named by the request string. "time" only runs the refill; "gem"
 * and "ad" each have a daily limit and end in Deliver, which grants the energy and counts the
 * purchase as task progress.
 */
namespace Gloamfield.Server.Energy;

/// <summary>More energy: for time that has passed, for diamonds, or for a video.</summary>
public sealed class BuyEnergy() : Handler<string, UserEnergeInfo>(CallNames.rpc_buy_energe)
{
    public override UserEnergeInfo Handle(Player player, string payment)
    {
        var energy = player.Get<UserEnergeInfo>();
        switch (payment)
        {
            case "time":
                EnergyState.Refill(player);
                break;
            case "gem":
                BuyForDiamonds(player, energy);
                break;
            case "ad":
                // The comparison comes before the count rises, so a limit of 3 lets through the
                // purchases made at 0, 1 and 2.
                Refuse.If(energy.TimesAd >= player.Tables.Constant(consts.AdbuyEnergeLimit), err.TimesMaxLimit);
                energy.TimesAd++;
                Deliver(player, consts.AdbuyEnergeNum);
                break;
            default:
                throw new CallRefused(err.BadInput);
        }

        return energy;
    }

    private static void BuyForDiamonds(Player player, UserEnergeInfo energy)
    {
        var tables = player.Tables;
        Refuse.If(energy.TimesGem >= tables.Constant(consts.GemBuyEnergeLimit), err.TimesMaxLimit);

        var (first, step) = (tables.Constant(consts.GemBuyInitEnerge), tables.Constant(consts.GemBuyAddEnerge));
        // The price depends on how many purchases came before this one, so TimesGem may rise only
        // after it is worked out. The first purchase of a day is priced at 0.
        player.Goods.Take(ItemIds.Diamonds, Shared.Rules.Energy.Price(first, step, energy.TimesGem));
        energy.TimesGem++;
        Deliver(player, consts.GemBuyEnergeNum);
    }

    private static void Deliver(Player player, consts amount)
    {
        player.Goods.GrantQuietly(ItemIds.Energy, player.Tables.Constant(amount));
        player.Progress.Raise(TaskMainType.AdAndBuyEnergeCount);
    }
}
