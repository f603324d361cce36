using Gloamfield.Shared.Schema;

namespace Gloamfield.Client.State;

// The growth funds.
public sealed partial class GlobalComponent
{
    public UserFrunds UserFrundsInfo { get; private set; } = new();
}
