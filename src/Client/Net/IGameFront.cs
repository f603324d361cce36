using Gloamfield.Client.Util;

namespace Gloamfield.Client.Net;

/// <summary>How the connection speaks to the player and ends the game. The game's screens stand behind it.</summary>
public interface IGameFront
{
    /// <param name="isKey">The text is the key of a text in the player's language.</param>
    void ShowTip(string text, bool isKey);

    /// <summary>Shows a message with one or two buttons. All texts are keys.</summary>
    void Ask(string content, string ok, Action onOk, string? cancel = null, Action? onCancel = null);

    void Restart();

    void Quit();
}

/// <summary>Stands in until there are screens: what the player should see goes to the log.</summary>
public sealed class LoggedFront : IGameFront
{
    public void ShowTip(string text, bool isKey) => Utils.Debugger.LogWarning(isKey ? Utils.Text.GetLanguageText(text) : text);

    public void Ask(string content, string ok, Action onOk, string? cancel, Action? onCancel) => ShowTip(content, isKey: true);

    public void Restart() => Utils.Debugger.LogWarning("The game should start again now");

    public void Quit() => Utils.Debugger.LogWarning("The game should end now");
}
