using Gloamfield.Shared.Tables;
using static Gloamfield.Shared.Tables.TableDefine;

namespace Gloamfield.Shared.Rules;

/// <summary>The levels of gear are paid in gold and in drawings for its slot. Amounts are item id to count, gold first.</summary>
public sealed class GearLevels(DataTable<DREquipUpgradeCfg> levels, DataTable<DRItem> items)
{
    public DRItem DrawingFor(DREquipment gear) =>
        items.First(item => item.Type == (int)ItemType.EquipmentDrawing && item.Part == gear.Part);

    /// <summary>The price of the next level; none at the top.</summary>
    public Dictionary<int, int>? PriceOfNext(DREquipment gear, int level) => level < gear.MaxLevel && levels.Find(level) is { } row
        ? new() { [ItemIds.Gold] = row.UpGold, [DrawingFor(gear).Id] = row.UpDrawing }
        : null;

    /// <param name="owned">How much the player has of an item.</param>
    public bool CanRaise(DREquipment gear, int level, Func<int, long> owned) =>
        PriceOfNext(gear, level) is { } price && price.All(cost => owned(cost.Key) >= cost.Value);

    /// <summary>The level up to which the player can pay, and the price of all on the way there.</summary>
    /// <param name="owned">How much the player has of an item.</param>
    public (int Level, Dictionary<int, int> Price) Highest(DREquipment gear, int level, Func<int, long> owned)
    {
        var sum = new Dictionary<int, int>();
        for (; CanRaise(gear, level, item => owned(item) - sum.GetValueOrDefault(item)); level++)
        {
            foreach (var (item, count) in PriceOfNext(gear, level)!)
                sum[item] = sum.GetValueOrDefault(item) + count;
        }

        return (level, sum);
    }

    /// <summary>What comes back when gear loses its levels.</summary>
    public Dictionary<int, int> Refund(DREquipment gear, int level) => level > 1 && levels.Find(level) is { } row
        ? new() { [ItemIds.Gold] = row.DemoteGold, [DrawingFor(gear).Id] = row.DemoteDrawing }
        : [];
}
