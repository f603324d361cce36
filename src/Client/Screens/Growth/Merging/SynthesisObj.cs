using Gloamfield.Engine.Motion;

namespace Gloamfield.Client.Screens.Growth;

/// <summary>Shows in a cell what goes into a merge, or what comes of it.</summary>
public static class SynthesisObj
{
    private const float FlightSeconds = 0.3f;

    public static void SetSynStuffData(this ItemCommonPrefab cell, SynModel stuff)
    {
        if (stuff.equip != null)
            cell.Show(stuff.equip);
        else if (stuff.accessory != null)
            cell.UpdateAccessoryData(stuff.accessory.Table);
        else
            cell.UpdateItemData(stuff.item!, 1, isshowCount: false);
    }

    /// <summary>The next better form of a main piece. Gear keeps its level.</summary>
    public static void SetSynResultData(this ItemCommonPrefab cell, SynModel main)
    {
        if (main.equip is not { } gear)
        {
            cell.UpdateAccessoryData(Utils.Table.Load<DRAccessory>(main.accessory!.Table.CompositeResults)!);
            return;
        }

        cell.UpdateEquipData(Utils.Table.Load<DREquipment>(gear.Table.CompositeResults)!);
        cell.SetLevel(gear.Level);
    }

    /// <summary>What the cell shows comes flying from a place on the screen.</summary>
    public static void FlyFrom(this ItemCommonPrefab cell, Vector2 start, float slower = 1)
    {
        cell.Stage.Tweens.Kill(cell, nameof(FlyFrom));
        cell.Stage.Tweens.Value(1, 0, FlightSeconds * slower, left => cell.drawing.Offset = cell.Transform.ToLocal(start) * left)
            .Ease(Ease.OutCubic).InRealTime().OwnedBy(cell).Named(nameof(FlyFrom));
    }
}
