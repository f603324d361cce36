namespace Gloamfield.Client.Battle.Actors;

// What buffs do to their carrier.
public abstract partial class ActorBase
{
    public void AddBuff(int buffId, ActorBase? attacker)
    {
        if (!IsDead)
            buff.AddBuff(buffId, attacker);
    }
}
