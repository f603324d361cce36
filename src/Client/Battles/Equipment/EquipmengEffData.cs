using Gloamfield.Client.Battles.Actors;

namespace Gloamfield.Client.Battles.Equipment;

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

    /// <summary>What the table says of it.</summary>
    public DREquipmentEff Table { get; private set; } = row;

    /// <summary>Its first number, as it stands now.</summary>
    public float paramValue { get; set; } = row.Param1;

    public EquipmentEffCondition Confition => (EquipmentEffCondition)Table.Condition;

    public EquipmentEffType EffType => (EquipmentEffType)Table.Type;

    /// <summary>What it gives while it holds is given.</summary>
    public bool InUse { get; private set; }

    /// <summary>It has rested enough.</summary>
    public bool Valid => owner.Stage.Clock.GameTime > _nextTime;

    /// <summary>The hero has buffs from it.</summary>
    public bool CheckBuff() => _buffs.Count > 0;

    /// <summary>A better one of its group takes its place, and goes on with its counts.</summary>
    public void ChangeData(DREquipmentEff better) => (Table, paramValue) = (better, better.Param1);

    /// <summary>It was used and rests.</summary>
    public void Trigger(float seconds) => _nextTime = owner.Stage.Clock.GameTime + seconds;

    /// <summary>The hero has these buffs from it, until it is <see cref="Over"/>.</summary>
    public void Trigger(List<int> buffIds)
    {
        Over();
        _buffs.AddRange(buffIds);
        InUse = true;
    }

    /// <summary>Takes back what it has given.</summary>
    public void Over()
    {
        foreach (var id in _buffs)
            owner.DeleteBuff(id);
        _buffs.Clear();
        InUse = false;
    }

    /// <summary>The hero was hit.</summary>
    public void Hurt()
    {
        if (!Valid)
            return;
        if (EffType is EquipmentEffType.Buff or EquipmentEffType.Invincible)
        {
            Trigger(Table.Param1);
            owner.buff.AddBuff(Table.BuffList, owner);
        }
        else if (EffType == EquipmentEffType.ShockWave)
        {
            Trigger(WaveRest);
            ShockWave();
        }
    }

    /// <summary>Lost health makes the hero better, up to a limit.</summary>
    public void HpLose(int damage)
    {
        _loseHPVal += damage;
        if (_loseHPVal < Table.Param1 * owner.MaxHp * 0.01f)
            return;
        _loseHPVal = 0;
        _upAttributeValue += Table.Param3;
        if (_upAttributeValue < Table.Max)
            RaiseAttribute();
    }

    /// <summary>The hero has beaten somebody big.</summary>
    public void KillBossOrElite()
    {
        if (EffType is EquipmentEffType.ShieldBuff or EquipmentEffType.ShieldShockWave)
            owner.SetShildValue(1);
        else if (EffType == EquipmentEffType.Buff)
            owner.AddBuff(Table.BuffList, owner);
    }

    /// <summary>The hero has beaten somebody small: it acts when they are more than so many.</summary>
    public void UpdatekillEnemyCount()
    {
        if (++_killEnemyAmout <= Table.Param1)
            return;
        _killEnemyAmout = 0;
        if (EffType == EquipmentEffType.Attribute)
            RaiseAttribute();
        else if (EffType == EquipmentEffType.Recovery)
            HealShare();
        else if (EffType == EquipmentEffType.ShieldBuff)
            owner.SetShildValue(1);
    }

    /// <summary>The hero was on the move for so long.</summary>
    public void UpdateMove(float seconds)
    {
        _curMovetime += seconds;
        if (_curMovetime <= Table.Param1)
            return;
        _curMovetime = 0;
        if (EffType == EquipmentEffType.RecoverySec)
            HealShare();
    }

    /// <summary>Looks how far the hero has come.</summary>
    public void UpdateMoveDis()
    {
        var place = owner.WPosition;
        if (_lastActorPos != Vector2.Zero) // the first look only remembers
            _moveDistance += Vector2.Distance(_lastActorPos, place);
        _lastActorPos = place;
        if (EffType == EquipmentEffType.Lightning && _moveDistance >= Table.Param1)
            Lighting();
        else if (EffType == EquipmentEffType.MagicField && _moveDistance >= Table.Param3)
            MagicField(place, null);
        else
            return;
        _moveDistance = 0;
    }

    private void HealShare() => owner.RecoveryHp((int)(Table.Param2 * 0.01f * owner.MaxHp));

    private void RaiseAttribute()
    {
        owner.UpdateData((ActorAttribute)Table.Param2, AttriOriginType.Type.EquipEff, Table.Param3);
        owner.UpdateHeroData(resetHp: false);
    }
}
