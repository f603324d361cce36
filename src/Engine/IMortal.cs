using System.Diagnostics.CodeAnalysis;

namespace Gloamfield.Engine;

/// <summary>What can be destroyed while others still hold it: scene objects and their components.</summary>
public interface IMortal
{
    bool IsDestroyed { get; }
}

public static class Mortal
{
    /// <summary>Neither nothing nor destroyed.</summary>
    public static bool IsAlive([NotNullWhen(true)] this IMortal? mortal) => mortal is { IsDestroyed: false };
}
