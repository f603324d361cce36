namespace Gloamfield.Client.Ui;

/// <summary>The coloured head of a screen: what it is, in a title, a line and a large picture. Its template can say all of that.</summary>
public sealed class Banner : UiPart
{
    public Image card = null!;
    public Image picture = null!;
    public Label titleLabel = null!;
    public Label lineLabel = null!;

    /// <param name="colour">That of a card: white, green, blue, purple, golden, red, orange, pink or night.</param>
    public void Paint(string colour, string pictureName) =>
        (card.Picture, picture.Picture) = (Stage.Pictures.Find("ui/card-" + colour), Stage.Pictures.Find(pictureName));
}
