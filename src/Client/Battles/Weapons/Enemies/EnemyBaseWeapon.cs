using Gloamfield.Client.Battles.Actors;
using Gloamfield.Client.Battles.View;

namespace Gloamfield.Client.Battles.Weapons.Enemies;

/// <summary>An enemy's weapon. Its owner winds up, so that the hero can see what comes, strikes, and walks on.</summary>
public abstract class EnemyBaseWeapon<T> : BaseWeapon where T : EnemyWeaponData
{
    /// <summary>Used when the weapon's row names no other.</summary>
    public T? data;

    private Action<float>? _strike;
    private Action<float>? _release;
    private bool _isLastAct;
    private AreaWarning? _mark;

    protected EnemyBaseWeapon() => weaponActor = WeaponActorType.Enemy;

    public override float useDurationTime => data?.UseTime[0] ?? 0;

    /// <summary>The middle of the hero's body; none when there is no hero to fight.</summary>
    protected static Vector2? HeroMiddle => Battle.Instance.CheckHeroVaild ? Battle.Instance.controlHero.Middle : null;

    /// <summary>Who dies while it winds up strikes no more; what it does because it dies, it still does.</summary>
    protected bool MayStrike => !Owner.IsDead || _isLastAct;

    /// <summary>Leaves a place that goes on hurting. The name may be empty.</summary>
    public void LeaveTrap(string name, Vector2 place, int hitDamage)
    {
        if (name != "")
            Launch<EnemyTrap>(name, place)?.InitTrap(this, hitDamage);
    }

    protected override void GetData()
    {
        data = Utils.Actor.LoadEnemyWeaponData<T>(TableData.EnemyWeaponData) ?? data;
        InitBaseData(data);
    }

    /// <summary>The blow, when the warning is over.</summary>
    protected virtual void Strike() { }

    /// <param name="slowFor">The owner walks slower only if this takes any time.</param>
    /// <param name="mayHold">It stands still meanwhile, if its data says so. The blow must set it free again.</param>
    protected void WindUp(float slowFor, bool mayHold = true)
    {
        _isLastAct = Owner.IsDead;
        PlayAnimation(data!.AnimName, data.warningTime);
        if (mayHold && data.Hold && data.warningTime > 0)
            Owner.SetHold(true);
        if (data.SlowRatio > 0 && slowFor > 0)
            Owner.SetSpeedHold(Math.Clamp(1 - data.SlowRatio, 0, 1));
    }

    /// <summary>Lets the owner show the attack. The name may be empty.</summary>
    /// <param name="strikeAfter">Seconds until the blow; 0 for an animation without one.</param>
    protected void PlayAnimation(string name, float strikeAfter = 0)
    {
        if (name != "")
            Owner.PlayUseAnimation(name, strikeAfter, data!.ForcePlayAnim);
    }

    /// <summary>
    /// The ground is struck where its mark lies now, wherever the owner goes. It stays marked until <see cref="ClearMark"/>.
    /// </summary>
    /// <returns>Where the mark begins, or its middle, and the way in which it points; none when there is no mark.</returns>
    protected (Vector2 Place, Vector2 Ahead)? SettleMark()
    {
        ClearMark();
        _mark = Owner.SkillRangeDetect.TakeWarning();
        return _mark == null ? null : (_mark.WPosition, _mark.Transform.Right);
    }

    protected void ClearMark()
    {
        BattleEntityPool.Release(_mark);
        _mark = null;
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        ClearMark();
    }

    protected void StrikeAfterWarning()
    {
        if (data!.warningTime > 0)
            ClientEntry.Scheduler!.SchedulerTrigger(data.warningTime, this, _strike ??= _ => StrikeIfAlive());
        else
            Strike();
    }

    protected void ReleaseAfter(float seconds) => ClientEntry.Scheduler!.SchedulerTrigger(seconds, this, _release ??= _ => Release());

    /// <summary>The owner walks again as it did before.</summary>
    protected void Release()
    {
        Owner.SetSpeedHold(1);
        ResetAnimation();
    }

    private void ResetAnimation() => Owner.PlayUseAnimation(ActorBase.MoveAnimation);

    private void StrikeIfAlive()
    {
        if (MayStrike)
            Strike();
    }
}
