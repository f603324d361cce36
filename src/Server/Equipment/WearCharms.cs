namespace Gloamfield.Server.Equipment;

/// <summary>Puts charms into slots, uid to slot; slot 0 takes one off. In the end no slot holds two, and no family is worn twice.</summary>
public sealed class WearCharms() : Handler<Dictionary<string, int>, Nothing>(CallNames.rpc_use_accessory)
{
    public override Nothing Handle(Player player, Dictionary<string, int> slots)
    {
        Refuse.If(slots.Count == 0, err.BadInput);
        var smithy = new Smithy(player);
        foreach (var (uid, slot) in slots)
        {
            var (piece, row) = smithy.Charm(uid);
            Refuse.Unless(slot is >= 0 and <= CharmSlots.Count, err.BadInput);
            Refuse.Unless(slot == 0 || CharmSlots.TypeOf(slot) == row.Type, err.NotAllowed);
            piece.Use = slot;
        }

        var worn = player.Inventory.Charms.Where(charm => charm.Piece.Use > 0).ToList();
        Refuse.If(worn.CountBy(charm => charm.Piece.Use).Any(slot => slot.Value > 1), err.NotAllowed);
        Refuse.If(worn.CountBy(charm => charm.Row.Group).Any(family => family.Value > 1), err.NotAllowed);
        return Nothing.Here;
    }
}
