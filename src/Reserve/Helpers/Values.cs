using System.Security.Cryptography;
using System.Text;
using Gloamfield.Client.Battles.View;

namespace Gloamfield.Reserve.Helpers;

public static class Values
{
    extension(Utils)
    {
        /// <summary>Only for a key that is there.</summary>
        public static void SetMapData(Dictionary<int, float> map, int key, float value)
        {
            if (map.ContainsKey(key))
                map[key] = value;
        }

        /// <summary>Adds to the value of a key that is there, but not below 0.</summary>
        public static void UpdateMapData(Dictionary<int, float> map, int key, int add) =>
            Utils.SetMapData(map, key, MathF.Max(0, Utils.GetMapData(map, key) + add));

        public static float GetMapData(Dictionary<int, float> map, int key) => map.GetValueOrDefault(key);

        public static int RandomListIndex<T>(IReadOnlyList<T> list) => Utils.RandomInt(0, list.Count);

        /// <summary>A key, each as likely as its weight says; -1 when none has any.</summary>
        public static int RandomWeight(Dictionary<int, int> weights) =>
            weights.Keys.Skip(Utils.RandomWeight(weights.Values.ToList())).FirstOrDefault(-1);

        public static bool CircleAttack(Vector2 target, Vector2 center, float radius) => RangeDetect.CircleAttack(target, center, radius);

        /// <summary>A number between the first two of a list.</summary>
        public static float RandomFloatFromList(List<float> list)
        {
            if (list is [var min, var max, ..])
                return Utils.RandomFloat(min, max);
            Utils.Debugger.LogError($"{list.Count} count error");
            return 0;
        }

        /// <summary>A fingerprint of a text; it keeps no secret.</summary>
        public static string MD5Encrypt(string value) => Convert.ToHexString(MD5.HashData(Encoding.UTF8.GetBytes(value)));
    }

    extension(Utils.Text)
    {
        public static string RichTextColor(string content, string color) => $"<color={color}>{content}</color>";

        public static string NoBreakingSpace(string content) => content.Replace(' ', '\u00a0');
    }

    extension(Utils.Debugger)
    {
        public static void LogErrorFormat(string format, params ReadOnlySpan<object?> args) =>
            Utils.Debugger.LogError(string.Format(format, args));

        public static void LogInfo(string tag, string msg, params ReadOnlySpan<object?> args) =>
            ClientEntry.Stage!.Log.Info($"{tag}:{string.Format(msg, args)}");
    }

    extension(Utils.Collections)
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
}

public static class Comparer
{
    public static IComparer<T> GenComparer<T>(Comparison<T> compareFunc) => Comparer<T>.Create(compareFunc);
}
