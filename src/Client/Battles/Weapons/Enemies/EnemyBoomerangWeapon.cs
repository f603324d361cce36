/*
 * Plans a fan from the weapon's place at the strike, then launches one boomerang for each throw
 * that falls due.
 */
namespace Gloamfield.Client.Battles.Weapons.Enemies;

/// <summary>Throws boomerangs: whoever has dodged one must dodge it again.</summary>
public sealed class EnemyBoomerangWeapon : EnemyFanWeapon<EnemyBoomerangData>
{
    public override WeaponType GetWeaponType() => WeaponType.EnemyBoomerange;

    protected override void ThrowAll() => ManualEmitter(TF.Position, data!);

    protected override void ThrowOne(in Throw next)
    {
        // Throws planned before the owner's death can still fall due after it; they end here.
        if (Owner.IsDead || Launch<EnemyBoomerang>(ResName, next.From) is not { } boomerang)
            return;
        PlayMultipleEmitSound();
        boomerang.InitData(this, next.Fan, next.Towards);
    }
}
