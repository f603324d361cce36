using Gloamfield.Shared.Schema;

namespace Gloamfield.Client.State;

/// <summary>A charm.</summary>
/// <param name="save">What the server says of it; none for one that the player does not own.</param>
public sealed class AccessoryModel(DRAccessory table, InventoryEquip? save = null)
    : PieceModel(save?.Uid ?? GetUID(), EquipEffState.Of(table.Quality, table.QualitySkill, table.EquipmentEff))
{
    public const int Attack = 0;
    public const int Health = 1;

    public DRAccessory Table => table;

    /// <summary>The slot that it is worn in, from 1; -1 in the bag.</summary>
    public int EquipIndex { get; private set; } = save is { Use: > 0 } ? save.Use : -1;

    public override bool IsEquip => EquipIndex >= 0;

    public override int Atk => table.Type == Attack ? table.Add : 0;

    public override int Hp => table.Type == Health ? table.Add : 0;

    /// <summary>Shows it in another slot. What the hero wears is the server's to say.</summary>
    public void ChangeEquipIndex(int index) => EquipIndex = index;
}
