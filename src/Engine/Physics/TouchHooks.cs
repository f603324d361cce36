namespace Gloamfield.Engine.Physics;

/// <summary>Which of the touch handlers a component class has.</summary>
[Flags]
internal enum TouchHooks : byte
{
    None = 0,
    TriggerEnter = 1,
    TriggerStay = 2,
    TriggerExit = 4,
    CollisionEnter = 8,
    CollisionStay = 16,
    CollisionExit = 32,

    OfTriggers = TriggerEnter | TriggerStay | TriggerExit,
    OfSolids = CollisionEnter | CollisionStay | CollisionExit,
    Exits = TriggerExit | CollisionExit,
}

internal static class TouchHookSearch
{
    public static TouchHooks Of(Type type) =>
        Has<ITriggerEnter>(type, TouchHooks.TriggerEnter) | Has<ITriggerStay>(type, TouchHooks.TriggerStay)
        | Has<ITriggerExit>(type, TouchHooks.TriggerExit) | Has<ICollisionEnter>(type, TouchHooks.CollisionEnter)
        | Has<ICollisionStay>(type, TouchHooks.CollisionStay) | Has<ICollisionExit>(type, TouchHooks.CollisionExit);

    private static TouchHooks Has<T>(Type type, TouchHooks hook) => type.IsAssignableTo(typeof(T)) ? hook : TouchHooks.None;
}
