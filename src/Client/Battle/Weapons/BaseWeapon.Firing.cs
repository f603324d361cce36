using System.Numerics;
using Gloamfield.Client.Battle.Actors;
using Gloamfield.Client.Util;
using Gloamfield.Engine.Scenes;
using Gloamfield.Engine.Sound;

namespace Gloamfield.Client.Battle.Weapons;

// When the weapon fires, and how it sounds.
public abstract partial class BaseWeapon
{
    private const float FirstShotAfter = 0.5f; // seconds from the moment when the hero gets it
    private const float SwingBefore = 0.4f; // seconds: the hero's arm is faster than the shot

    private readonly List<Volley> _volleys = [];
    private float _curCooldown;
    private bool _playHeroAnim;
    private SoundHandle? _continueSound;

    /// <summary>While it is set no cool-down runs.</summary>
    protected bool stopEmitter { get; set; }

    /// <summary>Fires only on command, as some enemy weapons do.</summary>
    public bool IsTriggerWeapon { get; private set; }

    /// <summary>Switched off by a tester.</summary>
    public bool GMDisable { get; set; }

    /// <summary>Sized by a tester.</summary>
    public float GMSizeRate { get; set; } = 1;

    /// <summary>How long one use keeps an enemy busy.</summary>
    public virtual float useDurationTime => 0;

    public void SetTriggerWeapon() => IsTriggerWeapon = true;

    /// <summary>Fires now, whatever the cool-down says.</summary>
    public void CustomEmitter()
    {
        PlayEmitSound();
        Emitter();
    }

    /// <summary>Lets the time of an enemy's weapon pass; true when it may fire.</summary>
    public bool UpdateEnemyUseTime(float seconds)
    {
        _curCooldown += seconds;
        if (_curCooldown < RealCoolDown)
            return false;
        _curCooldown = 0;
        return true;
    }

    public void PlayHitSound() => Utils.Sound.PlaySound(TableData.HitSound);

    /// <summary>To be called for each shot of an emission: some weapons sound once for all, others for each.</summary>
    protected void PlayMultipleEmitSound()
    {
        if (!TableData.BeginSoundTimes)
            Utils.Sound.PlaySound(TableData.SkillBeginSound);
    }

    /// <summary>Sounds until it is stopped, or the weapon is put away.</summary>
    protected void PlayContinueSound()
    {
        StopContinueSound();
        _continueSound = Utils.Sound.PlaySound(TableData.SkillContinueSound, soundLoop: true);
    }

    protected bool IsContinueSoundOn => _continueSound != null;

    protected void StopContinueSound()
    {
        if (_continueSound is { } playing)
            Utils.Sound.StopSound(playing);
        _continueSound = null;
    }

    /// <summary>The cool-down is over: the weapon does what it is for.</summary>
    protected virtual void Emitter() { }

    /// <summary>Every step, also while the cool-down stands still.</summary>
    protected virtual void Loop() { }

    protected virtual void CustomUpdate(float seconds) { }

    /// <summary>Puts one of its shots onto the field; none, with a word in the log, when nobody has drawn it.</summary>
    /// <param name="name">As a rule <see cref="ResName"/>.</param>
    protected T? Launch<T>(string name, Vector2 from) where T : BaseWeaponEntity
    {
        var shot = BattleEntityPool.Get<T>(name, BattleEntityPool.EntityType.Weapon);
        shot?.SetPosition(from);
        shot?.SetVisible(true);
        return shot;
    }

    /// <summary>The way from a place to a target, of length 1. Targets stand on their place: a shot aims as far above it as the weapon hangs on its owner.</summary>
    protected Vector2 DirectionTo(SceneObject target, Vector2 from)
    {
        var way = target.Transform.Position + (TF.Position - Owner.WPosition) - from;
        return way == Vector2.Zero ? Direction : Vector2.Normalize(way);
    }

    // Several shots from one emission

    /// <summary>Shoots so many times, the first time at once. Later emissions may overlap it.</summary>
    /// <param name="towards">Handed to each <see cref="Shoot"/>.</param>
    protected void StartVolley(int count, float interval, Vector2 towards = default)
    {
        if (count < 1)
            return;
        Shoot(0, towards);
        if (count > 1)
            _volleys.Add(new Volley(count, interval, towards) { Next = 1, Wait = interval });
    }

    /// <summary>One shot of a volley.</summary>
    /// <param name="index">From 0 on.</param>
    protected virtual void Shoot(int index, Vector2 towards) { }

    protected override void OnUpdated(float seconds)
    {
        if (seconds == 0 || IsTriggerWeapon || GMDisable || Owner.IsDead || Battle.Instance.GameOver)
            return;
        Loop();
        UpdateVolleys(seconds);
        if (stopEmitter)
            return;
        if (weaponActor != WeaponActorType.Enemy) // an enemy's controller looks after its weapons
            UpdateWeapon(seconds);
        CustomUpdate(seconds);
    }

    private void UpdateWeapon(float seconds)
    {
        _curCooldown += seconds;
        var cycle = RealCoolDown;
        if (CoolDownCallback != null)
        {
            CoolDownCallback(_curCooldown, cycle);
            if (!_playHeroAnim && _curCooldown >= cycle - SwingBefore)
            {
                _playHeroAnim = true;
                Owner.PlayHeroAttackAnim();
            }
        }

        if (_curCooldown < cycle)
            return;
        _curCooldown = 0;
        _playHeroAnim = false;
        CustomEmitter();
    }

    private void UpdateVolleys(float seconds)
    {
        for (var i = 0; i < _volleys.Count; i++)
        {
            var volley = _volleys[i];
            volley.Wait -= seconds;
            for (; volley.Wait <= 0 && volley.Next < volley.Count; volley.Wait += volley.Interval)
                Shoot(volley.Next++, volley.Towards);
            _volleys[i] = volley;
        }

        if (_volleys.Count > 0)
            _volleys.RemoveAll(static volley => volley.Next >= volley.Count);
    }

    private void PlayEmitSound()
    {
        if (TableData.BeginSoundTimes)
            Utils.Sound.PlaySound(TableData.SkillBeginSound);
    }

    private record struct Volley(int Count, float Interval, Vector2 Towards)
    {
        public int Next;
        public float Wait;
    }
}
