using Gloamfield.Client.Battles.Actors;
using Gloamfield.Client.Battles.Weapons;
using Gloamfield.Engine.Physics;

namespace Gloamfield.Client.Battles.View.Decoration;

/// <summary>Hands the touches of a part with a body of its own to the shot or the effect that it belongs to.</summary>
public sealed class SubCollisionEvent : GameComponent, ITriggerEnter, ITriggerStay
{
    /// <summary>The nearest effect above, unless the template names one.</summary>
    public Effect? parentEff;

    private DamageCollision? _parent;

    public void OnTriggerEnter(Collider own, Collider other)
    {
        // A shot hears by itself of the colliders on its own object and on its body: it must not hit twice.
        if (_parent != null && _parent.Object != own.Object && _parent.Object != own.Body?.Object)
            _parent.OnTriggerEnter(own, other);
    }

    public void OnTriggerStay(Collider own, Collider other) => parentEff?.SubTriggerStay2D(other);

    protected override void OnWoken()
    {
        _parent = Object.GetAbove<DamageCollision>();
        parentEff ??= Object.GetAbove<Effect>();
    }
}
