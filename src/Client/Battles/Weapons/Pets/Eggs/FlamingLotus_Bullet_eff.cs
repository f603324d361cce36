using Gloamfield.Client.Battles.Actors;
using Gloamfield.Engine.Physics;

namespace Gloamfield.Client.Battles.Weapons.Pets.Eggs;

/// <summary>A spark of a flame. It has a size and a damage of its own.</summary>
public sealed class FlamingLotus_Bullet_eff : Ballistic
{
    public void Init(FlamingLotus weapon, Vector2 towards, float damageFactor)
    {
        modifySize = false;
        InitData(weapon, weapon.Owner, towards);
        damage = Math.Max(1, (int)(damage * damageFactor));
    }

    protected override void HitEvent(IAtkable target, Contact? contact) => DamageEvent(target, damage);
}
