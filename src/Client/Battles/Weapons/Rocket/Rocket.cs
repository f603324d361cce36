using Gloamfield.Client.Battles.Actors;
using Gloamfield.Engine.Physics;

namespace Gloamfield.Client.Battles.Weapons.Rocket;

/// <summary>However it ends, it ends with a bang.</summary>
public sealed class Rocket : Ballistic
{
    public string ExplodeRes = "";

    private RocketWeapon _weapon = null!;

    public void InitRocket(RocketWeapon weapon, Vector2 towards)
    {
        _weapon = weapon;
        InitData(weapon, weapon.Owner, towards);
        destoryByDistance = weapon.Distance > 0;
        HitDestory = !destoryByDistance;
        usePassthough = false;
    }

    protected override void FixedUpdateCustom(float seconds)
    {
        if (destoryByDistance && (duration -= seconds) <= 0) // its way or its time, whichever is over first
            DestoryThis();
    }

    protected override void HitEvent(IAtkable target, Contact? contact)
    {
        if (!HitDestory) // otherwise the explosion is what hurts
            base.HitEvent(target, contact);
    }

    protected override void DestoryThis()
    {
        SimplePlayEffect(ExplodeRes, WPosition, _weapon.ExplodeRange);
        OverlapCircleDamage(_weapon.ExplodeRange, amount: 0);
        base.DestoryThis();
    }
}
