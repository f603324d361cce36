namespace Gloamfield.Server.Equipment;

/// <summary>Takes gear back to level 1; all that its levels have cost comes back.</summary>
[Call(CallNames.rpc_down_level_equip)]
public sealed class ResetGear : ICall<string, InventoryEquip>
{
    public InventoryEquip Handle(Player player, string uid)
    {
        var smithy = new Smithy(player);
        var (piece, _) = smithy.Gear(uid);
        Refuse.If(piece.Lvl <= 1, err.NotAllowed);

        smithy.ResetLevel(piece);
        return piece;
    }
}
