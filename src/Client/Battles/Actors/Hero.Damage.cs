/*
 * Takes the hero from a touch or hit through near death and death to a revive. Collisions call the
 * enemy's Attack, which comes back as TakeDamage; HpClear may turn a deadly blow into a last
 * stand, and OnDead tries an equipment revive before it opens the page. Protection rests on three
 * flags that God joins: two run out by game time in UpdateGod, the third is switched by the pet's
 * SetGod.
 */
using Gloamfield.Client.Battles.Weapons;
using Gloamfield.Engine.Physics;
using static Gloamfield.Shared.Tables.TableDefine.Audio;

namespace Gloamfield.Client.Battles.Actors;

// How the hero is hurt, dies and comes back.
public sealed partial class Hero : ICollisionEnter, ICollisionStay
{
    private const float DiesAgainAfter = 1.5f; // seconds: a battle left on the revive page opens it again
    private const float LastStandSeconds = 2;
    private const float HeartbeatSeconds = 1.5f;

    /// <summary>How far a revive throws enemies back, and from how near.</summary>
    public float resurrectionRepelDis = 1.5f;

    public float resurrectionRepelRadius = 3.5f;

    /// <summary>Shown while the hero can't be hurt after a revive.</summary>
    public string InvincibleRes = "";

    private readonly IntervalTime _hurtEffectTime = new(0.45f);
    private readonly IntervalTime _vibrateTime = new(0.25f);
    private readonly IntervalTime _heartbeatTime = new(HeartbeatSeconds);
    /// <summary>
    /// Each reason has its own flag, so the end of one does not lift the protection of another.
    /// </summary>
    private bool _god;
    /// <summary>
    /// Also read by Enemy.TakeDamage through GodKill: while it is set, the hero's hits kill normal
    /// and summoned enemies outright.
    /// </summary>
    private bool _godKill;
    private bool _petGod;
    private double _godTime;
    private double _stageComebackOverTime;
    private Effect? _godEffect;

    /// <summary>Nothing hurts the hero now, whatever the reason.</summary>
    public bool God => _god || _godKill || _petGod;

    public override bool GodKill => _godKill;

    /// <summary>
    /// A rate of 25 leaves 0.75 of the usual bullet damage.
    /// </summary>
    public override float BulletDmgRate => bulletDmgRate * (1 - BulletDmgEquipEff.Rate / 100);

    public override int TakeDamage(ActorBase attacker, int damage, BaseWeapon? weapon)
    {
        // Returning here also spares the attack ramp, the equipment's answers and the hurt
        // effects.
        if (IsOutOfReach() || buff.IsInvincible)
            return 0;
        ResetAttackRamp();
        var dealt = base.TakeDamage(attacker, damage, weapon);
        BeHurt(dealt);
        buff.BeHurt();
        ShowHurt();
        return dealt;
    }

    /// <summary>
    /// Unlike TakeDamage, this path does not ask for buff invincibility and does not wake equipment
    /// effects.
    /// </summary>
    public override void Hurt(int damage, int attackerAttack)
    {
        if (IsOutOfReach())
            return;
        base.Hurt(damage, attackerAttack);
        ShowHurt();
    }

    /// <summary>
    /// Goes through Hurt, so it does nothing while the hero is dead, protected or the battle is
    /// decided.
    /// </summary>
    public void KillSelf() => Hurt(int.MaxValue, 0);

    public override void HpClear(BaseWeapon? weapon)
    {
        // The attribute is the number of last stands, counted in the battle. With 1, the first
        // deadly blow finds 0 < 1 and leaves 1 health; the next finds 1 < 1 false and goes on to
        // the base class.
        if (Battle.Instance.godCount < (int)GetData(ActorAttribute.DyingInvincible))
        {
            SetHp(1);
            Battle.Instance.AddGodCount();
            BecomeGod(LastStandSeconds);
            return;
        }

        base.HpClear(weapon);
    }

    public override void OnDead(KillType killType, BaseWeapon? weapon)
    {
        if (IsDead)
            return;
        StopMove();
        heroAnim.Play(HeroAction.Dead);
        EndHeldEffects();
        // Has to be finished before a revive is tried, or the death would be laid over a hero who
        // has just risen.
        base.OnDead(killType, weapon);
        if (UseEquipmentRevive())
            return;
        Utils.Sound.PlaySound(AudioIDType.HeroFalls);
        Battle.Instance.OpenResurrectionPage();
    }

    /// <summary>Comes back to life with so many percent of health, and throws back whoever stands near.</summary>
    public void Resurrection(float hpRate)
    {
        IsDead = false;
        lastMoveTime = Stage.Clock.GameTime; // lying there was not his choice
        heroAnim.Play(HeroAction.Resurrection);
        Utils.Sound.PlaySound(AudioIDType.HeroRises);
        // Rounded up, so a small positive percentage still gives at least 1 health: 50 percent of
        // 85 is 43.
        SetHp((int)MathF.Ceiling(MaxHp * hpRate / 100));
        if (_stageComebackTime > 0)
        {
            _godKill = true;
            _stageComebackOverTime = Stage.Clock.GameTime + _stageComebackTime;
        }

        buff.AddBuff(EquEff.ResurrectionBuff(), this);

        foreach (var near in Battle.Instance.OverlapCircleAll(WPosition, resurrectionRepelRadius, Const.Layer.EnemyLayerMask))
            near.Object.Get<Enemy>()?.ActorRepel(resurrectionRepelDis, WPosition, ignoreWeight: true);

        // Below one second there is neither protection nor effect, but health, buff and repel have
        // already been given.
        var seconds = ClientEntry.Global.ResurrectionInvincibleTime;
        if (seconds < 1)
            return;
        // The effect does not delete itself, so an earlier one must be released before its
        // reference is overwritten.
        EndGodEffect();
        _godEffect = SimplePlayEffect(InvincibleRes, this, autoDelete: false);
        BecomeGod(seconds);
    }

    /// <summary>The pet's skill protects the hero and hurries it on.</summary>
    public void SetGod(bool god, float speedFactor) => (_petGod, _petModifySpd) = (god, speedFactor);

    // Whoever touches the hero bites

    public void OnCollisionEnter(Collider own, Collider other, in Contact contact) => Touch(other);

    /// <summary>
    /// Lasting contact asks again and again; the interval in Enemy.Attack sets the pace of the
    /// bites.
    /// </summary>
    public void OnCollisionStay(Collider own, Collider other, in Contact contact) => Touch(other);

    private static void Touch(Collider other)
    {
        if (other.Object.Tag == Const.EnemyTag)
            other.Object.Get<Enemy>()?.Attack();
    }

    /// <summary>Nobody falls any more who has just won.</summary>
    private bool IsOutOfReach() => IsDead || God || Battle.Instance is { GameOver: true } or { GM_God: true } or { IsDecided: true };

    private void ShowHurt()
    {
        if (ClientEntry.Global.Vibrate && !_vibrateTime.Invalid())
            Battle.LogicCamera?.Jolt();
        // The interval is asked last, so it comes into play only for a living hero with low
        // health.
        if (!IsDead && _hp <= WeakBelow * _maxHp && !_heartbeatTime.Invalid())
            Utils.Sound.PlaySound(AudioIDType.WeakHeart);
        if (_hurtEffectTime.Invalid())
            return;
        heroAnim.Flinch();
        SimplePlayEffect("Hero_liuxue", this);
    }

    /// <summary>
    /// Sets the end anew instead of adding to it: the latest call decides when protection stops.
    /// </summary>
    private void BecomeGod(float seconds)
    {
        _god = true;
        _godTime = Stage.Clock.GameTime + seconds;
    }

    private void UpdateGod()
    {
        var now = Stage.Clock.GameTime;
        if (_god && now > _godTime)
        {
            _god = false;
            EndGodEffect();
        }

        if (now > _stageComebackOverTime)
            _godKill = false;
    }

    /// <summary>
    /// The reference is cleared so that the same effect is not released a second time.
    /// </summary>
    private void EndGodEffect()
    {
        BattleEntityPool.Release(_godEffect);
        _godEffect = null;
    }
}
