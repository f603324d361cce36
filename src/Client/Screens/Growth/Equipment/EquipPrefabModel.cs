namespace Gloamfield.Client.Screens.Growth;

/// <summary>Something in the bag: a piece of gear, or a stack of items.</summary>
public sealed class EquipPrefabModel : RecyclerBaseModel
{
    public EquipPrefabModel(ItemModel item) => Item = item;

    /// <param name="worn">What the hero wears in its slot.</param>
    public EquipPrefabModel(EquipModel equip, EquipModel? worn) => (Equip, IsBetter) = (equip, equip.IsBetterThan(worn));

    public EquipModel? Equip { get; }

    public ItemModel? Item { get; }

    /// <summary>The hero should wear it.</summary>
    public bool IsBetter { get; }
}
