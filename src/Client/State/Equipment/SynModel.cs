namespace Gloamfield.Client.State;

/// <summary>What lies in a slot of a merge: gear, one prop of a stack, or a charm.</summary>
/// <param name="index">Which prop of its stack it is.</param>
public sealed record SynModel(EquipModel? equip = null, DRItem? item = null, int index = -1, AccessoryModel? accessory = null)
{
    /// <summary>What the server knows it by.</summary>
    public string Name => equip?.uid ?? accessory?.uid ?? $"{item?.Id}";

    /// <summary>Also after the server has sent the piece anew.</summary>
    public bool IsSame(SynModel? other) => other != null && other.index == index && other.Name == Name;
}
