namespace Gloamfield.Server.Equipment;

/// <summary>Puts gear on and takes gear off. What is put on always takes the place of what was worn in its slot.</summary>
public sealed class WearGear() : Handler<WearRequest, Nothing>(CallNames.rpc_use_equip)
{
    public override Nothing Handle(Player player, WearRequest request)
    {
        Refuse.If(request.Use == request.Unuse, err.BadInput);
        var smithy = new Smithy(player);
        if (request.Unuse != "")
            smithy.Gear(request.Unuse).Piece.Use = 0;
        if (request.Use == "")
            return Nothing.Here;

        var (chosen, row) = smithy.Gear(request.Use);
        foreach (var (piece, _) in player.Inventory.Gear.Where(owned => owned.Row.Part == row.Part))
            piece.Use = piece.Uid == chosen.Uid ? 1 : 0;
        return Nothing.Here;
    }
}
