namespace Gloamfield.Client.Battle.Actors;

/// <summary>All that works on an actor for a while.</summary>
public sealed class Buff(ActorBase owner)
{
    public ActorBase Owner => owner;

    /// <summary>0 for who can't move, a half for who is slowed.</summary>
    public float SpeedSlowDown => 1;

    public bool IsInvincible => false;

    /// <summary>What all buffs together add to an attribute.</summary>
    public float GetBuffData(ActorAttribute attribute) => 0;

    public void AddBuff(int buffId, ActorBase? attacker)
    {
    }

    public void Tick(float seconds)
    {
    }

    /// <summary>The carrier was hurt: some buffs end with that.</summary>
    public void BeHurt()
    {
    }

    public void Clear()
    {
    }
}
