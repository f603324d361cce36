using Gloamfield.Engine.Physics;

namespace Gloamfield.Client.Battles.Weapons;

/// <summary>A shot that walls, fences and scenery throw back. Hits don't end it.</summary>
public abstract class BouncingShot : DamageCollision
{
    private Body _rb = null!;

    /// <summary>Of length 1.</summary>
    protected Vector2 Towards { get; set; }

    /// <summary>How near a wall must be, in units.</summary>
    protected virtual float LookAhead => 0.7f;

    /// <summary>The same out of view, where it turns back at any wall that lies ahead.</summary>
    protected virtual float LookAheadUnseen => 10;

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
        if (!RunsOut(seconds))
            Roll();
    }

    /// <summary>Goes on, and turns at what is in its way.</summary>
    protected void Roll(bool bounces = true)
    {
        var reach = IsInView ? LookAhead : LookAheadUnseen;
        if (bounces && Stage.Physics.RayCast(WPosition, Towards, reach, Const.Layer.BlockLayerMask, out var wall))
            Reflect(wall.Normal);
        _rb.Velocity = Towards * speed;
    }

    /// <param name="normal">Straight out of what it bounces off.</param>
    protected virtual void Reflect(Vector2 normal) => Towards = Vector2.Reflect(Towards, normal);
}
