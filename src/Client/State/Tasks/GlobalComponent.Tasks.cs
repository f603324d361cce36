using Gloamfield.Shared.Schema;

namespace Gloamfield.Client.State;

// Tasks and achievements.
public sealed partial class GlobalComponent
{
    public TaskInfo TaskInfo { get; private set; } = new();
}
