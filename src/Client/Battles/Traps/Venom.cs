using Gloamfield.Client.Battles.Actors;
using Gloamfield.Engine.Physics;

namespace Gloamfield.Client.Battles.Traps;

/// <summary>A pool that hurts the hero who stands in it, by its rate each second.</summary>
public sealed class Venom : LevelTrap, ITriggerStay
{
    public float StayDamageInterval = 0.1f;

    public void OnTriggerStay(Collider own, Collider other)
    {
        if (!DmaAreaObj.Active || other.Object.Tag != Const.HeroTag || !HasHero)
            return;
        if (other.Object.Get<IAtkable>()?.CheckDamageTime(StayDamageInterval) == true)
            HurtHero(StayDamageInterval);
    }
}
