namespace Gloamfield.Reserve.Widgets;

/// <summary>Puts the text of a key into the label beside it.</summary>
public sealed class LanguagesText : Component
{
    public string LanguageKey = "";

    /// <summary>Each time it is shown, not only the first: it then follows a change of language.</summary>
    public bool _updateEnable;

    /// <summary>A key that the dictionary lacks shows nothing.</summary>
    public bool _NoEmpty;

    public Label ChangeText => Get<Label>() ?? throw new InvalidOperationException($"{this} needs a Label");

    public void UpdateText()
    {
        if (_NoEmpty && !ClientEntry.Localization.HasRawString(LanguageKey))
            ChangeText.Text = "";
        else
            ChangeText.SetText(LanguageKey);
    }

    protected override void OnStarted() => UpdateText();

    protected override void OnEnabled()
    {
        if (_updateEnable)
            UpdateText();
    }
}
