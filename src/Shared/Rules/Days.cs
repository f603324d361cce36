namespace Gloamfield.Shared.Rules;

/// <summary>The game's calendar over Unix seconds: days begin at midnight UTC, weeks on Monday, months on the 1st.</summary>
public static class Days
{
    public const int Hour = 3600;
    public const int Day = 24 * Hour;

    private const int FromMondayToEpoch = 3; // the first day of 1970 was a Thursday

    /// <summary>The running number of the day.</summary>
    public static int Number(long time) => (int)(time / Day);

    /// <summary>The running number of the week.</summary>
    public static int Week(long time) => (Number(time) + FromMondayToEpoch) / 7;

    /// <summary>The running number of the month.</summary>
    public static int Month(long time) => Date(time).Year * 12 + Date(time).Month;

    public static DateOnly Date(long time) => DateOnly.FromDateTime(DateTimeOffset.FromUnixTimeSeconds(time).UtcDateTime);

    public static bool Same(long time, long other) => Number(time) == Number(other);

    /// <summary>How many midnights lie between two moments.</summary>
    public static int Between(long from, long to) => Number(to) - Number(from);

    /// <summary>The midnight that began the day, or that begins one some days later.</summary>
    public static long Start(long time, int daysLater = 0) => (long)(Number(time) + daysLater) * Day;

    public static long NextDay(long time) => Start(time, daysLater: 1);

    public static long NextWeek(long time) => ((Week(time) + 1L) * 7 - FromMondayToEpoch) * Day;

    public static long NextMonth(long time)
    {
        var date = Date(time);
        return Start(time, DateTime.DaysInMonth(date.Year, date.Month) - date.Day + 1);
    }
}
