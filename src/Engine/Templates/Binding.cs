using Gloamfield.Engine.Scenes;

namespace Gloamfield.Engine.Templates;

/// <summary>A field that refers to an object, a component or, for a list, several of them in the same template.</summary>
internal sealed class Binding(Member member, IReadOnlyList<ObjectPlan> targets)
{
    /// <summary>Objects, transforms, components, and arrays or lists of them.</summary>
    public static bool IsReference(Type type)
    {
        var one = ElementOf(type) ?? type;
        return one == typeof(SceneObject) || one == typeof(Template)
            || one.IsAssignableTo(typeof(Transform)) || one.IsAssignableTo(typeof(Component));
    }

    /// <summary>What an array or list holds; none for anything else.</summary>
    public static Type? ElementOf(Type type) =>
        type.IsArray ? type.GetElementType()
        : type.IsGenericType && type.GetGenericTypeDefinition() == typeof(List<>) ? type.GetGenericArguments()[0]
        : null;

    /// <summary>Makes an array or list of that type, each entry by its number.</summary>
    public static object MakeList(Type type, int count, Func<int, object?> entry)
    {
        var all = Array.CreateInstance(ElementOf(type)!, count);
        for (var i = 0; i < count; i++)
            all.SetValue(entry(i), i);
        return type.IsArray ? all : Activator.CreateInstance(type, all)!;
    }

    /// <summary>Whether an object made by this plan can stand in a field of that type.</summary>
    public static bool Fits(ObjectPlan plan, Type type)
    {
        if (type == typeof(SceneObject) || type == typeof(Template))
            return true;
        return type.IsAssignableTo(typeof(Transform))
            ? plan.TransformType.IsAssignableTo(type)
            : plan.Components.Exists(component => component.Type.IsAssignableTo(type));
    }

    /// <summary>The field's name, if it refers to one of these objects as if that stood in the scene.</summary>
    public string? NameIfItNeeds(HashSet<ObjectPlan> objects) =>
        (ElementOf(member.Type) ?? member.Type) != typeof(Template) && targets.Any(objects.Contains) ? member.Name : null;

    public void Apply(Component owner, SceneObject[] made)
    {
        member.Set(owner, ElementOf(member.Type) is { } element
            ? MakeList(member.Type, targets.Count, i => Pick(targets[i], element, made))
            : Pick(targets[0], member.Type, made));
    }

    private static object Pick(ObjectPlan target, Type type, SceneObject[] made)
    {
        if (type == typeof(Template))
            return target.AsTemplate!;
        var thing = made[target.Index];
        if (type == typeof(SceneObject))
            return thing;
        if (type.IsAssignableTo(typeof(Transform)))
            return thing.Transform;
        foreach (var component in thing.Components)
        {
            if (type.IsInstanceOfType(component))
                return component;
        }

        throw new InvalidOperationException($"{thing} has no {type.Name}");
    }
}
