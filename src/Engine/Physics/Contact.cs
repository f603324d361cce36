using System.Numerics;

namespace Gloamfield.Engine.Physics;

/// <summary>How two solid colliders touch.</summary>
/// <param name="Point">The middle of the touching place.</param>
/// <param name="Normal">Straight out of the other collider, towards the own one: what bounces is reflected about it.</param>
public readonly record struct Contact(Vector2 Point, Vector2 Normal);
