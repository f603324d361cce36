/*
 * Checks the named charms against the number of copies that the main one's row needs, then has
 * Smithy merge them.
 */
namespace Gloamfield.Server.Equipment;

/// <summary>Merges a charm with its copies. The request is their uids, the main one first.</summary>
public sealed class MergeCharms() : Handler<string[], InventoryEquip>(CallNames.rpc_merge_accessory)
{
    public override InventoryEquip Handle(Player player, string[] uids)
    {
        // A repeated uid is refused, or one charm could count as several copies or as its own
        // material.
        Refuse.If(uids is [] || uids.Distinct().Count() < uids.Length, err.BadInput);
        var smithy = new Smithy(player);
        var (main, row) = smithy.Charm(uids[0]);
        var copies = uids.Skip(1).Select(uid => player.Inventory[uid]).ToList();
        var needed = smithy.Merges.CopiesFor(row);
        Refuse.If(needed == 0, err.NotAllowed);
        Refuse.Unless(copies.Count == needed && copies.All(copy => copy.Cid == main.Cid), err.BadInput);

        smithy.Merge(main, row.CompositeResults, copies);
        return main;
    }
}
