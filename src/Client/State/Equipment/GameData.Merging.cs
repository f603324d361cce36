namespace Gloamfield.Client.State;

public sealed partial class GameData
{
    /// <summary>What is chosen for a merge: the main piece, then the materials.</summary>
    public SynModel?[] CurSynEquip { get; } = new SynModel?[3];

    /// <summary>Everything is being merged at one click: screens hear of it when it is over.</summary>
    public bool IsAutoSyn { get; set; }

    /// <summary>Item id to count of what the last merge of gear gave back, until it is shown.</summary>
    public Dictionary<int, int> EquipReturnItem { get; } = [];
}
