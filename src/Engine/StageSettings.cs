using System.Reflection;
using Gloamfield.Engine.Graphics;

namespace Gloamfield.Engine;

/// <summary>What a stage needs to know before it begins.</summary>
public sealed record StageSettings
{
    /// <summary>The folder of templates, data, pictures and sounds.</summary>
    public string ContentFolder { get; init; } = "content";

    /// <summary>The game's own component and data classes that templates may name.</summary>
    public IReadOnlyList<Assembly> Assemblies { get; init; } = [];

    public Layers Layers { get; init; } = new("Default");

    public SortingLayers SortingLayers { get; init; } = new("Default");

    /// <summary>The same seed and the same input give the same game.</summary>
    public int Seed { get; init; } = Environment.TickCount;
}
