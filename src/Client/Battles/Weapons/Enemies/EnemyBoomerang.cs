namespace Gloamfield.Client.Battles.Weapons.Enemies;

/// <summary>Flies out ever more slowly, then home to wherever its owner is. It hurts on both ways, and falls with its owner.</summary>
public sealed class EnemyBoomerang : DamageCollision
{
    private const float Caught = 0.25f;

    private float _backSpeed;
    private bool _returnSelf;

    /// <summary>Throws it from where it is.</summary>
    public void InitData(EnemyBoomerangWeapon weapon, EnemyBoomerangData pattern, Vector2 towards)
    {
        (_backSpeed, _returnSelf) = (pattern.backSpeed, false);
        SetActorType(hitEnemy: false);
        InitBaseData(weapon);
        if (!pattern.FixedSelfAngle)
            Transform.Right = towards;
        AutoKillTweener(Stage.Tweens.Move(Transform, owner.Middle + towards * pattern.Distance, pattern.FlyTime)
            .OnDone(this, static boomerang => boomerang._returnSelf = true));
    }

    protected override void OnPhysicsStep(float seconds)
    {
        var way = owner.Middle - WPosition;
        var step = _backSpeed * seconds;
        if (owner.IsDead || (_returnSelf && way.Length() < step + Caught))
            DestoryThis();
        else if (_returnSelf)
            WPosition += Vector2.Normalize(way) * step;
    }
}
