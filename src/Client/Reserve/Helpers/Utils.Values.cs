using System.Globalization;
using System.Numerics;
using System.Security.Cryptography;
using System.Text;
using Gloamfield.Client.Battle.View;
using Gloamfield.Client.Framework;
using Gloamfield.Engine;
using Gloamfield.Shared.Tables;

namespace Gloamfield.Client.Util;

public static partial class Utils
{
    /// <summary>Only for a key that is there.</summary>
    public static void SetMapData(Dictionary<int, float> map, int key, float value)
    {
        if (map.ContainsKey(key))
            map[key] = value;
    }

    /// <summary>Adds to the value of a key that is there, but not below 0.</summary>
    public static void UpdateMapData(Dictionary<int, float> map, int key, int add) =>
        SetMapData(map, key, MathF.Max(0, GetMapData(map, key) + add));

    public static float GetMapData(Dictionary<int, float> map, int key) => map.GetValueOrDefault(key);

    public static int RandomListIndex<T>(IReadOnlyList<T> list) => RandomInt(0, list.Count);

    /// <summary>A key, each as likely as its weight says; -1 when none has any.</summary>
    public static int RandomWeight(Dictionary<int, int> weights) =>
        weights.Keys.Skip(RandomWeight(weights.Values.ToList())).FirstOrDefault(-1);

    public static bool CircleAttack(Vector2 target, Vector2 center, float radius) => RangeDetect.CircleAttack(target, center, radius);

    /// <summary>A number between the first two of a list.</summary>
    public static float RandomFloatFromList(List<float> list)
    {
        if (list is [var min, var max, ..])
            return RandomFloat(min, max);
        Debugger.LogError($"{list.Count} count error");
        return 0;
    }

    /// <summary>A fingerprint of a text; it keeps no secret.</summary>
    public static string MD5Encrypt(string value) => Convert.ToHexString(MD5.HashData(Encoding.UTF8.GetBytes(value)));

    public static partial class Text
    {
        public static string RichTextColor(string content, string color) => $"<color={color}>{content}</color>";

        public static string NoBreakingSpace(string content) => content.Replace(' ', '\u00a0');
    }

    public static partial class Debugger
    {
        public static void LogErrorFormat(string format, params ReadOnlySpan<object?> args) => LogError(string.Format(format, args));

        public static void LogInfo(string tag, string msg, params ReadOnlySpan<object?> args) =>
            ClientEntry.Stage!.Log.Info($"{tag}:{string.Format(msg, args)}");
    }

    public static partial class Collections
    {
        /// <summary>Takes out the first; the default when there is none.</summary>
        public static T? ListPop<T>(List<T> list)
        {
            var first = list.FirstOrDefault();
            if (list.Count > 0)
                list.RemoveAt(0);
            return first;
        }
    }

    public static class Comparer
    {
        public static IComparer<T> GenComparer<T>(Comparison<T> compareFunc) => Comparer<T>.Create(compareFunc);
    }

    // Colours by quality, from white to gold. Any other quality counts as white.
    public static partial class Game
    {
        public static string GetQualityHexColor(int quality) => Pick(quality, "#C9C5BE", "#3EC626", "#3799ED", "#ED46EF", "#FF9000");

        public static string GetRoleColor(int quality) => Pick(quality, "#EADCCA", "#9BDC54", "#4C90D5", "#BD5AF6", "#FFAC11");

        public static string GetItmesColor(int quality) => Pick(quality, "#E1EAF1", "#9BDC54", "#62DCFF", "#FF90EE", "#FFEF83");

        public static string GetItmesOutColor(int quality) => Pick(quality, "#1E1F21", "#10360C", "#003663", "#42095F", "#6D1212");

        public static Color GetQualityColor(int quality) => Color.Parse(GetQualityHexColor(quality));

        public static string GetCurrencyCode(DRShop? row) => row == null ? "" : ClientEntry.Global.googleCurrencyCode(row.GoogleId);

        public static string GetCurrencyCode(DRMonth row) => ClientEntry.Global.googleCurrencyCode(row.GoolePayID);

        private static string Pick(int quality, params ReadOnlySpan<string> colors) => colors[quality is >= 1 and <= 5 ? quality - 1 : 0];
    }

    public static partial class TimeHelp
    {
        public static long GetTimeStamp() => CurTime;

        /// <summary>Reads a date as web servers write it, in UTC. What is none is logged and gives the earliest date.</summary>
        public static DateTime FormattingGMT(string gmt)
        {
            if (DateTimeOffset.TryParse(gmt.Replace("GMT+", "+"), CultureInfo.InvariantCulture, DateTimeStyles.AssumeUniversal, out var at))
                return at.UtcDateTime;
            Debugger.LogError($"时间转换错误...{gmt}");
            return DateTime.MinValue;
        }

        public static DateTime GetDateTime() => TimeStampToDateTime(CurTime);

        public static DateTime TimeStampToUTCDateTime(long stamp) => DateTime.UnixEpoch.AddSeconds(stamp);

        /// <summary>The seconds between two moments, without the whole days.</summary>
        public static int TimeBetweenTwoTime(DateTime ago, DateTime now) => (int)(TimeBetweenTwoTimeTwo(ago, now) % Day);

        public static int TimeBetweenTwoTimeTwo(DateTime ago, DateTime now) => (int)(now - ago).Duration().TotalSeconds;

        public static int TimeToStringWholeHour(long stamp) => TimeStampToDateTime(stamp).Hour;

        public static int TimeToStringMinute(long stamp) => TimeStampToDateTime(stamp).Minute;

        public static string TimeToElectronicString(long stamp, bool lang) =>
            Pair("Time_H_M", TimeToStringWholeHour(stamp), TimeToStringMinute(stamp), lang);

        /// <param name="stamp">0 is now.</param>
        public static string TimeToString(long stamp) => TimeStampToDateTime(stamp == 0 ? CurTime : stamp).ToString("yyyy'/'MM-dd HH:mm");
    }
}
