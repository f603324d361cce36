namespace Gloamfield.Client.State;

/// <summary>
/// Marks the operation of <see cref="GlobalComponent"/> that reads a feature's state. The game waits for all of them before its main
/// screen, and repeats them when the day turns or the connection is back. They take no arguments and give a task.
/// </summary>
/// <param name="order">Lower ones are sent first.</param>
[AttributeUsage(AttributeTargets.Method)]
public sealed class InitialRequestAttribute(int order) : Attribute
{
    public int Order => order;
}
