namespace Gloamfield.Client.Screens.Hub;

/// <summary>A chest of the main levels waits.</summary>
public sealed class ChapterBoxDot : RedDotBase
{
    public override RedDotType Type => RedDotType.ChapterBox;

    public override bool ShowRedDot(int para) => MainRedDotFunction.Instance.IsChapterBox();
}
