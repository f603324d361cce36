using Gloamfield.Engine.Templates;

namespace Gloamfield.Client.Ui;

/// <summary>A label whose text in the template is a key: it shows what that means in the player's language.</summary>
public sealed class UITextEx : Label
{
    [Authored("Text")]
    public string Key { get; set; } = "";

    /// <summary>Shows the text of another key.</summary>
    public void SetLanguageKey(string key) => this.SetText(Key = key);

    protected override void OnWoken()
    {
        if (Text.Length == 0) // its screen may have given it a text while it was hidden
            SetLanguageKey(Key);
    }
}
