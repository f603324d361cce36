namespace Gloamfield.Server.Equipment;

/// <summary>The steps that the calls about gear and charms share.</summary>
public sealed class Smithy(Player player)
{
    public Merges Merges { get; } =
        new(player.Tables.All<DREquipComposite>(), player.Tables.All<DRAccessoryComposite>(), player.Tables.All<DRItem>());

    public GearLevels Levels { get; } = new(player.Tables.All<DREquipUpgradeCfg>(), player.Tables.All<DRItem>());

    /// <summary>What the merges of this call have made and given back.</summary>
    public RetOnekeyMergeEquip Report { get; } = new();

    /// <summary>The gear that a request names. Refuses the call when it is not his, or a charm.</summary>
    public (InventoryEquip Piece, DREquipment Row) Gear(string uid) => Owned<DREquipment>(uid);

    /// <summary>The charm that a request names. Refuses the call when it is not his, or gear.</summary>
    public (InventoryEquip Piece, DRAccessory Row) Charm(string uid) => Owned<DRAccessory>(uid);

    /// <summary>Takes gear back to level 1 and returns all that its levels have cost.</summary>
    public void ResetLevel(InventoryEquip piece)
    {
        Return(Levels.Refund(player.Tables.Row<DREquipment>(piece.Cid), piece.Lvl));
        piece.Lvl = 1;
    }

    public void Return(Dictionary<int, int> items)
    {
        foreach (var (item, count) in items)
        {
            player.Goods.Refund(item, count);
            Report.ChangeWallets[Wallet.Key(item)] = Report.ChangeWallets.GetValueOrDefault(Wallet.Key(item)) + count;
        }
    }

    /// <summary>The main piece keeps its uid and level, becomes the result, and is worn if any of them was.</summary>
    public void Merge(InventoryEquip main, int result, IEnumerable<InventoryEquip> materials)
    {
        var isGear = ItemIds.IsEquipment(result);
        foreach (var material in materials)
        {
            if (isGear)
                ResetLevel(material);
            main.Use = Math.Max(main.Use, material.Use);
            player.Inventory.Remove(material);
        }

        main.Cid = result;
        Report.Equips.Add(main);
        player.Progress.Raise(isGear ? TaskMainType.MergeEquipCount : TaskMainType.MergeRelicsCount);
    }

    private (InventoryEquip, T) Owned<T>(string uid)
        where T : GameDataRowBase, new() => (player.Inventory[uid], player.Tables.Row<T>(player.Inventory[uid].Cid));
}
