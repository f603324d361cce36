namespace Gloamfield.Client.Net;

/// <summary>How the connection speaks to the player.</summary>
public interface IGameFront
{
    /// <param name="isKey">The text is the key of a text in the player's language.</param>
    void ShowTip(string text, bool isKey);

    /// <summary>Shows a message with one or two buttons. All texts are keys.</summary>
    void Ask(string content, string ok, Action onOk, string? cancel = null, Action? onCancel = null);

    /// <summary>Leads back to the title.</summary>
    void Restart();

    void Quit();
}
