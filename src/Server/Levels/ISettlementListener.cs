namespace Gloamfield.Server.Levels;

/// <summary>Whatever follows from a battle beside its rewards, such as a fuller piggy bank or an offer.</summary>
public interface ISettlementListener
{
    /// <summary>Comes once for a battle of any kind: after it is paid, before its records are kept and the next level opens.</summary>
    void Settled(Player player, Outcome outcome);
}
