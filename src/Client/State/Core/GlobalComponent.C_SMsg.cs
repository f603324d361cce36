using Gloamfield.Shared.Schema.Protocol;

namespace Gloamfield.Client.State;

public sealed partial class GlobalComponent
{
    /// <summary>The names of all calls.</summary>
    public abstract class C_SMsg : CallNames;
}
