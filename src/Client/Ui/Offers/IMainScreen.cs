namespace Gloamfield.Client.Ui;

/// <summary>The main screen, as far as popups know it.</summary>
public interface IMainScreen
{
    /// <summary>Goes to one of its pages.</summary>
    /// <param name="sub">A section or a pop-up of that page; -1 for none.</param>
    void Skip(int page, int sub);
}
