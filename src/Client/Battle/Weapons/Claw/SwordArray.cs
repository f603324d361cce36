namespace Gloamfield.Client.Battle.Weapons.Claw;

/// <summary>A ring of swords on the ground.</summary>
public sealed class SwordArray : DamageArea
{
    public void InitSwordArray(ClawWeapon weapon)
    {
        modifySize = false;
        InitBaseData(weapon);
        InitArea(weapon.SwordArraySize, weapon.SwordArrayDamageTime);
        SetScale(range);
        duration = weapon.SwordArrayDestoryTime;
    }

    protected override void OnLateUpdated(float seconds)
    {
        UpdateArea(seconds);
        duration -= seconds;
        if (duration <= 0)
            BattleEntityPool.Release(this);
    }
}
