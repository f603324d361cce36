using Gloamfield.Shared.Schema;

namespace Gloamfield.Reserve.Data;

/// <summary>A piece of equipment as the server keeps it, with its row.</summary>
public sealed record InventoryEquipWrap(InventoryEquip save)
{
    public DREquipment? conf { get; } = Utils.Table.Load<DREquipment>(save.Cid);
}

/// <summary>An amount of an item, with its row.</summary>
public sealed record InventoryItemWrap(int cid, long amount)
{
    public DRItem? conf { get; } = Utils.Table.Load<DRItem>(cid);
}
