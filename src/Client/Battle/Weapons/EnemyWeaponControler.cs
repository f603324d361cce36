using Gloamfield.Client.Framework;

namespace Gloamfield.Client.Battle.Weapons;

/// <summary>The skills of an enemy: some it uses by itself, others in turn on command.</summary>
public sealed class EnemyWeaponControler : GameComponent
{
    public void InitCommandWeapon(List<int> weaponIds)
    {
    }

    public void ClearEquipWeapon()
    {
    }

    public BaseWeapon? EquipWeapon(int weaponId, bool trigger) => null;

    public void EmitterCommandWeapon()
    {
    }

    public void ManualTriggerWeapon(int weaponId)
    {
    }
}
