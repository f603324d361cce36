using Gloamfield.Client.Battle.Actors;

namespace Gloamfield.Client.Battle.Weapons;

/// <summary>Hits everybody in a circle whenever it is told to.</summary>
public class DamageCustom : BaseWeaponEntity
{
    public void CastDamage()
    {
        foreach (var found in OverlapCircleAll(range))
        {
            if (found.Object.Get<IAtkable>() is not { } target)
                continue;
            ProcessActor(found, target);
            DamageEvent(target);
        }
    }
}
