/*
 * Keeps the hero's figures in two layers. UpdateHeroData works out _maxHp, _hp, _atk and _speed
 * from attributes, level rules and trials, and must run again whenever one of these changes. Atk,
 * Speed and PickRange are worked out at each reading and lay buffs, passives and the state of
 * health over the stored figures.
 */
using Gloamfield.Client.Battles.Weapons;

namespace Gloamfield.Client.Battles.Actors;

// How strong the hero is at this moment.
public sealed partial class Hero
{
    private const float WeakBelow = 0.3f; // share of health that makes a bloody battle

    /// <summary>
    /// Holds the whole bonus of a passive: PassiveLvUp replaces the entry and does not add to it.
    /// </summary>
    private readonly float[] _passives = new float[(int)PassiveType.Count];
    private float _petModifySpd = 1;
    private float _trialAttack;

    /// <summary>How near gems must be to fly to the hero.</summary>
    public float PickRange
    {
        get
        {
            const float usual = 1;
            // The rule counts once per level: 5 percent at level 10 gives 1.5 before the passive.
            return GetAdditionRatio(usual * (1 + _pickRangeRateUpLv * Level / 100), PassiveType.PickRange);
        }
    }

    public override float Speed
    {
        get
        {
            var walking = GetAdditionRatio(_speed, PassiveType.Speed) * _modifySpeed * speedHold * _petModifySpd;
            // The buffs' share is taken of the bare _speed, so passives do not enlarge it;
            // SpeedSlowDown then scales the whole sum.
            var share = buff.GetBuffData(ActorAttribute.EntityMoveSpeedRate);
            var fromBuffs = share * _speed + buff.GetBuffData(ActorAttribute.EntityMoveSpeed);
            return (walking + fromBuffs) * buff.SpeedSlowDown;
        }
    }

    public override int Atk
    {
        get
        {
            var attack = buff.GetBuffData(ActorAttribute.Ap) + _atkUpRate * _atk;
            // Full health is asked first, so at most one of the two bonuses counts. An attack of
            // 40 with 50 percent becomes 60.
            if (_fullHpAtkUp > 0 && _hp >= _maxHp)
                attack += attack * _fullHpAtkUp / 100;
            else if (_lowHpAtkUp > 0 && _hp <= WeakBelow * _maxHp)
                attack += attack * _lowHpAtkUp / 100;
            return (int)attack;
        }
    }

    public override float ApReducePercent => GetAddtionData(PassiveType.ReduceUp) / 100;

    public override float GetAddtionData(PassiveType type, float modify = 1) => _passives[(int)type] * modify;

    public override void PassiveLvUp(PassiveType type, float addition)
    {
        _passives[(int)type] = addition;
        if (type != PassiveType.HpUp)
            return;
        // The share must be read before _maxHp changes. At 50 of 100, a new maximum of 120 gives
        // 60. Other passives need no such step, as they are looked up when used.
        var health = (float)_hp / _maxHp;
        UpdateHeroData(resetHp: false);
        SetHp((int)(health * _maxHp));
    }

    /// <summary>Works out health, attack and speed anew.</summary>
    public void UpdateHeroData(bool resetHp)
    {
        // The maximum comes first because _hp is capped by it. Without resetHp a higher maximum
        // does not heal.
        _maxHp = (int)GetAdditionRatio((int)GetData(ActorAttribute.MaxHp) + _hpLevBuf, PassiveType.HpUp);
        _hp = resetHp ? _maxHp : Math.Min(_hp, _maxHp);
        _atk = (int)((1 + _trialAttack) * ((int)GetData(ActorAttribute.Ap) + _atkLevBuf));
        _speed = (GetData(ActorAttribute.EntityMoveSpeed) + _speedLevBuf) * (1 + GetData(ActorAttribute.EntityMoveSpeedRate));
        UpdateHeadBar();
    }

    private void InitHeroData(HeroModel model)
    {
        AttributeData.CopyFrom(model.Data);
        AttributeData.Reset(ActorAttribute.MaxHp, model.Hp);
        AttributeData.Reset(ActorAttribute.Ap, model.Atk);
        UpdateHeroData(resetHp: true);
    }
}
