using Gloamfield.Client.Util;
using Gloamfield.Shared.Tables;

namespace Gloamfield.Client.State;

// The player's heroes.
public sealed partial class GlobalComponent
{
    /// <summary>Another hero goes to battle.</summary>
    public Action? UpdateTopPrefabHead { get; set; }

    /// <summary>The hero that goes to battle.</summary>
    public DRRole GetBattleRole() => Utils.Table.Load<DRRole>(1)!;
}
