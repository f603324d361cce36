using Gloamfield.Client.Util;

namespace Gloamfield.Client.Platform;

/// <summary>Tells whoever studies the game what players do. On the desktop it goes to the log.</summary>
public static class ChannelLogic
{
    public static void GoogleEvent(string name, params ReadOnlySpan<(string Key, string Value)> values)
    {
        var text = $"Analytics: {name}";
        foreach (var (key, value) in values)
            text += $" {key}={value}";
        Utils.Debugger.Log(text);
    }
}
