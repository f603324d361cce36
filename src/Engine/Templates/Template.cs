using Gloamfield.Engine.Scenes;

namespace Gloamfield.Engine.Templates;

/// <summary>An object with all below it, read once from a file and made as often as wanted.</summary>
public sealed class Template
{
    private readonly Lazy<ObjectPlan> _root;
    private int _count;

    internal Template(string name, Func<ObjectPlan> read)
    {
        Name = name;
        _root = new Lazy<ObjectPlan>(() =>
        {
            var root = read();
            Number(root);
            return root;
        }, LazyThreadSafetyMode.PublicationOnly); // a failure is not remembered: the player may try again
    }

    /// <summary>The file's name within the content, without its ending.</summary>
    public string Name { get; }

    /// <summary>Whether the made object will carry such a component, or have such a transform; nothing is made for the answer.</summary>
    public bool Has<T>() =>
        _root.Value.TransformType.IsAssignableTo(typeof(T))
        || _root.Value.Components.Exists(component => component.Type.IsAssignableTo(typeof(T)));

    /// <summary>Reads the file now; otherwise the first use does.</summary>
    public void Load() => _ = _root.Value;

    public SceneObject Create(Stage stage) => Create(stage, null);

    public SceneObject Create(SceneObject parent) => Create(parent.Stage, parent);

    /// <summary>Makes the object and returns its component of a class that it must have.</summary>
    public T Create<T>(SceneObject parent) where T : class =>
        Create(parent).Get<T>() ?? throw new ContentException(Name, _root.Value.Line, $"the template needs a {typeof(T).Name}");

    private SceneObject Create(Stage stage, SceneObject? parent)
    {
        var root = _root.Value;
        var made = new SceneObject[_count];
        var thing = Make(root, stage, parent, made);
        Bind(root, made);
        thing.Template = this;
        thing.Wake();
        return thing;
    }

    private static SceneObject Make(ObjectPlan plan, Stage stage, SceneObject? parent, SceneObject[] made)
    {
        var transform = (Transform)Activator.CreateInstance(plan.TransformType)!;
        var thing = new SceneObject(stage, plan.Name, parent, transform, isAwake: false) { Tag = plan.Tag, Layer = plan.Layer };
        thing.PresetActive(plan.Active);
        made[plan.Index] = thing;
        foreach (var (member, value) in plan.TransformValues)
            member.Set(transform, value);
        foreach (var componentPlan in plan.Components)
        {
            var component = (Component)Activator.CreateInstance(componentPlan.Type)!;
            thing.Attach(component);
            foreach (var (member, value) in componentPlan.Values)
                member.Set(component, value);
        }

        foreach (var child in plan.Children)
        {
            if (child.AsTemplate == null)
                Make(child, stage, thing, made);
        }

        return thing;
    }

    private static void Bind(ObjectPlan plan, SceneObject[] made)
    {
        var components = made[plan.Index].Components;
        for (var i = 0; i < plan.Components.Count; i++)
        {
            foreach (var binding in plan.Components[i].Bindings)
                binding.Apply(components[i], made);
        }

        foreach (var child in plan.Children)
        {
            if (child.AsTemplate == null)
                Bind(child, made);
        }
    }

    private void Number(ObjectPlan plan)
    {
        plan.Index = _count++;
        foreach (var child in plan.Children)
        {
            if (child.AsTemplate == null)
                Number(child);
            else
                child.AsTemplate.Load();
        }
    }
}
