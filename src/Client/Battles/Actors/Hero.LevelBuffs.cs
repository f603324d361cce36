/*
 * Turns the level's rules into changes of the hero when a battle is set up. InitData calls
 * InitLevelBuffData after InitHeroData, because Apply takes percentages of _atk, _maxHp and
 * _speed, which must be worked out by then. Some rules act at once through UpdateHeroData or
 * SetData; others only leave a number or a flag that strength, levels, rewards and upkeep read
 * later.
 */
using Gloamfield.Client.Battles.Traps;

namespace Gloamfield.Client.Battles.Actors;

// What the level's rules make of the hero.
public sealed partial class Hero
{
    public DarkViewMask BlackMask = null!;

    /// <summary>
    /// Flat points, not a percentage: UpdateHeroData adds them to the attribute before the trial
    /// bonus multiplies the sum.
    /// </summary>
    private int _atkLevBuf;
    private int _hpLevBuf;
    private float _speedLevBuf;
    private float _pickRangeRateUpLv;
    private float _fullHpAtkUp;
    private float _lowHpAtkUp;
    private float _notHurtAtkUp;
    /// <summary>
    /// A multiplier of attack, where 1 means no gain: the ramp in Update1S runs only while
    /// _atkUpRate is below it.
    /// </summary>
    private float _maxAtkUpRate = 1;
    private float _stageComebackTime;
    private float _levUpExpRate = 1;
    private float _killRecoveryHp;
    private float _keepWalkingLoseHp;
    private int _randomSuperWeapons;

    /// <summary>Each level brings two weapon choices.</summary>
    public bool Surprise { get; private set; }

    /// <summary>A chosen weapon counts twice.</summary>
    public bool DoubleWeaponLevUp { get; private set; }

    /// <summary>Touching enemies hurts.</summary>
    public bool CollisionInjury { get; private set; } = true;

    /// <summary>Touching enemies kills.</summary>
    public bool CollisionDeath { get; private set; }

    /// <summary>The night closes in.</summary>
    public void SetDarkView()
    {
        BlackMask.Object.Active = true;
        BlackMask.SetView(GetData(ActorAttribute.DarkView));
    }

    private void InitLevelBuffData()
    {
        foreach (var rule in Battle.Instance.levelBuff.Datas)
            Apply(rule);
    }

    private void Apply(LevelBuffData rule)
    {
        var value = rule.Param1;
        // A type without a case here leaves the hero as he is.
        switch (rule.type)
        {
            // Param1 is the growth of the body in percent, Param2 that of attack and health: 50
            // with an attack of 40 stores 20 points. Health is refilled so that he starts at the
            // new maximum.
            case LevelBuffType.Strong:
                Transform.LocalScale = new Vector2(1 + value / 100);
                _atkLevBuf = (int)(rule.Param2 * _atk / 100);
                _hpLevBuf = (int)(rule.Param2 * _maxHp / 100);
                UpdateHeroData(resetHp: true);
                break;
            case LevelBuffType.Shield:
                SetShildValue((int)value);
                break;
            case LevelBuffType.PickRangeLvUp:
                _pickRangeRateUpLv = value;
                break;
            case LevelBuffType.Surprise:
                Surprise = true;
                break;
            case LevelBuffType.BeFullOfGo:
                _fullHpAtkUp = value;
                break;
            case LevelBuffType.BloodyBattle:
                _lowHpAtkUp = value;
                break;
            // The two parameters differ in kind: the first is the step of the ramp, the second the
            // multiplier at which it stops growing.
            case LevelBuffType.Braver:
                (_notHurtAtkUp, _maxAtkUpRate) = (value, rule.Param2);
                break;
            case LevelBuffType.StageComeback:
                _stageComebackTime = value;
                break;
            // Health has no part in this rule, so it is only capped again, not refilled.
            case LevelBuffType.GoForwardBravely:
                _atkLevBuf = (int)(value * _atk / 100);
                UpdateHeroData(resetHp: false);
                break;
            case LevelBuffType.Brainwave:
                SetSpeedRule(value);
                break;
            // Shares the path of Brainwave with the sign turned, so 20 takes a fifth of the speed
            // away.
            case LevelBuffType.Teeter:
                SetSpeedRule(-value);
                break;
            case LevelBuffType.APowerfulBlow:
                _knockBackRate = value / 100;
                break;
            case LevelBuffType.HealingPower:
                DoubleRecovery = 2;
                break;
            case LevelBuffType.PainIsUnavoidable:
                DoubleRecovery = 1 - value / 100;
                break;
            case LevelBuffType.AHeadOnBlow:
                FaceAtkUp = value / 100;
                break;
            case LevelBuffType.SurpriseStart:
                _randomSuperWeapons = (int)value;
                break;
            case LevelBuffType.CantTouchMe:
                CollisionInjury = false;
                break;
            case LevelBuffType.Osteoporosis:
                CollisionDeath = true;
                break;
            case LevelBuffType.FlakJacket:
                bulletDmgRate = 0.5f;
                break;
            // Scales the experience needed, not the experience gained: 25 gives 0.75, and a level
            // of 100 costs 75. ExpNeeded keeps the result at 1 or more.
            case LevelBuffType.DoubleIQ:
                _levUpExpRate = 1 - value / 100;
                break;
            case LevelBuffType.DullnessIQ:
                _levUpExpRate = 1 + value / 100;
                break;
            case LevelBuffType.HandSpeedFirst:
                SetData(ActorAttribute.CdTimeRate, AttriOriginType.Type.LevelCopy, value);
                break;
            case LevelBuffType.HandsTiedAndFeetTied:
                SetData(ActorAttribute.CdTimeRate, AttriOriginType.Type.LevelCopy, -value);
                break;
            case LevelBuffType.DoubleSurprise:
                DoubleWeaponLevUp = true;
                break;
            // Kept as a share of MaxHp, which KillEnemy heals at each kill: 25 becomes 0.25.
            case LevelBuffType.FieldRecovery:
                _killRecoveryHp = value / 100;
                break;
            case LevelBuffType.KeepWalking:
                _keepWalkingLoseHp = value / 100;
                break;
        }
    }

    private void SetSpeedRule(float percent)
    {
        // Stored as an amount, since UpdateHeroData adds it to the base speed before the
        // attribute's rate multiplies both. With a rate of 0, a speed of 5 and 20 percent store 1
        // and give 6.
        _speedLevBuf = _speed * percent / 100;
        UpdateHeroData(resetHp: false);
    }
}
