using Gloamfield.Shared.Schema;
using Gloamfield.Shared.Tables;

namespace Gloamfield.Shared.Rules;

/// <summary>The piggy bank fills with battles. Once full it can be broken for some days; then a larger one takes its place.</summary>
public static class PiggyBank
{
    public const int First = 1;

    public static bool IsFull(this UserBank bank, DRBank row) => bank.Value >= row.End;

    public static bool CanBreak(this UserBank bank, DRBank row, long now) => bank.BuyTime == 0 && bank.IsFull(row) && now < bank.EndTime;

    public static bool HasLapsed(this UserBank bank, DRBank row, long now) => bank.IsFull(row) && bank.EndTime > 0 && bank.EndTime <= now;

    /// <summary>What a bank holds that was left too long goes into the next. The last one stays as it is, for good.</summary>
    public static void MoveOnIfLapsed(this UserBank bank, long now, Func<int, DRBank?> find)
    {
        if (find(bank.BankId) is { } row && bank.HasLapsed(row, now) && find(row.Id + 1) is { } next)
            (bank.BankId, bank.EndTime) = (next.Id, 0);
    }

    /// <summary>How far its bar is filled, from 0 to 1.</summary>
    public static float Share(this DRBank row, float value) => Math.Clamp((value - row.Start) / (row.End - row.Start), 0, 1);
}
