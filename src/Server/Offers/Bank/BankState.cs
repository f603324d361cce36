using Gloamfield.Server.Levels;
using static Gloamfield.Shared.Tables.TableDefine;

namespace Gloamfield.Server.Offers.Bank;

/// <summary>Gives the player his first piggy bank, fills it with his battles, and replaces one that he has left too long.</summary>
public sealed class BankState : ITurnStep, ISettlementListener
{
    public void Turn(Player player, Turn turn)
    {
        var bank = player.Get<UserBank>();
        if (bank.BankId == 0 && player.IsOpen(Function.PiggyBank) && player.Tables.Find<DRBank>(PiggyBank.First) is { } first)
            (bank.BankId, bank.Value) = (first.Id, first.Start);
        bank.MoveOnIfLapsed(player.Now, player.Tables.Find<DRBank>);
    }

    public void Settled(Player player, Outcome outcome)
    {
        var bank = player.Get<UserBank>();
        if (!outcome.Counts || bank.EndTime > 0 || player.Tables.Find<DRBank>(bank.BankId) is not { } row)
            return;
        bank.Value = Math.Min(bank.Value + row.Earn, row.End);
        if (bank.IsFull(row))
            bank.EndTime = player.Now + row.Refresh * Days.Day;
    }
}
