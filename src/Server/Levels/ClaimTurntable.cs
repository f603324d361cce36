namespace Gloamfield.Server.Levels;

/// <summary>
/// Pays what the diamond turntable of a battle showed. Beyond its limits it gives nothing, but does not refuse: the player
/// could not leave the turntable.
/// </summary>
public sealed class ClaimTurntable() : Handler<int, Nothing>(CallNames.RpcLevelDiamondTurntable)
{
    public override Nothing Handle(Player player, int diamonds)
    {
        Refuse.If(diamonds < 0, err.BadInput);
        player.Goods.GrantQuietly(ItemIds.Diamonds, DiamondChest.Open(player, Runs.Open(player), diamonds));
        return Nothing.Here;
    }
}
