using Gloamfield.Client.Util;
using Gloamfield.Engine.Ui;

namespace Gloamfield.Client.Ui;

/// <summary>Puts texts of the player's language into labels.</summary>
public static class TextExtend
{
    /// <summary>Shows the text of a key with {0}, {1} ... replaced. An empty key changes nothing.</summary>
    public static void SetText(this Label label, string? key, params object[] args)
    {
        if (!string.IsNullOrEmpty(key))
            label.Text = Utils.Text.GetLanguageText(key, args);
    }
}
