namespace Gloamfield.Client.Battles.Actors;

// What buffs do to their carrier.
public abstract partial class ActorBase
{
    /// <summary>Gives it a buff by its id, which may cheer it on. The dead take none.</summary>
    public void AddBuff(int buffId, ActorBase? attacker)
    {
        if (!IsDead && buff.AddBuff(buffId, attacker) is { buffTable: { Inspire: true } row })
            GetInspireBuff(row);
    }

    public void AddBuff(List<int> buffIds, ActorBase? attacker)
    {
        foreach (var id in buffIds)
            AddBuff(id, attacker);
    }

    /// <summary>Whether a kind of buff works on it at all.</summary>
    public virtual bool CanAddBuff(BuffType type) => true;

    public void DeleteBuff(int buffId) => buff.DeleteBuffData(buffId);

    /// <summary>It bleeds or burns; no shield helps.</summary>
    public void BuffDamage(BuffData data) =>
        ChangeHpDataAndHeadBar((int)(data.TickDamage() / BuffResist), PopTextType.NormalDmg, 0, null);

    public void BuffTreatment(BuffData data)
    {
        if (data.RatioValue > 0)
            RecoveryHp((int)(data.RatioValue * MaxHp));
    }

    /// <summary>A buff has come that cheers it on.</summary>
    protected virtual void GetInspireBuff(DRBuff row) { }

    /// <summary>A buff is about to make it invincible.</summary>
    protected internal virtual void GetInvincibleState() { }
}
