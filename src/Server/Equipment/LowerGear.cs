namespace Gloamfield.Server.Equipment;

/// <summary>Takes gear back to the plain form of its colour and to level 1. Its materials come back as props.</summary>
public sealed class LowerGear() : Handler<string, InventoryEquip>(CallNames.rpc_down_grade_equip)
{
    public override InventoryEquip Handle(Player player, string uid)
    {
        var smithy = new Smithy(player);
        var (piece, row) = smithy.Gear(uid);
        Refuse.Unless(smithy.Merges.CanLower(row), err.NotAllowed);

        smithy.ResetLevel(piece);
        smithy.Return(smithy.Merges.PropsOfLowering(row));
        piece.Cid = row.DemoteEquipId;
        return piece;
    }
}
