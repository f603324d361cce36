using static Gloamfield.Shared.Tables.TableDefine;

namespace Gloamfield.Server.Testers;

/// <summary>Empties the bag but for one piece: the worn weapon, or else the oldest gear.</summary>
public sealed class RemovePieces() : Handler<Nothing, Nothing>(CallNames.rpc_del_equip)
{
    public override Nothing Handle(Player player, Nothing request)
    {
        var gear = player.Inventory.Gear.ToList();
        var kept = gear.Find(owned => owned is { Piece.Use: > 0, Row.Part: (int)EquipPart.Weapon }).Piece ?? gear.FirstOrDefault().Piece;
        foreach (var piece in player.Inventory.All.Where(piece => piece != kept).ToList())
            player.Inventory.Remove(piece);
        return Nothing.Here;
    }
}
