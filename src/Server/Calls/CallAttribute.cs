namespace Gloamfield.Server.Calls;

/// <summary>The name under which clients ask for a call.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class CallAttribute(string name) : Attribute
{
    public string Name => name;

    /// <summary>
    /// Set for calls that only read: they are simply done again when they are sent again, and their answers need not be
    /// remembered. Such a call fails when it changes anything.
    /// </summary>
    public bool Reads { get; init; }

    /// <summary>Set for what only testers may do, on a server that is opened for them.</summary>
    public bool ForTesters { get; init; }
}
