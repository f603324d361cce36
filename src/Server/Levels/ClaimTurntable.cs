namespace Gloamfield.Server.Levels;

/// <summary>
/// Pays what the diamond turntable of a battle showed. Beyond its limits it gives nothing, but does not refuse: the player
/// could not leave the turntable.
/// </summary>
public sealed class ClaimTurntable() : Handler<int, Nothing>(CallNames.RpcLevelDiamondTurntable)
{
    private const int FirstChest = 4; // seconds of battle before which nobody has opened one

    public override Nothing Handle(Player player, int diamonds)
    {
        Refuse.If(diamonds < 0, err.BadInput);
        var run = Runs.Open(player);
        var timesADay = player.Tables.Constant(consts.DiamondTurntableDailyTimes) + player.Perks.Times(Perk.DiamondBoxCount);
        if (run.TurntablePaid || Referee.Longest(player, run) < FirstChest || !player.Videos.TryUse(nameof(ClaimTurntable), timesADay))
            return Nothing.Here;

        run.TurntablePaid = true;
        player.Goods.GrantQuietly(ItemIds.Diamonds, Math.Min(diamonds, player.Tables.Constant(consts.DiamondTurntableMax)));
        return Nothing.Here;
    }
}
