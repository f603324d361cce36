using Gloamfield.Client.Battles.Actors;
using Gloamfield.Client.Battles.View;
using Gloamfield.Client.Battles.Weapons;

namespace Gloamfield.Client.Battles.Traps;

/// <summary>Something that the level itself throws at the hero. It announces itself first.</summary>
public abstract class LevelTrap : Effect
{
    /// <summary>Seconds from the warning until it comes.</summary>
    public float WarningTime = 1;

    public float WarningRadius = 1;

    /// <summary>What is seen of the blow itself.</summary>
    public SceneObject DmaAreaObj = null!;

    private float _dmgRate;
    private Action<float>? _begin;

    /// <summary>Seconds that it takes to come: so much longer the ground stays marked.</summary>
    protected virtual float ComesFor => 0;

    /// <param name="dmgRate">Damage in percent of the hero's health.</param>
    public void InitData(float dmgRate)
    {
        _dmgRate = dmgRate;
        DmaAreaObj.Active = false;
        LoadWarning(WarningRadius, WarningTime + ComesFor);
        SchedulerTrigger(WarningTime, _begin ??= _ => Begin());
    }

    /// <summary>It comes.</summary>
    protected virtual void Begin()
    {
        DmaAreaObj.Active = true;
        AutoReturnPool();
    }

    /// <summary>The hero stands on the ground that was marked.</summary>
    protected bool HasHero =>
        Battle.Instance.CheckHeroVaild && RangeDetect.CircleAttack(Battle.Instance.controlHero.WPosition, WPosition, WarningRadius);

    /// <param name="share">Of its damage, for one that hurts again and again.</param>
    protected void HurtHero(float share = 1)
    {
        var hero = Battle.Instance.controlHero!;
        hero.Hurt((int)(share * _dmgRate * hero.MaxHp / 100), 0);
    }

    private void LoadWarning(float radius, float time)
    {
        if (BattleEntityPool.Get<CircleWarning>(Const.ResName.WarningCircle, BattleEntityPool.EntityType.Effect) is not { } warning)
            return;
        warning.SetEffect(WPosition, autoReturn: false);
        warning.Transform.LocalScale = new(2 * radius);
        warning.StartWarningAnim(time, overDelete: true);
    }
}
