using System.Globalization;
using System.Text.RegularExpressions;

namespace Gloamfield.Client.Util;

public static partial class Utils
{
    [GeneratedRegex(@"\{(\d)\}")]
    private static partial Regex Place();

    /// <summary>How a number reaches the player: at most two decimals, no zeros behind them.</summary>
    public static string FormatNumber(double value) => value.ToString("0.##");

    private static readonly NumberFormatInfo Groups = new() { NumberGroupSeparator = "\u2009" };

    /// <summary>A whole number with its thousands set apart.</summary>
    public static string FormatCount(long value) => value.ToString("#,0", Groups);

    /// <summary>In thousands, cut after one decimal, so that too little never reads as enough: 12399 is 12.3K.</summary>
    public static string FormatThousands(long value) => $"{FormatNumber(value / 100 / 10.0)}K";

    /// <summary>Texts in the player's language.</summary>
    public static partial class Text
    {
        /// <summary>The text of a key with {0}, {1} ... replaced; a place for which there is no argument stays empty.</summary>
        public static string GetLanguageText(string key, params object[] args)
        {
            var showKeys = StandaloneGame.Instance is { _languageReplace: false };
            var text = (showKeys ? key : ClientEntry.Localization.GetString(key)).Replace("\\n", "\n").Replace("/n", "\n");
            return Place().Replace(text, match => Show(args.ElementAtOrDefault(int.Parse(match.Groups[1].ValueSpan))));
        }

        private static string Show(object? value) =>
            value is float or double ? FormatNumber(Convert.ToDouble(value)) : value?.ToString() ?? "";
    }

    /// <summary>What this machine remembers. Players of one machine share it.</summary>
    public static class Setting
    {
        public static bool HasSetting(Const.LocalSettingKey key) => ClientEntry.Setting.HasSetting(key.ToString());

        public static bool GetBool(Const.LocalSettingKey key, bool otherwise) => ClientEntry.Setting.GetBool(key.ToString(), otherwise);

        public static int GetInt(Const.LocalSettingKey key, int otherwise) => ClientEntry.Setting.GetInt(key.ToString(), otherwise);

        public static float GetFloat(Const.LocalSettingKey key, float otherwise) => ClientEntry.Setting.GetFloat(key.ToString(), otherwise);

        public static string GetString(Const.LocalSettingKey key, string otherwise) =>
            ClientEntry.Setting.GetString(key.ToString(), otherwise);

        /// <summary>Lasts at once; the others last after <see cref="Save"/>.</summary>
        public static void SetBool(Const.LocalSettingKey key, bool value)
        {
            ClientEntry.Setting.SetBool(key.ToString(), value);
            Save();
        }

        public static void SetInt(Const.LocalSettingKey key, int value) => ClientEntry.Setting.SetInt(key.ToString(), value);

        public static void SetFloat(Const.LocalSettingKey key, float value) => ClientEntry.Setting.SetFloat(key.ToString(), value);

        public static void SetString(Const.LocalSettingKey key, string value) => ClientEntry.Setting.SetString(key.ToString(), value);

        public static void Save() => ClientEntry.Setting.Save();
    }

    /// <summary>The log of the running game.</summary>
    public static partial class Debugger
    {
        private static bool IsOn => StandaloneGame.Instance is { DebugLog: true };

        /// <summary>Only in a build with DebugLog, as the next.</summary>
        public static void Log(string msg)
        {
            if (IsOn)
                ClientEntry.Stage!.Log.Info(msg);
        }

        public static void LogFormat(string format, params ReadOnlySpan<object?> args)
        {
            if (IsOn)
                ClientEntry.Stage!.Log.Info(string.Format(format, args));
        }

        public static void LogWarning(string msg) => ClientEntry.Stage!.Log.Warning(msg);

        public static void LogError(string msg, Exception? cause = null) => ClientEntry.Stage!.Log.Error(msg, cause);
    }
}
