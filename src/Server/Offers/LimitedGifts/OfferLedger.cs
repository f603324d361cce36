using Gloamfield.Server.Levels;
using static Gloamfield.Shared.Tables.TableDefine;

namespace Gloamfield.Server.Offers.LimitedGifts;

/// <summary>The story of the offers that come once to an account, by their groups.</summary>
public sealed class OfferLedger
{
    /// <summary>Called for by a battle, and waiting for their turn; the oldest first.</summary>
    public List<int> Due { get; } = [];

    public HashSet<int> Made { get; } = [];

    public HashSet<int> Bought { get; } = [];

    /// <summary>A first win, a loss and a weapon on trial each call for an offer.</summary>
    private sealed class Listener : ISettlementListener
    {
        public void Settled(Player player, Outcome outcome)
        {
            var ledger = player.Get<OfferLedger>();
            var rows = player.Tables.All<DRLimitGift>();
            if (outcome.Won) // comfort that has not had its turn yet would come too late
                ledger.Due.RemoveAll(group => rows.Any(row => row.Group == group && row.Kind() == LimitGiftsType.Fail));

            var called = outcome.IsFirstWin ? outcome.Level.WinGift : outcome.Won ? [] : outcome.Level.LossGift;
            var groups = rows.Where(row => called.Contains(row.Id) || row.Id == outcome.TrialGift).Select(row => row.Group);
            ledger.Due.AddRange([.. groups.Except(ledger.Made).Except(ledger.Due)]);
        }
    }
}
