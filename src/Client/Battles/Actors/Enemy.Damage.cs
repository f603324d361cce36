using Gloamfield.Client.Battles.Weapons;
using Gloamfield.Engine.Motion;

namespace Gloamfield.Client.Battles.Actors;

// How an enemy bites, is hurt and dies.
public sealed partial class Enemy
{
    private const int CertainDeath = 9999999;
    private const float BurstSeconds = 0.12f;

    private static readonly Vector2 BurstScale = new(1.2f, 1.1f);

    /// <summary>The hero touches it: it bites as often as it may.</summary>
    public void Attack()
    {
        if (IsDead || _god || !Battle.Instance.CheckHeroVaild || _atkTime.Invalid())
            return;
        var hero = Battle.Instance.controlHero;
        if (!hero.CollisionInjury)
            return;
        hero.TakeDamage(this, hero.CollisionDeath ? CertainDeath : (int)(Atk + _collisionAtkUp * Atk), null);
    }

    public override int TakeDamage(ActorBase attacker, int damage, BaseWeapon? weapon)
    {
        if (tableData is null || _god || IsDead)
            return 0;
        if (attacker.GodKill && GetActorType is ActorType.EnemyNormal or ActorType.EnemySummon)
            return DieAtOnce(weapon);

        var healthRate = attacker.HitDmgUpByHpValue(out var perHp);
        if (healthRate > 0 && perHp > 0)
            damage = (int)((1 + healthRate * (_hp * 100f / MaxHp / perHp) * 0.01f) * damage);
        if (_hp >= MaxHp)
        {
            var share = attacker.AdditionalDamage(out var count);
            for (; count > 0 && share > 0; count--)
                base.TakeDamage(attacker, (int)(share * damage * 0.01f), weapon);
        }

        return base.TakeDamage(attacker, damage, weapon);
    }

    public override void Hurt(int damage, int attackerAttack)
    {
        if (!_god)
            base.Hurt(damage, attackerAttack);
    }

    public override void BombActor(int damage)
    {
        if (!_god)
            base.BombActor(damage);
    }

    public override void OnDead(KillType killType, BaseWeapon? weapon)
    {
        if (IsDead)
            return;
        base.OnDead(killType, weapon);
        Battle.Instance.EnemyDead(this, DeadDrops, killType, WPosition, weapon?.DoubleExp == true);
        EnableCollider(false);
        if (killType != KillType.Bomb)
            UseLastSkills();
        if (weapon is { DeadKnockback: > 0 } && GetActorType == ActorType.EnemyNormal)
            ActorRepel(weapon.DeadKnockback, weapon.TF.Position);
        SchedulerTrigger(destoryTime + BodyOutlives, _leave ??= _ => BattleEntityPool.Release(this));
    }

    protected override void UpdateHeadBar() => LogicRoot?.ChangeHpBar(_hp, MaxHp);

    protected override void HurtAnimation()
    {
        if (ArtScaleRoot == null || _hurtAnimTime.Invalid())
            return;
        ArtScaleRoot.LocalScale = HurtScale;
        AutoKillTweener(Stage.Tweens.Scale(ArtScaleRoot, Vector2.One, HurtScaleTime).Ease(Ease.OutBounce));
    }

    /// <summary>It swells and bursts, and only a puff is left.</summary>
    protected override void DeadAnimation()
    {
        if (ArtScaleRoot == null)
            return;
        ClearTweener();
        if (_show != null)
            _show.Fall(ArtScaleRoot);
        else
            AutoKillTweener(Stage.Tweens.Scale(ArtScaleRoot, BurstScale, BurstSeconds).OnDone(this, static enemy => enemy.Vanish()));
    }

    private void Vanish()
    {
        ShowArtRoot(false);
        SimplePlayEffect("Puff", WPosition);
    }

    private int DieAtOnce(BaseWeapon? weapon)
    {
        const int toldDamage = 999999;
        _hp = 0;
        HpClear(weapon);
        return toldDamage;
    }

    private void UseLastSkills()
    {
        foreach (var id in tableData.DeadSkill)
            UseLastSkill(id);
        if (_levelBuffDeadSkill > 0)
            UseLastSkill(_levelBuffDeadSkill);
    }

    private void UseLastSkill(int id) => (Weapon ??= CreateWeaponControler()).ManualTriggerWeapon(id);
}
