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

    /// <summary>Shows what the server wrote: the text of a key, and plain words as they are.</summary>
    public static void SetKeyOrWords(this Label label, string words) =>
        label.Text = ClientEntry.Localization.HasRawString(words) ? Utils.Text.GetLanguageText(words) : words;

    /// <summary>Shows a text as it is. Without one the label is hidden and takes no room.</summary>
    public static void Show(this Label label, string? text)
    {
        label.Text = text ?? "";
        label.Object.Active = label.Text.Length > 0;
    }

    /// <summary>Shows a text in the pill or badge around the label. Without one that is hidden.</summary>
    public static void ShowWithin(this Label label, string? text)
    {
        label.Text = text ?? "";
        label.Object.Parent!.Active = label.Text.Length > 0;
    }
}
