using Gloamfield.Shared.Schema;
using Gloamfield.Shared.Tables;

namespace Gloamfield.Shared.Rules;

/// <summary>When a month card pays, and when it is for sale. What it grants meanwhile is summed by <see cref="Perks"/>.</summary>
public static class Cards
{
    /// <summary>None when it was never bought or has run out.</summary>
    public static MonthCard? Running(this MonthCards cards, int id, long now) =>
        cards.MonthCardList.FirstOrDefault(card => card.CardId == id && Perks.IsRunning(card, now));

    public static bool IsDue(this MonthCard card, long now) => Perks.IsRunning(card, now) && !Days.Same(card.AwardTime, now);

    /// <summary>A running card is sold again only in its last days.</summary>
    public static bool CanRenew(this MonthCard card, DRMonth row, long now) => card.EndTime - now <= row.Renew * Days.Day;
}
