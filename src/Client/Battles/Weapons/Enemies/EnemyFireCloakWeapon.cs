using Gloamfield.Client.Battles.Weapons.FireCloak;

namespace Gloamfield.Client.Battles.Weapons.Enemies;

/// <summary>The hero's fire cloak on an enemy: the ground burns where it has walked.</summary>
public sealed class EnemyFireCloakWeapon : FireCloakWeapon
{
    /// <summary>Used when the weapon's row names no other.</summary>
    public EnemyFireCloakData? EnemyData;

    public EnemyFireCloakWeapon() => weaponActor = WeaponActorType.Enemy;

    public override float Interval => EnemyData!.Interval;

    public override WeaponType GetWeaponType() => WeaponType.EnemyFireCloak;

    protected override void GetData()
    {
        EnemyData = Utils.Actor.LoadEnemyWeaponData<EnemyFireCloakData>(TableData.EnemyWeaponData) ?? EnemyData;
        InitBaseData(EnemyData);
    }

    protected override void SpecialEffect1() { } // it makes no enemy faster

    protected override void Emitter()
    {
        if (EnemyData != null)
            base.Emitter();
    }
}
