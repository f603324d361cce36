/*
 * Works through every gear or charm row that can merge, in order of quality and then id, and
 * merges as many owned pieces as the copies and the limit for one call allow. Smithy does each
 * merge and keeps the report, whose length also serves as the count against that limit.
 */
namespace Gloamfield.Server.Equipment;

/// <summary>Merges all copies of lesser gear or charms, the least first, so that what comes of them merges on.</summary>
public sealed class MergeAll() : Handler<int, RetOnekeyMergeEquip>(CallNames.rpc_onekey_merge_equip)
{
    public override RetOnekeyMergeEquip Handle(Player player, int kind)
    {
        Refuse.Unless(kind is Merges.AllGear or Merges.AllCharms, err.BadInput);
        var smithy = new Smithy(player);
        var limit = player.Tables.Constant(kind == Merges.AllGear ? consts.EquipOnekeyMergeCount : consts.RelicsOnekeyMergeCount);
        // Rows that need no copies are left out; Chunk below would throw on 0. The inventory is
        // searched anew for each row, so results of earlier merges are found here.
        foreach (var (_, id, copies, result) in Steps(player.Tables, smithy.Merges, kind).Where(step => step.Copies > 0).Order())
        {
            // What is worn or raised becomes a main piece; the plainest are used up.
            var owned = player.Inventory.All.Where(piece => piece.Cid == id)
                .OrderByDescending(piece => piece.Use).ThenByDescending(piece => piece.Lvl).ToList();
            // Each merge uses one main piece and its copies: 7 owned with 2 copies give 7 / 3 = 2
            // merges. The first 2 become main pieces, the last 4 are used up in pairs, and 1 in
            // between is left.
            var merges = Math.Min(owned.Count / (1 + copies), limit - smithy.Report.Equips.Count);
            foreach (var (main, materials) in owned.Take(merges).Zip(owned.TakeLast(merges * copies).Chunk(copies)))
                smithy.Merge(main, result, materials);
        }

        // A piece made early may have been used up by a later merge or have merged again.
        // Intersect drops those no longer owned and names each of the others once.
        return new RetOnekeyMergeEquip
        {
            Equips = { smithy.Report.Equips.Intersect(player.Inventory.All) },
            ChangeWallets = { smithy.Report.ChangeWallets },
        };
    }

    private static IEnumerable<(int Quality, int Id, int Copies, int Result)> Steps(GameTables tables, Merges merges, int kind) =>
        kind == Merges.AllGear
            ? tables.All<DREquipment>().Select(row => (row.Quality, row.Id, merges.CopiesAtOneClick(row), row.CompositeResults))
            : tables.All<DRAccessory>().Select(row => (row.Quality, row.Id, merges.CopiesAtOneClick(row), row.CompositeResults));
}
