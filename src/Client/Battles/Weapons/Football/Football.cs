using Gloamfield.Client.Battles.Actors;
using Gloamfield.Engine.Physics;

namespace Gloamfield.Client.Battles.Weapons.Football;

/// <summary>A ball.</summary>
public class Football : BouncingShot
{
    protected override float LookAhead => 0.5f;

    /// <param name="splitAmount">How many more it makes of itself, if it is a ball that can.</param>
    public virtual void InitFootball(FootballWeapon weapon, Vector2 towards, int splitAmount) => Launch(weapon, towards);

    /// <summary>It bounces off whom it hits. It is not solid: it would push the hero about.</summary>
    protected override void ProcessActor(Collider collider, IAtkable target)
    {
        var away = WPosition - collider.Object.Transform.Position;
        if (Vector2.Dot(away, Towards) < 0)
            Reflect(Vector2.Normalize(away));
    }
}
