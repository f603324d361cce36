using Gloamfield.Client.Screens.Growth;

namespace Gloamfield.Client.Ui;

// Gear and charms.
public sealed partial class MainRedDotFunction
{
    /// <param name="type">0: something can be merged. 1: at one click. Otherwise also raised, or worn to advantage.</param>
    public bool EquipSynRedDot(int type) => type switch
    {
        0 => UISynthesis.AutoSynEquip(),
        1 => Global.IsSynEquip(isequip: true),
        _ => Global.GetWearAllEquipData().Exists(Global.CanUpLevel) || HasBetterGear() || EquipSynRedDot(0),
    };

    /// <param name="type">1: charms can be merged at one click. 2: at all. Below 1 also worn to advantage.</param>
    public bool AccessorySynRedDot(int type) => type switch
    {
        1 => Global.IsSynEquip(isequip: false),
        2 => Global.InspectAccessory().Count > 0,
        < 1 => AccessorySynRedDot(2) || Enumerable.Range(1, CharmSlots.Count).Any(RaplaceAndEquipRedDot),
        _ => false,
    };

    /// <summary>A slot, from 1, can be filled or get a charm of a better colour.</summary>
    public bool RaplaceAndEquipRedDot(int index) => Global.GetWearAccessory(index) is { } worn
        ? Global.GetAccessoryReplaceList(worn).Exists(charm => charm.Table.Quality > worn.Table.Quality)
        : Global.GetAccessoryEquipList(CharmSlots.TypeOf(index)).Count > 0;

    private static bool HasBetterGear()
    {
        var worn = Global.GetWearAllEquipData();
        return Global.GetNoWearAllEquipData().Exists(piece => piece.IsBetterThan(worn.Find(other => other.Table.Part == piece.Table.Part)));
    }
}
