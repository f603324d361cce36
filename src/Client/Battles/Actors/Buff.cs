namespace Gloamfield.Client.Battles.Actors;

/// <summary>All that works on an actor for a while: one of each kind, and one of each row that changes an attribute.</summary>
public sealed class Buff(ActorBase owner)
{
    private readonly List<BuffData> _buffs = [];
    private readonly Stack<BuffData> _spare = new();
    private readonly float[] _attributes = new float[(int)ActorAttribute.Count]; // the sum of all changes

    /// <summary>In the order in which they came.</summary>
    public IReadOnlyList<BuffData> Buffs => _buffs;

    /// <summary>0 for who can't move, a half for who is slowed.</summary>
    public float SpeedSlowDown { get; private set; } = 1;

    public bool IsInvincible { get; private set; }

    public bool IsVertigoBuff { get; private set; }

    public bool IsFreezeBuff { get; private set; }

    /// <summary>What all buffs together add to an attribute.</summary>
    public float GetBuffData(ActorAttribute attribute) => _attributes[(int)attribute];

    /// <summary>Bleeding and burning: they hurt again and again, and the more, the more often they were given.</summary>
    public static bool IsDmgBuff(DRBuff row) => (BuffType)row.BuffType is BuffType.Bleeding or BuffType.Burn;

    public static bool IsRecoveryBuff(DRBuff row) => (BuffType)row.BuffType == BuffType.Recovery;

    public void AddBuff(List<int> ids, ActorBase? attacker)
    {
        foreach (var id in ids)
            AddBuff(id, attacker);
    }

    /// <returns>None when there is no such buff, or its kind does not work on the carrier.</returns>
    public BuffData? AddBuff(int id, ActorBase? attacker) =>
        id > 0 && Utils.Table.Load<DRBuff>(id) is { } row && owner.CanAddBuff((BuffType)row.BuffType) ? AddBuff(row, attacker) : null;

    public BuffData AddBuff(DRBuff row, ActorBase? attacker)
    {
        if ((BuffType)row.BuffType == BuffType.Invincible)
            owner.GetInvincibleState();
        if ((GetAttributeCacheBuff(row) ?? GetCacheBuff((BuffType)row.BuffType)) is { } known)
        {
            known.Renew(row);
            if (known.ChangesAttribute)
                Recount();
            return known;
        }

        var added = _spare.TryPop(out var spare) ? spare : new BuffData();
        added.Begin(owner, row, attacker);
        _buffs.Add(added);
        Recount();
        return added;
    }

    public void DeleteBuffData(int id)
    {
        foreach (var buff in _buffs)
        {
            if (buff.buffTable.Id != id)
                continue;
            DeleteBuffData(buff);
            return;
        }
    }

    public void DeleteBuffData(BuffData buff)
    {
        if (!_buffs.Remove(buff))
            return;
        End(buff);
        Recount();
    }

    /// <summary>Called every half second.</summary>
    public void Tick(float seconds)
    {
        var now = owner.Stage.Clock.GameTime;
        var index = 0;
        for (var left = _buffs.Count; left > 0 && index < _buffs.Count; left--) // a tick may kill the carrier and end them all
        {
            var buff = _buffs[index];
            if (buff.IsOver(now))
            {
                if (buff.SubOverlayTimes())
                    index++;
                else
                    DeleteBuffData(buff);
                continue;
            }

            index++;
            if (IsDmgBuff(buff.buffTable) && buff.TriggerBuff(seconds))
                owner.BuffDamage(buff);
            else if (IsRecoveryBuff(buff.buffTable) && buff.TriggerBuff(seconds))
                owner.BuffTreatment(buff);
        }
    }

    /// <summary>The carrier was hurt: some buffs end with that.</summary>
    public void BeHurt()
    {
        for (var i = _buffs.Count - 1; i >= 0; i--)
        {
            if (_buffs[i].overType == BuffOverType.BeHurt)
                DeleteBuffData(_buffs[i]);
        }
    }

    public void Clear()
    {
        if (_buffs.Count == 0)
            return;
        foreach (var buff in _buffs)
            End(buff);
        _buffs.Clear();
        Recount();
    }

    /// <summary>The one of a kind that takes the place of all others. Those that change attributes don't.</summary>
    private BuffData? GetCacheBuff(BuffType type)
    {
        foreach (var buff in _buffs)
        {
            if (buff.buffType == type && !buff.ChangesAttribute)
                return buff;
        }

        return null;
    }

    private BuffData? GetAttributeCacheBuff(DRBuff row)
    {
        foreach (var buff in _buffs)
        {
            if (buff.buffTable == row)
                return buff;
        }

        return null;
    }

    private void End(BuffData buff)
    {
        buff.Clear();
        _spare.Push(buff);
    }

    /// <summary>Works out what they do together.</summary>
    private void Recount()
    {
        Array.Clear(_attributes);
        (SpeedSlowDown, IsInvincible, IsVertigoBuff, IsFreezeBuff) = (1, false, false, false);
        foreach (var buff in _buffs)
        {
            _attributes[(int)buff.Attribute] += buff.Amount;
            IsInvincible |= buff.buffType == BuffType.Invincible;
            IsVertigoBuff |= buff.buffType == BuffType.Vertigo;
            IsFreezeBuff |= buff.buffType == BuffType.Freeze;
            if (IsVertigoBuff || IsFreezeBuff)
                SpeedSlowDown = 0;
            else if (buff.buffType == BuffType.SpeedSlow)
                SpeedSlowDown = MathF.Min(SpeedSlowDown, 0.5f);
        }
    }
}
