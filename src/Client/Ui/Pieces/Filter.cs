namespace Gloamfield.Client.Ui;

/// <summary>Narrows a list to one kind, or says how it is sorted. The first choice holds until the player makes another.</summary>
public sealed class Filter : DropDown
{
    /// <summary>Of the texts to choose from.</summary>
    public string[] Keys { get; set; } = [];

    protected override void OnWoken()
    {
        if (Options.Length == 0)
            Options = Array.ConvertAll(Keys, static key => Utils.Text.GetLanguageText(key));
        SetSilently(Math.Max(0, Chosen));
    }
}
