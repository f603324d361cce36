namespace Gloamfield.Server.Equipment;

/// <summary>Raises gear by a level, or by as many as the player can pay. The request is its uid, then "True" for the latter.</summary>
public sealed class RaiseGear() : Handler<string[], InventoryEquip>(CallNames.rpc_up_level_equip)
{
    public override InventoryEquip Handle(Player player, string[] request)
    {
        Refuse.Unless(request is [_, "True" or "False"], err.BadInput);
        var smithy = new Smithy(player);
        var (piece, row) = smithy.Gear(request[0]);
        do
        {
            player.Goods.Take(smithy.Levels.PriceOfNext(row, piece.Lvl) ?? throw new CallRefused(err.NotAllowed));
            player.Progress.Raise(TaskMainType.UpLevelEquipCount);
            piece.Lvl++;
        }
        while (request[1] == "True" && smithy.Levels.CanRaise(row, piece.Lvl, item => player.Wallet[item]));
        return piece;
    }
}
