/*
 * Turns the player's chests, boxes and spare pieces into the best equipment he can wear. Outfit
 * fixes the order: open first, wear the best, merge, and wear again, since a merge can yield
 * something better than what is worn. The steps share no fields; they read the bag and the worn
 * pieces from Global and change them through requests that the Sitting carries out. Charms come
 * last, after their own merge.
 */
using Gloamfield.Shared.Schema;

namespace Gloamfield.Balance.Course;

/// <summary>Opens chests, merges at once, and wears the best that comes of it.</summary>
internal sealed class Outfitter(Sitting game)
{
    private static GlobalComponent Global => ClientEntry.Global;

    public void Outfit()
    {
        OpenChests();
        OpenBoxes();
        WearGear(); // what is worn is the main piece of a merge
        game.Do(Global.AutoSynEquip());
        // The merge may have left better pieces in the bag, and the next step builds only on what
        // is worn.
        WearGear();
        MergeIntoWornGear();
        game.Do(Global.AutoSynAccessory());
        WearCharms();
    }

    /// <summary>The worn piece and what it takes from the bag; none while something is missing.</summary>
    private static string[]? MergeOf(EquipModel worn)
    {
        if (GlobalComponent.Merges.RecipeOf(worn.Table) is not { } recipe)
            return null;
        // One entry for each prop owned. Props go before pieces from the bag: a recipe for 3 with
        // 2 props and 4 fitting pieces takes both props and one piece.
        var props = Enumerable.Repeat($"{recipe.Prop?.Id}", Global.GetItemCount(recipe.Prop?.Id ?? 0));
        var pieces = Global.GetNoWearAllEquipData().Where(piece => recipe.Takes(piece.Table)).Select(static piece => piece.uid);
        var materials = props.Concat(pieces).Take(recipe.Count).ToList();
        // The worn piece leads the list, followed by exactly as many materials as the recipe asks
        // for.
        return materials.Count == recipe.Count ? [worn.uid, .. materials] : null;
    }

    /// <summary>Gear for the slot that is worst off, or else the first thing.</summary>
    private static int Choice(DRItem box) => new Drops(Utils.Table.Load<DRDrop>, static fault => Utils.Debugger.LogError(fault))
        .Yields(box.DropId).Select(static thing => thing.type)
        .MinBy(static id => Utils.Table.Load<DREquipment>(id) is { } gear ? WornInPlaceOf(gear)?.Table.QualityLevel ?? 0 : 0);

    private static EquipModel? WornInPlaceOf(DREquipment gear) => Global.GetWearPartEquipData((EquipPart)gear.Part);

    /// <summary>Every key, and all diamonds on the best of the plain chests.</summary>
    private void OpenChests()
    {
        if (!Global.FuncUnLock(Function.Shop))
            return;
        var chests = Utils.Table.LoadAll<DRShop>()
            .Where(static row => row is { IsShow: 1, Type: (int)StoreType.NormalSupplyBox or (int)StoreType.TimelessSupplyBox }).ToList();
        // The last plain chest in the table's order, or null if none is shown.
        var royal = chests.FindLast(static row => Global.GetChest(row).IsPlain);
        foreach (var row in chests)
        {
            // A chest opens for its own key item; only the royal one also opens for another
            // currency. Draws left, price and holdings are checked again before each single draw.
            game.While(
                () => Global.GetChest(row).DrawsLeft > 0 && Global.GetChestPrice(row, draws: 1) is var (item, count)
                    && (item == row.ItemId || row == royal) && Global.GetOwned(item) >= count,
                () => Global.GetChest(row).IsPlain
                    ? Global.PrcBuyNormalGacha(new ReqNormalGacha { ShopId = row.Id }, null)
                    : Global.PrcBuySuperGacha(new ReqSuperGacha { ShopId = row.Id, Count = 1 }, null));
        }
    }

    /// <summary>
    /// One box per request, always the first of a fresh list, until the list is empty.
    /// </summary>
    private void OpenBoxes() => game.While(static () => Global.GetOptionalItemBox().Count > 0, static () =>
    {
        var box = Global.GetOptionalItemBox()[0].Table!;
        return Global.RpcUsingItem(new ReqItemAction
        {
            Action = InventoryAction.ItemUsing, Item = new Item { ItemId = box.Id, Num = 1 }, Extra = $"{Choice(box)}",
        });
    });

    /// <summary>What he takes off gives its levels back.</summary>
    private void WearGear()
    {
        var bag = Global.GetNoWearAllEquipData();
        // Best first, by quality and then by Special. If pieces of quality 5 and 4 fit the same
        // slot, the 5 goes on and the 4 is then compared with it, which saves a needless change.
        foreach (var piece in bag.OrderByDescending(static piece => (piece.Table.QualityLevel, piece.Table.Special)))
        {
            if (piece.IsBetterThan(WornInPlaceOf(piece.Table)))
                game.Do(Global.RpcUseEquip(piece.uid, ""));
        }

        // The bag is asked for again, as it now holds the pieces just taken off.
        var raised = Global.GetNoWearAllEquipData().Where(static piece => piece.Level > 1);
        game.Each(raised, static piece => Global.RpcDownLevelEquip(piece.uid));
    }

    private void MergeIntoWornGear()
    {
        // Empty slots and pieces without a full set of materials drop out. The query runs anew
        // each round, so materials just used up aren't offered twice and a merged piece can be
        // merged again.
        var merges = Enum.GetValues<EquipPart>().Select(Global.GetWearPartEquipData).OfType<EquipModel>()
            .Select(MergeOf).OfType<string[]>();
        game.While(merges.Any, () => Global.RpcMergeEquip(merges.First()));
    }

    private void WearCharms()
    {
        // The dot is asked slot by slot as the loop goes on, so it sees the charms placed before.
        foreach (var slot in Enumerable.Range(1, CharmSlots.Count).Where(MainRedDotFunction.Instance.RaplaceAndEquipRedDot))
        {
            var fitting = Global.GetWearAccessory(slot) is { } worn
                ? Global.GetAccessoryReplaceList(worn)
                : Global.GetAccessoryEquipList(CharmSlots.TypeOf(slot));
            // Relies on the dot to mean that something fits: for an empty list MaxBy gives null
            // and this would throw.
            game.Do(Global.RpcUseAccessory(new() { [fitting.MaxBy(static charm => charm.Table.QualityLevel)!.uid] = slot }));
        }
    }
}
