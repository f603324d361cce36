using System.Numerics;
using Gloamfield.Client.Battle.Actors;
using Gloamfield.Shared.Tables;
using static Gloamfield.Shared.Tables.TableDefine;

namespace Gloamfield.Client.Battle.Equipment;

/// <summary>An effect that waits for its moment: it counts, rests between two uses, and knows what it holds.</summary>
public sealed partial class EquipmengEffData(Hero owner, DREquipmentEff row)
{
    private const float WaveRest = 2; // seconds between two waves that hits set off

    private readonly List<int> _buffs = []; // given, and to be taken back
    private double _nextTime = double.NegativeInfinity;
    private Vector2 _lastActorPos;
    private float _moveDistance;
    private float _curMovetime;
    private int _killEnemyAmout;
    private long _loseHPVal;
    private float _upAttributeValue;

    /// <summary>What the table says of it. A better one of its group may take its place.</summary>
    public DREquipmentEff Row { get; set; } = row;

    public EquipmentEffCondition Condition => (EquipmentEffCondition)Row.Condition;

    public EquipmentEffType Type => (EquipmentEffType)Row.Type;

    /// <summary>What it gives while it holds is given.</summary>
    public bool InUse { get; private set; }

    /// <summary>It has rested enough.</summary>
    public bool Valid => owner.Stage.Clock.GameTime > _nextTime;

    /// <summary>The hero has buffs from it.</summary>
    public bool CheckBuff() => _buffs.Count > 0;

    /// <summary>It was used and rests.</summary>
    public void Trigger(float seconds) => _nextTime = owner.Stage.Clock.GameTime + seconds;

    /// <summary>Gives its buffs for as long as something holds.</summary>
    public void GiveWhile(bool holds)
    {
        if (InUse == holds)
            return;
        InUse = holds;
        if (holds)
        {
            _buffs.AddRange(Row.BuffList);
            owner.TakeBuffs(_buffs);
            return;
        }

        foreach (var id in _buffs)
            owner.DeleteBuff(id);
        _buffs.Clear();
    }

    /// <summary>The hero was hit.</summary>
    public void Hurt()
    {
        if (!Valid)
            return;
        if (Type is EquipmentEffType.Buff or EquipmentEffType.Invincible)
        {
            Trigger(Row.Param1);
            owner.TakeBuffs(Row.BuffList);
        }
        else if (Type == EquipmentEffType.ShockWave)
        {
            Trigger(WaveRest);
            ShockWave();
        }
    }

    /// <summary>Lost health makes the hero better, up to a limit.</summary>
    public void HpLose(int damage)
    {
        _loseHPVal += damage;
        if (_loseHPVal < Row.Param1 * owner.MaxHp * 0.01f)
            return;
        _loseHPVal = 0;
        _upAttributeValue += Row.Param3;
        if (_upAttributeValue < Row.Max)
            RaiseAttribute();
    }

    /// <summary>The hero has beaten somebody big.</summary>
    public void KillBossOrElite()
    {
        if (Type is EquipmentEffType.ShieldBuff or EquipmentEffType.ShieldShockWave)
            owner.SetShildValue(1);
        else if (Type == EquipmentEffType.Buff)
            owner.AddBuff(Row.BuffList, owner);
    }

    /// <summary>The hero has beaten somebody small: it acts when they are more than so many.</summary>
    public void UpdatekillEnemyCount()
    {
        if (++_killEnemyAmout <= Row.Param1)
            return;
        _killEnemyAmout = 0;
        if (Type == EquipmentEffType.Attribute)
            RaiseAttribute();
        else if (Type == EquipmentEffType.Recovery)
            HealShare();
        else if (Type == EquipmentEffType.ShieldBuff)
            owner.SetShildValue(1);
    }

    /// <summary>The hero was on the move for so long.</summary>
    public void UpdateMove(float seconds)
    {
        _curMovetime += seconds;
        if (_curMovetime <= Row.Param1)
            return;
        _curMovetime = 0;
        if (Type == EquipmentEffType.RecoverySec)
            HealShare();
    }

    /// <summary>Looks how far the hero has come.</summary>
    public void UpdateMoveDis()
    {
        var place = owner.WPosition;
        if (_lastActorPos != Vector2.Zero) // the first look only remembers
            _moveDistance += Vector2.Distance(_lastActorPos, place);
        _lastActorPos = place;
        if (Type == EquipmentEffType.Lightning && _moveDistance >= Row.Param1)
            Lighting();
        else if (Type == EquipmentEffType.MagicField && _moveDistance >= Row.Param3)
            MagicField(place, null);
        else
            return;
        _moveDistance = 0;
    }

    private void HealShare() => owner.RecoveryHp((int)(Row.Param2 * 0.01f * owner.MaxHp));

    private void RaiseAttribute()
    {
        owner.UpdateData((ActorAttribute)Row.Param2, AttriOriginType.Type.EquipEff, Row.Param3);
        owner.UpdateHeroData(resetHp: false);
    }
}
