/*
 * Maps the short class names that content uses to types, collected once by reflection from the
 * engine's and the given assemblies.
 */
using System.Reflection;
using Gloamfield.Engine.Scenes;

namespace Gloamfield.Engine.Templates;

/// <summary>The classes that content may name: transforms (and with them objects), components and data assets.</summary>
internal sealed class TypeCatalog
{
    private readonly Dictionary<string, Type> _types = new() { ["Object"] = typeof(Transform) };

    public TypeCatalog(IEnumerable<Assembly> assemblies)
    {
        // Without Distinct, an engine assembly that is also given would make its classes collide
        // with themselves.
        foreach (var type in assemblies.Prepend(typeof(TypeCatalog).Assembly).Distinct().SelectMany(assembly => assembly.GetTypes()))
        {
            if (type.IsAbstract || type.IsGenericTypeDefinition || !IsForContent(type))
                continue;
            // Classes without a public parameterless constructor are left out, since content
            // couldn't make them.
            if (type.GetConstructor(Type.EmptyTypes) != null && !_types.TryAdd(type.Name, type))
                throw new InvalidOperationException($"content can't tell {type.FullName} from {_types[type.Name].FullName}: rename one");
        }
    }

    public Type? Find(string name) => _types.GetValueOrDefault(name);

    /// <summary>
    /// Transform itself is excluded: it goes by "Object".
    /// </summary>
    private static bool IsForContent(Type type) =>
        type.IsAssignableTo(typeof(Component)) || type.IsSubclassOf(typeof(Transform)) || type.IsAssignableTo(typeof(DataAsset));
}
