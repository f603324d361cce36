using Gloamfield.Client.Util;
using Gloamfield.Shared.Tables;
using static Gloamfield.Shared.Tables.TableDefine;

namespace Gloamfield.Client.State;

// Gear and charms.
public sealed partial class GlobalComponent
{
    /// <summary>Ids of the equipment that is worn.</summary>
    public Dictionary<EquipPart, int> WornEquipment { get; } = [];

    /// <summary>Ids of the accessories that are worn.</summary>
    public List<int> WornAccessories { get; } = [];

    /// <summary>What the player wears in a slot.</summary>
    public DREquipment? GetWearPartEquipData(EquipPart part) => Utils.Table.Load<DREquipment>(WornEquipment.GetValueOrDefault(part));

    /// <summary>A worn charm that is good enough to strengthen a weapon of the battle.</summary>
    public AccessoryModel? GetWeaponAccessory(int id) =>
        GetAllAccessoryEquipList().Find(charm => charm.Table.Quality >= (int)Quality.Purple && charm.Table.WeaponID.Contains(id));

    public List<EquipModel> GetServerEquipList() => GetWearAllEquipData();

    public List<AccessoryModel> GetServerAccessoryList() => GetAllAccessoryEquipList();

    public List<EquipModel> GetWearAllEquipData() =>
        [.. WornEquipment.Values.Select(Utils.Table.Load<DREquipment>).OfType<DREquipment>().Select(static row => new EquipModel(row))];

    public List<AccessoryModel> GetAllAccessoryEquipList() =>
        [.. WornAccessories.Select(Utils.Table.Load<DRAccessory>).OfType<DRAccessory>().Select(static row => new AccessoryModel(row))];
}
