namespace Gloamfield.Server.Equipment;

/// <summary>Takes gear back to level 1; all that its levels have cost comes back.</summary>
public sealed class ResetGear() : Handler<string, InventoryEquip>(CallNames.rpc_down_level_equip)
{
    public override InventoryEquip Handle(Player player, string uid)
    {
        var smithy = new Smithy(player);
        var (piece, _) = smithy.Gear(uid);
        Refuse.If(piece.Lvl <= 1, err.NotAllowed);

        smithy.ResetLevel(piece);
        return piece;
    }
}
