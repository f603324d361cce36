using Gloamfield.Client.Net;
using Gloamfield.Client.Util;

namespace Gloamfield.Client.Platform;

/// <summary>Tells whoever studies the game what players do. On the desktop it goes to the log.</summary>
public static class ChannelLogic
{
    public static void GoogleEvent(string name, params ReadOnlySpan<(string Key, string Value)> values) => Write(name, values);

    public static void SendAnalyticsEvent(string name, params ReadOnlySpan<(string Key, string Value)> values) => Write(name, values);

    /// <param name="setType">"user_set", or "user_setOnce" to keep an earlier value.</param>
    public static void SetAnalyticsUserProperties(string name, string value, string setType) => Write(setType, [(name, value)]);

    /// <summary>Shows a film that is paid for with a reward. The desktop has none: it counts as watched at once.</summary>
    /// <param name="name">What it is watched for.</param>
    /// <param name="callback">Hears whether the reward was earned.</param>
    public static void PlayVedio(string name, Action<bool> callback)
    {
        Write("adReward_click", [("ad_name", name)]);
        callback(true);
    }

    /// <summary>There is no Google sign-in on the desktop: the player comes as a visitor.</summary>
    public static void GoogleLogin(Action<AccountInfo> callback) => callback(new AccountInfo(AccountType.Visitor, ""));

    private static void Write(string name, ReadOnlySpan<(string Key, string Value)> values)
    {
        var text = $"Analytics: {name}";
        foreach (var (key, value) in values)
            text += $" {key}={value}";
        Utils.Debugger.Log(text);
    }
}
