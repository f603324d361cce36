namespace Gloamfield.Client.Ui;

/// <summary>The head of a popup about one thing: its cell, name and quality on a card in the quality's colour.</summary>
public sealed class ItemHead : UiPart
{
    public Image card = null!;
    public ItemCommonPrefab cell = null!;
    public Label nameLabel = null!;
    public Label qualityLabel = null!;
    public Label lineLabel = null!;

    /// <summary>The cell is filled as any other.</summary>
    /// <param name="line">A sentence about the thing, or none.</param>
    public void Show(string name, int quality, int qualityLevel = 0, string? line = null)
    {
        card.Picture = Stage.Pictures.Find("ui/card-" + QualityFrame.ColourOf(quality));
        nameLabel.Text = name;
        qualityLabel.Text = Utils.GetPlainQualityName(quality, qualityLevel);
        lineLabel.Show(line);
    }
}
