/*
 * Plans a fan of boomerangs from the weapon's place towards its aim, then launches one for each
 * planned throw. Without an aim nothing is planned.
 */
namespace Gloamfield.Client.Battle.Weapons.Enemies;

/// <summary>Throws boomerangs: whoever has dodged one must dodge it again.</summary>
public sealed class EnemyBoomerangWeapon : EnemyFanWeapon<EnemyBoomerangData>
{
    public override WeaponType GetWeaponType() => WeaponType.EnemyBoomerange;

    protected override void ThrowAll()
    {
        if (!Owner.IsDead && AimFrom(TF.Position) is { } aim)
            PlanFan(data!, TF.Position, aim, byLine: data!.LineInterval > 0, pause: 0);
    }

    protected override void ThrowOne(in Throw next)
    {
        // The owner is checked again for each throw; when the pool has no boomerang, only this
        // throw is dropped.
        if (Owner.IsDead || Launch<EnemyBoomerang>(ResName, next.From) is not { } boomerang)
            return;
        PlayMultipleEmitSound();
        boomerang.InitData(this, next.Fan, next.Towards);
    }
}
