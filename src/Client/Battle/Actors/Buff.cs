using Gloamfield.Shared.Tables;

namespace Gloamfield.Client.Battle.Actors;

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

    public BuffData AddBuff(DRBuff row, ActorBase? attacker)
    {
        if ((BuffType)row.BuffType == BuffType.Invincible)
            owner.GetInvincibleState();
        if (Find(row) is { } known)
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
            Remove(buff);
            return;
        }
    }

    /// <summary>Called every half second.</summary>
    public void Tick(float seconds)
    {
        var now = owner.Stage.Clock.GameTime;
        var index = 0;
        for (var left = _buffs.Count; left > 0 && index < _buffs.Count; left--) // a tick may kill the carrier and end them all
        {
            var buff = _buffs[index];
            if (buff.IsOver(now) && !buff.LoseStack())
            {
                Remove(buff);
                continue;
            }

            index++;
            if (buff.HurtsAgain && buff.TriggerBuff(seconds))
                owner.BuffDamage(buff);
            else if (buff.buffType == BuffType.Recovery && buff.TriggerBuff(seconds))
                owner.BuffTreatment(buff);
        }
    }

    /// <summary>The carrier was hurt: some buffs end with that.</summary>
    public void BeHurt()
    {
        for (var i = _buffs.Count - 1; i >= 0; i--)
        {
            if ((BuffOverType)_buffs[i].buffTable.OverType == BuffOverType.BeHurt)
                Remove(_buffs[i]);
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

    private BuffData? Find(DRBuff row)
    {
        foreach (var buff in _buffs)
        {
            if (buff.ChangesAttribute ? buff.buffTable == row : buff.buffType == (BuffType)row.BuffType)
                return buff;
        }

        return null;
    }

    private void Remove(BuffData buff)
    {
        _buffs.Remove(buff);
        End(buff);
        Recount();
    }

    private void End(BuffData buff)
    {
        buff.End();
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
