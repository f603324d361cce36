using System.Collections.Concurrent;
using Microsoft.Extensions.DependencyInjection;

namespace Gloamfield.Server;

/// <summary>
/// Finds the game's classes by what they implement, so that no feature has to be entered in a list or known to another.
/// Each class is made once, with whatever its constructor asks for, and serves all players: it keeps nothing of one.
/// </summary>
public sealed class Features(IServiceProvider services, ServerOptions options)
{
    private readonly ConcurrentDictionary<Type, object> _instances = [];
    private readonly ConcurrentDictionary<Type, object> _byInterface = [];

    /// <summary>In the order of their names, which is the order in which they are asked.</summary>
    public IReadOnlyList<Type> Classes { get; } =
    [
        .. options.Calls.SelectMany(assembly => assembly.GetTypes())
            .Where(type => type is { IsClass: true, IsAbstract: false, ContainsGenericParameters: false })
            .OrderBy(type => type.FullName, StringComparer.Ordinal),
    ];

    public IReadOnlyList<T> All<T>() =>
        (T[])_byInterface.GetOrAdd(typeof(T), wanted => Classes.Where(wanted.IsAssignableFrom).Select(Instance).Cast<T>().ToArray());

    public object Instance(Type type) => _instances.GetOrAdd(type, _ => ActivatorUtilities.CreateInstance(services, type));
}
