using Gloamfield.Engine.Scenes;
using Gloamfield.Engine.Ui;

namespace Gloamfield.Engine.Tests.Ui.Example;

/// <summary>One letter of the list, as high as its text.</summary>
public sealed class LetterRow : Component
{
    public Label title = null!;
    public Label text = null!;
    public Image gift = null!;
    public Button claim = null!;

    public void Show(Letter letter)
    {
        title.Text = letter.Title;
        text.Text = letter.Text;
        gift.Picture = Stage.Pictures.Find(letter.Gift);
    }
}
