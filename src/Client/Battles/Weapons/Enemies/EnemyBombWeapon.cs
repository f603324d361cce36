namespace Gloamfield.Client.Battles.Weapons.Enemies;

/// <summary>Throws bombs: where one comes to rest, there is time to run.</summary>
public sealed class EnemyBombWeapon : EnemyFanWeapon<EnemyBombData>
{
    public override WeaponType GetWeaponType() => WeaponType.EnemyBomb;

    protected override void GetData()
    {
        base.GetData();
        Distance = data?.reachDistance ?? 0;
    }

    protected override void ThrowAll()
    {
        if (Distance > 0)
            ManualEmitter(TF.Position, data!);
        else if (AimFrom(TF.Position) is { } aim)
            Plan(data!, 0, TF.Position, aim, manual: false);
    }

    protected override void ThrowOne(in Throw next)
    {
        if (Launch<EnemyBomb>(ResName, Owner.WPosition) is not { } bomb) // it slides over the ground
            return;
        PlayMultipleEmitSound();
        bomb.InitData(this, next.Fan, next.Towards);
    }
}
