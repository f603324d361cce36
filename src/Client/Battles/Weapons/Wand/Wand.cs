using Gloamfield.Client.Battles.Actors;
using Gloamfield.Engine.Physics;

namespace Gloamfield.Client.Battles.Weapons.Wand;

/// <summary>A beam. It hits whoever stays in it again and again, and may grow stronger all the while.</summary>
public sealed class Wand : DamageCollision
{
    private WandWeapon _weapon = null!;
    private float _curTime; // seconds since it last grew

    public void InitWand(WandWeapon weapon)
    {
        _weapon = weapon;
        modifySize = false;
        StayDamage = true;
        StayDamageInterval = weapon.Interval;
        InitBaseData(weapon);
        _curTime = 0;
        Transform.LocalScale = weapon.Size;
        Follow();
    }

    protected override void OnLateUpdated(float seconds)
    {
        duration -= seconds;
        if (duration <= 0 || !_weapon.IsEquip)
        {
            _weapon.BeamEnded();
            DestoryThis();
            return;
        }

        Follow();
        _curTime += seconds;
        if (_curTime < 1)
            return;
        _curTime -= 1;
        DamageUp(_weapon.DamageUpS);
    }

    /// <summary>One that grows hits as hard as it has become, not as the weapon would now.</summary>
    protected override void HitEvent(IAtkable target, Contact? contact)
    {
        if (_weapon.DamageUpS == 0)
        {
            base.HitEvent(target, contact);
            return;
        }

        _weapon.PlayHitSound();
        if (_weapon.BuffID > 0)
            target.AddBuffCustom(owner, _weapon.BuffID);
        DamageEvent(target, damage);
    }

    private void Follow()
    {
        WPosition = _weapon.TF.Position;
        Transform.Right = _weapon.Dir;
    }
}
