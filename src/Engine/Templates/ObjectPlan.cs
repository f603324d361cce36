namespace Gloamfield.Engine.Templates;

/// <summary>How to make one object of a template.</summary>
internal sealed class ObjectPlan(Type transformType, string name, int line)
{
    public Type TransformType { get; set; } = transformType;
    public string Name { get; set; } = name;
    public int Line { get; } = line;
    public string Tag { get; set; } = "";
    public int Layer { get; set; }
    public bool Active { get; set; } = true;
    public List<(Member Member, object? Value)> TransformValues { get; } = [];
    public List<ComponentPlan> Components { get; } = [];
    public List<ObjectPlan> Children { get; } = [];

    /// <summary>Is only there if something is in it, and gives way to an object of its name.</summary>
    public bool IsSlot { get; set; }

    /// <summary>The file that gave it its name.</summary>
    public string? NamedIn { get; set; }

    /// <summary>The place among all objects of its template, parents before children.</summary>
    public int Index { get; set; } = -1;

    /// <summary>Set when a component keeps this object as a template of its own instead of having it in the scene.</summary>
    public Template? AsTemplate { get; set; }

    public IEnumerable<ObjectPlan> WithAllBelow() => Children.SelectMany(static child => child.WithAllBelow()).Prepend(this);
}

/// <summary>How to make one component.</summary>
internal sealed class ComponentPlan(Type type, string file, int line)
{
    public Type Type { get; } = type;
    public string File { get; } = file;
    public int Line { get; } = line;
    public List<(Member Member, object? Value)> Values { get; } = [];
    public List<(Member Member, string Path)> Paths { get; } = [];
    public List<Binding> Bindings { get; } = [];
}
