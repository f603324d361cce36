using Gloamfield.Server.Shop;

namespace Gloamfield.Server.Offers.Passes;

/// <summary>A paid tier of a pass, for good. It also opens the steps that the player is already past.</summary>
public sealed class PassOrder : IOrder
{
    public OrderType Type => OrderType.BattlePass;

    public Sale Deliver(Player player, int id)
    {
        var offer = player.Tables.Row<DRShop>(id);
        var step = player.Tables.All<DRBattlePass>().FirstOrDefault(step => step.TierOf(id) is Gear.T1 or Gear.T2)
            ?? throw new CallRefused(err.IllegalShop);
        var (passes, tier) = (player.Get<BattlePassList>(), step.TierOf(id)!.Value);
        Refuse.If(passes.Owns(step, tier), err.AlreadyBought);

        passes.List[step.Type].Gear[(int)tier] = (int)GearState.Activation;
        return new Sale(offer.Price, passes);
    }
}
