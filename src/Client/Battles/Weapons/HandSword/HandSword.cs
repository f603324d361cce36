using Gloamfield.Client.Battles.Actors;
using Gloamfield.Engine.Physics;

namespace Gloamfield.Client.Battles.Weapons.HandSword;

/// <summary>A thrown knife. It hits so many enemies, and may split on each.</summary>
public sealed class HandSword : Ballistic
{
    private const float Scatter = 0.15f; // units to either side, so that a volley doesn't look like one knife

    private HandSwordWeapon _weapon = null!;
    private int _divisionAmount;

    public void InitHandSword(HandSwordWeapon weapon, Vector2 towards, int divisionAmount)
    {
        (_weapon, _divisionAmount) = (weapon, divisionAmount);
        InitData(weapon, weapon.Owner, towards);
        HitDestory = false;
        usePassthough = true;
        passthrough = weapon.Passthrough;
        WPosition += new Vector2(towards.Y, -towards.X) * Utils.RandomFloat(-Scatter, Scatter);
    }

    protected override void HitEvent(IAtkable target, Contact? contact)
    {
        base.HitEvent(target, contact);
        _weapon.Split(WPosition, _divisionAmount);
    }
}
