using Gloamfield.Client.Util;
using Gloamfield.Shared.Tables;

namespace Gloamfield.Client.State;

// The player's heroes.
public sealed partial class GlobalComponent
{
    /// <summary>The hero that goes to battle.</summary>
    public DRRole GetBattleRole() => Utils.Table.Load<DRRole>(1)!;
}
