using System.Globalization;

namespace Gloamfield.Client.Util;

public static partial class Utils
{
    /// <summary>
    /// The server's clock, as the client keeps it: whole seconds since 1970, set by each word from the server and ticking in
    /// between. Days begin and end by it, never by the player's own clock.
    /// </summary>
    public static class TimeHelp
    {
        public const long Day = Days.Day;

        private const long Hour = Days.Hour;

        /// <summary>Now; 0 while the server has not said anything yet.</summary>
        public static long CurTime { get => ClientEntry.Run.CurTime; private set => ClientEntry.Run.CurTime = value; }

        /// <summary>The machine's own clock, which the player can set: for logs and the like, never for what he may claim.</summary>
        public static DateTimeOffset MachineNow => DateTimeOffset.UtcNow;

        public static void GetServerTime(long serverTime) => CurTime = serverTime;

        /// <summary>Another second has passed.</summary>
        public static void Tick()
        {
            if (CurTime != 0)
                CurTime++;
        }

        /// <summary>
        /// Sets the clock from the date that any web server puts on its answers, or from the machine's own clock, which gives false.
        /// </summary>
        public static async Task<bool> GetWebTime(string url)
        {
            try
            {
                if (url != "")
                {
                    using var reply = await Web.GetAsync(url);
                    CurTime = (reply.Headers.Date ?? throw new HttpRequestException("no date in the answer")).ToUnixTimeSeconds();
                    return true;
                }
            }
            catch (Exception fault) when (fault is HttpRequestException or TaskCanceledException)
            {
                Debugger.LogWarning($"The web did not tell the time: {fault.Message}");
            }

            CurTime = MachineNow.ToUnixTimeSeconds();
            return false;
        }

        public static DateTime TimeStampToDateTime(long stamp) => DateTime.UnixEpoch.AddSeconds(stamp);

        public static long ConvertDateTimeInt(DateTime date) => (long)(date - DateTime.UnixEpoch).TotalSeconds;

        /// <summary>Day of the month.</summary>
        public static int Today() => Days.Date(CurTime).Day;

        /// <summary>When today began.</summary>
        public static long GetBeforeDawnTime() => Days.Start(CurTime);

        /// <summary>When tomorrow begins.</summary>
        public static long GetAfterDawnTime() => Days.NextDay(CurTime);

        /// <summary>Whether it is another day than it was then.</summary>
        public static bool AnotherDay(long stamp) => !Days.Same(CurTime, stamp);

        /// <summary>How many days ago that was: 0 earlier today, 1 yesterday.</summary>
        public static int OffsetDay(long stamp) => stamp == 0 ? 0 : (int)((CurTime - Days.Start(stamp)) / Day);

        /// <summary>Whole days from one moment to another; 0 when there are none.</summary>
        public static int GetDayBetweenStamp(long start, long end) => end <= start ? 0 : (int)((end - start) / Day);

        /// <summary>Reads a time as the server writes it, such as 2026-01-31T08:00:00Z; 0 for none.</summary>
        public static long GetServerInfoTimeStamp(string isoTime) =>
            DateTimeOffset.TryParse(isoTime, CultureInfo.InvariantCulture, DateTimeStyles.AssumeUniversal, out var time)
                ? time.ToUnixTimeSeconds()
                : 0;

        /// <summary>Minutes and seconds up to an hour, then hours and minutes; nothing from a day on.</summary>
        public static string CountDownTimeToString(long seconds, bool lang)
        {
            seconds = System.Math.Max(seconds, 0);
            return seconds switch
            {
                <= Hour => Pair("Time_M_S", seconds / 60, seconds % 60, lang),
                < Day => Pair("Time_H_M", seconds / Hour, seconds / 60 % 60, lang),
                _ => "",
            };
        }

        /// <summary>Hours, minutes and seconds; there may be more than 24 hours.</summary>
        public static string CountDownFullTimeToString(long seconds)
        {
            seconds = System.Math.Max(seconds, 0);
            return $"{seconds / Hour:D2}:{seconds / 60 % 60:D2}:{seconds % 60:D2}";
        }

        /// <summary>Minutes and seconds of a time in battle.</summary>
        public static string TimeToMinuteSecondString(long time, bool lang) => Pair("Time_M_S", time / 60 % 60, time % 60, lang);

        /// <summary>Date and time in UTC, for logs and analytics; 0 is now.</summary>
        public static string TimeToUTCFullString(long stamp)
        {
            if (stamp == 0)
                stamp = CurTime != 0 ? CurTime : MachineNow.ToUnixTimeSeconds();
            return $"{DateTimeOffset.FromUnixTimeSeconds(stamp):yyyy-MM-dd HH:mm:ss}";
        }

        internal static string Pair(string key, long large, long small, bool lang) =>
            lang ? Text.GetLanguageText(key, large, small) : $"{large:D2}:{small:D2}";
    }
}
