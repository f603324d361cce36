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
