using System.Numerics;

namespace Gloamfield.Engine.Physics;

/// <summary>What a ray met first; all empty when it met nothing.</summary>
/// <param name="Normal">Straight out of the collider's surface, against the ray.</param>
public readonly record struct RayHit(Collider? Collider, Vector2 Point, Vector2 Normal, float Distance);
