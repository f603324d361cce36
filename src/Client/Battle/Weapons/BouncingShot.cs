using System.Numerics;
using Gloamfield.Client.Util;
using Gloamfield.Engine.Physics;

namespace Gloamfield.Client.Battle.Weapons;

/// <summary>A shot that walls, fences and scenery throw back. Hits don't end it.</summary>
public abstract class BouncingShot : DamageCollision
{
    private const float FarLook = 10; // units: out of view it turns back at any wall that lies ahead

    private Body _rb = null!;

    /// <summary>Of length 1.</summary>
    protected Vector2 Towards { get; set; }

    /// <summary>How near a wall must be, in units.</summary>
    protected virtual float LookAhead => 0.7f;

    protected bool IsInView => Battle.Instance.PointInView(WPosition);

    /// <summary>Sends it off, from where it is.</summary>
    public void Launch(BaseWeapon weapon, Vector2 towards)
    {
        InitBaseData(weapon);
        Towards = towards;
        IsInit = true;
    }

    protected override void OnWoken() => _rb = Get<Body>()!;

    protected override void OnPhysicsStep(float seconds)
    {
        duration -= seconds;
        if (duration < 0)
            DestoryThis();
        else
            Roll();
    }

    /// <summary>Goes on, and turns at what is in its way.</summary>
    protected void Roll()
    {
        if (Stage.Physics.RayCast(WPosition, Towards, IsInView ? LookAhead : FarLook, Const.Layer.BlockLayerMask, out var wall))
            Reflect(wall.Normal);
        _rb.Velocity = Towards * speed;
    }

    /// <param name="normal">Straight out of what it bounces off.</param>
    protected virtual void Reflect(Vector2 normal) => Towards = Vector2.Reflect(Towards, normal);
}
