/*
 * Checks the game's clock, its day borders and the texts made from times. The clock is static and
 * shared: GetServerTime sets it, Tick moves it on, and Dispose puts it back to 0 so that the next
 * test finds it untold.
 */
using static Gloamfield.Client.Util.Utils;

namespace Gloamfield.Client.Tests.Util;

public sealed class TimeHelpTests : IDisposable
{
    public void Dispose() => TimeHelp.GetServerTime(0);

    /// <summary>
    /// Up to 3600 seconds it shows minutes and seconds, above that hours and minutes, so 3601 reads
    /// 01:00. Negative times count as 0, and a whole day gives an empty text here.
    /// </summary>
    [Theory]
    [InlineData(-5, "00:00")]
    [InlineData(59, "00:59")]
    [InlineData(3600, "60:00")]
    [InlineData(3601, "01:00")]
    [InlineData(86399, "23:59")]
    [InlineData(86400, "")]
    public void A_countdown_shows_its_two_largest_units(long seconds, string expected) =>
        Assert.Equal(expected, TimeHelp.CountDownTimeToString(seconds, lang: false));

    [Theory]
    [InlineData(3725, "01:02:05")]
    [InlineData(360000, "100:00:00")]
    [InlineData(-1, "00:00:00")]
    public void A_full_countdown_shows_hours_beyond_a_day(long seconds, string expected) =>
        Assert.Equal(expected, TimeHelp.CountDownFullTimeToString(seconds));

    /// <summary>
    /// Dates are compared, not hours passed: two minutes across midnight make one day, and 27 days
    /// and 23 hours make 28.
    /// </summary>
    [Theory]
    [InlineData("2026-03-10 00:01", "2026-03-09 23:59", true, 1)]
    [InlineData("2026-03-10 12:00", "2026-03-10 00:00", false, 0)]
    [InlineData("2026-03-10 12:00", "2026-02-10 13:00", true, 28)] // the same day of another month
    public void Days_end_at_midnight(string now, string then, bool isAnotherDay, int daysAgo)
    {
        TimeHelp.GetServerTime(Stamp(now));

        Assert.Equal(isAnotherDay, TimeHelp.AnotherDay(Stamp(then)));
        Assert.Equal(daysAgo, TimeHelp.OffsetDay(Stamp(then)));
        Assert.Equal(Stamp("2026-03-10 00:00"), TimeHelp.GetBeforeDawnTime());
        Assert.Equal(Stamp("2026-03-11 00:00"), TimeHelp.GetAfterDawnTime());
    }

    [Fact]
    public void The_clock_stands_until_the_server_has_told_the_time_and_then_never_stops()
    {
        // A time of 0 means that the server has not spoken yet, so a tick must leave it alone.
        TimeHelp.Tick();
        Assert.Equal(0, TimeHelp.CurTime);

        TimeHelp.GetServerTime(1000);
        TimeHelp.Tick();
        Assert.Equal(1001, TimeHelp.CurTime);
    }

    [Fact]
    public void A_time_of_the_server_is_read_with_and_without_fractions()
    {
        Assert.Equal(86400, TimeHelp.GetServerInfoTimeStamp("1970-01-02T00:00:00Z"));
        Assert.Equal(86400, TimeHelp.GetServerInfoTimeStamp("1970-01-02T00:00:00.52Z"));
        // Text that is no time gives 0 instead of an exception.
        Assert.Equal(0, TimeHelp.GetServerInfoTimeStamp(""));
        Assert.Equal(0, TimeHelp.GetServerInfoTimeStamp("at dusk"));
        Assert.Equal("1970-01-02 00:00:00", TimeHelp.TimeToUTCFullString(86400));
    }

    /// <summary>
    /// Inputs and expected dawns go through the same conversion, so they can be compared as
    /// readable dates.
    /// </summary>
    private static long Stamp(string time) => TimeHelp.ConvertDateTimeInt(DateTime.Parse(time));
}
