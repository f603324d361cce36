using System.Numerics;
using Gloamfield.Client.Battle.Actors;
using Gloamfield.Client.Util;
using Gloamfield.Engine.Physics;

namespace Gloamfield.Client.Battle.Weapons.Football;

/// <summary>A ball. An evolved one throws out others when it first bounces, or leaves the view.</summary>
public sealed class Football : BouncingShot
{
    private FootballWeapon _weapon = null!;
    private int _splitAmount;

    protected override float LookAhead => 0.5f;

    public void InitFootball(FootballWeapon weapon, Vector2 towards, int splitAmount)
    {
        (_weapon, _splitAmount) = (weapon, splitAmount);
        Launch(weapon, towards);
    }

    protected override void OnPhysicsStep(float seconds)
    {
        if (_splitAmount > 0 && !IsInView)
            Split();
        base.OnPhysicsStep(seconds);
    }

    /// <summary>It bounces off whom it hits. It is not solid: it would push the hero about.</summary>
    protected override void ProcessActor(Collider collider, IAtkable target)
    {
        var away = WPosition - collider.Object.Transform.Position;
        if (Vector2.Dot(away, Towards) < 0)
            Reflect(Vector2.Normalize(away));
    }

    protected override void Reflect(Vector2 normal)
    {
        base.Reflect(normal);
        Split();
    }

    private void Split()
    {
        for (; _splitAmount > 0; _splitAmount--)
            _weapon.Kick(WPosition, Utils.GetCircularPosition(Utils.RandomFloat(0, MathF.Tau), 1), splitAmount: 0);
    }
}
