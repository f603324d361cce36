namespace Gloamfield.Client.Screens.Hub;

public sealed partial class UIChapterBox
{
    /// <summary>For a list that tells which row is in the middle: at any chest, the next one to claim is described anew.</summary>
    public void SelectModels(int index)
    {
        if (index >= 1 && index <= Global.chapterList.Count)
            UpdateData();
    }
}
