namespace Gloamfield.Client.Ui;

/// <summary>A number of a hero, a pet or a thing, and what it is about to become.</summary>
public sealed class StatLine : UiPart
{
    public Image icon = null!;
    public Label nameLabel = null!;
    public Label valueLabel = null!;
    public Label nextLabel = null!;

    /// <param name="next">In green behind it, or nothing.</param>
    public void Show(string value, string? next = null)
    {
        valueLabel.Text = value;
        nextLabel.ShowWithin(next);
    }

    /// <summary>Says what it is about, where the template can't.</summary>
    public void SetKind(string name, string picture) => (nameLabel.Text, icon.Picture) = (name, Stage.Pictures.Find(picture));
}
