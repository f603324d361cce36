/*
 * Keeps a shield in place for the weapon's ShieldTime and shoves those who touch it away from the
 * hero. OnUpdated counts the time down, and HitEvent can cut it short. Both ways end in
 * DestoryThis, which adds the blast if the weapon has earned it.
 */
using Gloamfield.Client.Battles.Actors;
using Gloamfield.Engine.Motion;
using Gloamfield.Engine.Physics;

namespace Gloamfield.Client.Battles.Weapons.KeelCannon;

/// <summary>Pushes enemies away from the hero, until a boss breaks it or its time is over.</summary>
public sealed class Shield : DamageCollision
{
    private const float PushTime = 0.5f;

    /// <summary>How far it pushes.</summary>
    public float bounceDis = 2;

    private SuperKeelCannonWeapon _weapon = null!;

    public void InitShield(SuperKeelCannonWeapon weapon)
    {
        _weapon = weapon;
        InitBaseData(weapon);
        duration = weapon.ShieldTime;
    }

    protected override void OnUpdated(float seconds)
    {
        duration -= seconds;
        if (duration <= 0)
            DestoryThis();
    }

    /// <summary>It hurts nobody.</summary>
    protected override void HitEvent(IAtkable target, Contact? contact)
    {
        if (target is not ActorBase actor || !Battle.Instance.CheckHeroVaild)
            return;
        if (actor.GetActorType == ActorType.EnemyBoss)
        {
            // Ends it through the next OnUpdated, so the closing blast still happens.
            duration = 0;
            return;
        }

        // Measured from the hero, not from the shield's centre, so the push leads away from him.
        var away = actor.WPosition - Battle.Instance.controlHero.WPosition;
        // Normalising a zero vector would give NaN and ruin the position.
        if (away == Vector2.Zero || actor.IsCarried)
            return;
        var push = Vector2.Normalize(away) * bounceDis;
        actor.AddTweener(Stage.Tweens.Move(actor.rgdb2d, actor.WPosition + push, PushTime).Ease(Ease.Linear));
    }

    protected override void DestoryThis()
    {
        if (_weapon.ShieldExplode)
            OverlapCircleDamage(_weapon.range, amount: 0);
        base.DestoryThis();
    }
}
