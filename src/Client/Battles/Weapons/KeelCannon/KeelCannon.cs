using Gloamfield.Client.Battles.Actors;
using Gloamfield.Engine.Physics;

namespace Gloamfield.Client.Battles.Weapons.KeelCannon;

/// <summary>A ball that hurts nobody: it opens a hole at the first whom it meets, or at the end of its way.</summary>
public sealed class KeelCannon : Ballistic
{
    private KeelCannonWeapon _weapon = null!;

    public void InitKeelCannon(KeelCannonWeapon weapon, Vector2 towards)
    {
        _weapon = weapon;
        modifySize = false;
        destoryByDistance = true;
        InitData(weapon, weapon.Owner, towards);
    }

    protected override void HitEvent(IAtkable target, Contact? contact) { }

    protected override void DestoryThis()
    {
        _weapon.OpenHole(WPosition);
        base.DestoryThis();
    }
}
