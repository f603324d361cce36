using Gloamfield.Shared.Schema.Protocol;

namespace Gloamfield.Client.State;

public sealed partial class GlobalComponent
{
    /// <summary>All calls, by their names.</summary>
    public abstract class C_SMsg : CallNames;
}
