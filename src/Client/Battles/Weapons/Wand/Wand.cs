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
            _weapon.ReleaseContinueSound();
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

    private void Follow()
    {
        WPosition = _weapon.TF.Position;
        Transform.Right = _weapon.Dir;
    }
}
