using Gloamfield.Engine.Sound;

namespace Gloamfield.Client.Battles.Weapons;

// When the weapon fires, and how it sounds.
public abstract partial class BaseWeapon
{
    private const float FirstShotAfter = 0.5f; // seconds from the moment when the hero gets it
    private const float SwingBefore = 0.4f; // seconds: the hero's arm is faster than the shot

    private float _curCooldown;
    private bool _playHeroAnim;
    private SoundHandle _continueSound;
    private int _soundHolders;

    /// <summary>While it is set no cool-down runs.</summary>
    protected bool stopEmitter { get; set; }

    /// <summary>Fires only on command, as some enemy weapons do.</summary>
    public bool IsTriggerWeapon { get; private set; }

    /// <summary>Switched off by a tester.</summary>
    public bool GM_Disable { get; set; }

    /// <summary>Sized by a tester.</summary>
    public float GM_SizeRate { get; set; } = 1;

    /// <summary>How long one use keeps an enemy busy.</summary>
    public virtual float useDurationTime => 0;

    /// <summary>Seconds after a shot at which the hero's arm begins the next one.</summary>
    private float HeroAnimCoolDown => RealCoolDown - SwingBefore;

    public void SetTriggerWeapon() => IsTriggerWeapon = true;

    /// <summary>Takes on what a tester has done to its slot.</summary>
    public void UpdateGMData(int slot) =>
        (GM_Disable, GM_SizeRate) = Battle.Instance.GM_WeaponSlot.GetValueOrDefault(slot, Battle.WeaponSlotState.Usual);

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

    protected bool IsContinueSoundOn => _continueSound.IsPlaying;

    protected void StopContinueSound() => Utils.Sound.StopSound(_continueSound);

    /// <summary>To be called for each lasting shot: the weapon sounds until all of them are over.</summary>
    protected void HoldContinueSound()
    {
        if (_soundHolders++ == 0)
            PlayContinueSound();
    }

    /// <summary>One of them is over.</summary>
    internal void ReleaseContinueSound()
    {
        if (--_soundHolders == 0)
            StopContinueSound();
    }

    /// <summary>The cool-down is over: the weapon does what it is for.</summary>
    protected virtual void Emitter() { }

    /// <summary>Every step, also while the cool-down stands still.</summary>
    protected virtual void Loop() { }

    protected virtual void CustomUpdate(float seconds) { }

    protected override void OnUpdated(float seconds)
    {
        if (seconds == 0 || IsTriggerWeapon || GM_Disable || Owner.IsDead || Battle.Instance.GameOver)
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
            if (weaponActor == WeaponActorType.Hero && !_playHeroAnim && _curCooldown >= HeroAnimCoolDown)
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

    private void PlayEmitSound()
    {
        if (TableData.BeginSoundTimes)
            Utils.Sound.PlaySound(TableData.SkillBeginSound);
    }
}
