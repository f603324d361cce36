namespace Gloamfield.Client.Screens.Hub;

/// <summary>What a feature does each time the main screen opens. It lies in the feature's folder and is found by itself.</summary>
public interface IMainOpening
{
    void OnMainOpened(UIMain main);
}
