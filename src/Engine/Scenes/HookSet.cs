/*
 * Finds out by reflection which repeated hooks a component class overrides and which touch
 * interfaces it implements, and keeps the answer per type. SceneObject.Attach asks through For and
 * stores the result on the component, so later instances of the class skip the reflection.
 */
using System.Collections.Concurrent;
using System.Reflection;
using Gloamfield.Engine.Physics;

namespace Gloamfield.Engine.Scenes;

/// <summary>Which of the repeated hooks a component class overrides, found out once per class.</summary>
internal sealed record HookSet(bool Starts, bool Updates, bool LateUpdates, bool StepsPhysics, TouchHooks Touches)
{
    private static readonly ConcurrentDictionary<Type, HookSet> Known = new();

    public static HookSet For(Type type) => Known.GetOrAdd(type, static type => new HookSet(
        Overrides(type, nameof(Component.OnStarted)),
        Overrides(type, nameof(Component.OnUpdated)),
        Overrides(type, nameof(Component.OnLateUpdated)),
        Overrides(type, nameof(Component.OnPhysicsStep)),
        TouchesOf(type)));

    private static TouchHooks TouchesOf(Type type)
    {
        return Has<ITriggerEnter>(TouchHooks.TriggerEnter)
            | Has<ITriggerStay>(TouchHooks.TriggerStay)
            | Has<ITriggerExit>(TouchHooks.TriggerExit)
            | Has<ICollisionEnter>(TouchHooks.CollisionEnter)
            | Has<ICollisionStay>(TouchHooks.CollisionStay)
            | Has<ICollisionExit>(TouchHooks.CollisionExit);

        TouchHooks Has<T>(TouchHooks hook) => type.IsAssignableTo(typeof(T)) ? hook : TouchHooks.None;
    }

    private static bool Overrides(Type type, string hook)
    {
        // Comparing the base definition as well as the name passes over overloads and hiding
        // methods that only share the name. First throws if Component has no such method.
        var method = type.GetMethods(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic)
            .First(method => method.Name == hook && method.GetBaseDefinition().DeclaringType == typeof(Component));
        // An override inherited from a class between Component and this type counts too.
        return method.DeclaringType != typeof(Component);
    }
}
