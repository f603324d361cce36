namespace Gloamfield.Server.Offers.Fund;

/// <summary>A tier that was bought while the clock was ahead stays the player's when the clock is put right.</summary>
public sealed class FundState : ITurnStep
{
    public void Turn(Player player, Turn turn)
    {
        foreach (var tier in player.Get<UserFrunds>().UserFrunds_.Values)
            tier.BuyTime = Math.Min(tier.BuyTime, player.Now);
    }
}
