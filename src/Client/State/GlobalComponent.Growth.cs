using Gloamfield.Client.Util;
using Gloamfield.Shared.Schema;
using Gloamfield.Shared.Tables;

namespace Gloamfield.Client.State;

// What makes the hero stronger for good. The hero's model sums it up.
public sealed partial class GlobalComponent
{
    /// <summary>Something that screens show of the hero has changed.</summary>
    public static event Action? UIRefreshEvent;

    /// <summary>Ids of the accessories that are worn.</summary>
    public List<int> WornAccessories { get; } = [];

    /// <summary>How far the talents are unlocked.</summary>
    public EvolveData EvolveInfo { get; set; } = new();

    /// <summary>Key talents that videos have unlocked.</summary>
    public List<int> Privileges { get; } = [];

    public void RefreshUI() => UIRefreshEvent?.Invoke();

    public List<EquipModel> GetWearAllEquipData() =>
        [.. WornEquipment.Values.Select(Utils.Table.Load<DREquipment>).OfType<DREquipment>().Select(static row => new EquipModel(row))];

    public List<AccessoryModel> GetAllAccessoryEquipList() =>
        [.. WornAccessories.Select(Utils.Table.Load<DRAccessory>).OfType<DRAccessory>().Select(static row => new AccessoryModel(row))];

    /// <summary>What all pets together add, by attribute.</summary>
    public Dictionary<int, int> GetBattlePetAdd() => [];

    /// <summary>Ids of the effects that pets grant.</summary>
    public List<int> GetPetEffect() => [];
}
