using Gloamfield.Shared.Schema;

namespace Gloamfield.Client.State;

// The talent tree.
public sealed partial class GlobalComponent
{
    /// <summary>How far the talents are unlocked.</summary>
    public EvolveData _EvolveInfo { get; private set; } = new();
}
