/*
 * Shows the announcement text that ClientEntry.Global holds, reading it anew at each refresh and
 * falling back to Notice_None when it is null or empty.
 */
namespace Gloamfield.Client.Screens.Hub;

/// <summary>What the server has to announce.</summary>
public sealed class UINotice : UIDisplay
{
    public Label noticeLabel = null!;
    public UILogicButton ok = null!;

    protected override void OnInitDisplay() => ok.Clicked += CloseSelf;

    protected internal override void OnRefreshView()
    {
        if (ClientEntry.Global.GetAnnouncementContent() is { Length: > 0 } text)
            noticeLabel.Text = text;
        else
            noticeLabel.SetText("Notice_None");
    }
}
