using Gloamfield.Shared.Schema;
using Gloamfield.Shared.Tables;
using static Gloamfield.Shared.Tables.TableDefine;

namespace Gloamfield.Shared.Rules;

/// <summary>Which baskets of the day, the week and the month a player can have.</summary>
public static class Baskets
{
    private const int ForAFilm = 1;

    /// <summary>The others cost money.</summary>
    public static bool IsFree(DRGiftBag basket) => basket.PurchaseType == ForAFilm;

    public static bool IsOnOffer(DRGiftBag basket, int passed) => basket.Chapter[0] <= passed && passed <= basket.Chapter[1];

    /// <summary>How many were taken in the running day, week or month.</summary>
    public static int Taken(DRGiftBag basket, GiftBags all, long now) =>
        all.GiftBags_.TryGetValue(basket.Price, out var record) && PeriodOf(basket, record.BuyTime) == PeriodOf(basket, now)
            ? record.BuyCount
            : 0;

    public static int Left(DRGiftBag basket, GiftBags all, long now) => basket.Num - Taken(basket, all, now);

    private static int PeriodOf(DRGiftBag basket, long time) => (GiftBagType)basket.Type switch
    {
        GiftBagType.WeekGift => Days.Week(time),
        GiftBagType.MonthGift => Days.Month(time),
        _ => Days.Number(time),
    };
}
