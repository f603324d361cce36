using static Gloamfield.Client.Platform.SDKDefine;

namespace Gloamfield.Client.Screens.Shop;

/// <summary>How the baskets of the day, the week or the month are shown and reported.</summary>
/// <param name="Title">A key.</param>
internal sealed record BasketPeriod(string Title, string Colour, string FilmPlace, string FreeReason, string PaidReason)
{
    private static readonly BasketPeriod[] All =
    [
        new("GiftPackTitle_Day", "green", AdType_DayGift, CR_FreeDailyDiscount, CR_DailyDiscount),
        new("GiftPackTitle_Week", "blue", AdType_WeekGift, CR_FreeWeekDiscount, CR_WeekDiscount),
        new("GiftPackTitle_Month", "purple", AdType_MonthGift, CR_FreeMonthDiscount, CR_MonthDiscount),
    ];

    /// <param name="type">As in a basket's row, from 1.</param>
    public static BasketPeriod Of(int type) => All[type - 1];
}
