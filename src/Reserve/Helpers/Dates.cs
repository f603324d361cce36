/*
 * Converts between second stamps, DateTime values and text for display or from web servers, as
 * extensions of Utils.TimeHelp. The current moment is read from CurTime, and the hour, minute and
 * text forms all pass their stamp through TimeStampToDateTime, so they agree on one clock.
 */
using System.Globalization;

namespace Gloamfield.Reserve.Helpers;

public static class Dates
{
    extension(Utils.TimeHelp)
    {
        public static long GetTimeStamp() => Utils.TimeHelp.CurTime;

        /// <summary>Reads a date as web servers write it, in UTC. What is none is logged and gives the earliest date.</summary>
        public static DateTime FormattingGMT(string gmt)
        {
            // An offset after GMT is kept by dropping the letters: "12:00 GMT+08:00" is read as
            // 12:00 +08:00 and returned as 04:00 UTC. AssumeUniversal covers texts without any
            // offset.
            if (DateTimeOffset.TryParse(gmt.Replace("GMT+", "+"), CultureInfo.InvariantCulture, DateTimeStyles.AssumeUniversal, out var at))
                return at.UtcDateTime;
            Utils.Debugger.LogError($"时间转换错误...{gmt} (this is no time)");
            return DateTime.MinValue;
        }

        public static DateTime GetDateTime() => Utils.TimeHelp.TimeStampToDateTime(Utils.TimeHelp.CurTime);

        // The stamp counts seconds from 1970, and the result is marked as UTC because UnixEpoch
        // is.
        public static DateTime TimeStampToUTCDateTime(long stamp) => DateTime.UnixEpoch.AddSeconds(stamp);

        /// <summary>The seconds between two moments, without the whole days.</summary>
        public static int TimeBetweenTwoTime(DateTime ago, DateTime now) =>
            (int)(Utils.TimeHelp.TimeBetweenTwoTimeTwo(ago, now) % Utils.TimeHelp.Day);

        // Duration drops the sign, so the order of the moments doesn't matter; fractions of a
        // second are cut off.
        public static int TimeBetweenTwoTimeTwo(DateTime ago, DateTime now) => (int)(now - ago).Duration().TotalSeconds;

        public static int TimeToStringWholeHour(long stamp) => Utils.TimeHelp.TimeStampToDateTime(stamp).Hour;

        public static int TimeToStringMinute(long stamp) => Utils.TimeHelp.TimeStampToDateTime(stamp).Minute;

        public static string TimeToElectronicString(long stamp, bool lang) =>
            Utils.TimeHelp.Pair("Time_H_M", Utils.TimeHelp.TimeToStringWholeHour(stamp), Utils.TimeHelp.TimeToStringMinute(stamp), lang);

        /// <param name="stamp">0 is now.</param>
        public static string TimeToString(long stamp) =>
            Utils.TimeHelp.TimeStampToDateTime(stamp == 0 ? Utils.TimeHelp.CurTime : stamp).ToString("yyyy'/'MM-dd HH:mm");
    }
}
