using System.Numerics;
using Gloamfield.Engine.Scenes;
using Gloamfield.Engine.Time;

namespace Gloamfield.Engine.Physics;

/// <summary>
/// Carries what is seen of a body. Physics steps are longer than those of the game, so that the body itself rests in every sixth
/// one; this follows it evenly, at most one physics step behind. For what the camera follows: there the eye notices.
/// </summary>
public sealed class Glide : Component
{
    private const float Leap = 1; // units in one physics step: it was put there and did not walk

    private Body _body = null!;
    private Vector2 _before;

    protected internal override void OnWoken()
    {
        _body = Object.GetAbove<Body>() ?? throw new InvalidOperationException($"{this} has no body to follow");
        _before = _body.Transform.Position;
    }

    protected internal override void OnPhysicsStep(float seconds) => _before = _body.Transform.Position;

    protected internal override void OnUpdated(float seconds)
    {
        var now = _body.Transform.Position;
        var isWalking = Vector2.DistanceSquared(_before, now) < Leap * Leap;
        Transform.Position = isWalking ? Vector2.Lerp(_before, now, Stage.Clock.SincePhysics / Clock.PhysicsStep) : now;
    }
}
