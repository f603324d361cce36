namespace Gloamfield.Client.Ui;

public sealed partial class MainRedDotFunction
{
    /// <summary>The next chest of the main levels can be claimed.</summary>
    public bool IsChapterBox() => Global.chapterList.ElementAtOrDefault(Global.RealBoxIndex) is { } next && Global.IsFinish(next);
}
