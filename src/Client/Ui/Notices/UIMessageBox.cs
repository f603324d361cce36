/*
 * Shows a title, a text and one or two buttons, all taken from DisplayData, and hands the player's
 * choice back through its callbacks. OnInitDisplay wires the buttons and OnRefreshView fills the
 * view. A button marks the box as answered before closing it; if it goes away unmarked,
 * OnDestoryDisplay calls OnDismissed instead.
 */
namespace Gloamfield.Client.Ui;

/// <summary>Asks the player something, or tells him what he has to know.</summary>
public sealed class UIMessageBox : UIDisplay<Utils.UIParameter.UIMessageBox>
{
    private const float MarginWithoutTitle = 36;

    public Column panel = null!;
    public SceneObject ribbon = null!;
    public Label titleLabel = null!;
    public Label contentLabel = null!;
    public UILogicButton OkBtn = null!;
    public UILogicButton CancelBtn = null!;

    /// <summary>
    /// Must be set before CloseSelf, or an answered box could also report itself as dismissed.
    /// </summary>
    private bool _isAnswered;

    protected internal override bool WaitsItsTurn => true;

    public void OnClickOk()
    {
        _isAnswered = true;
        CloseSelf();
        DisplayData.OnOkEvent?.Invoke();
    }

    /// <summary>
    /// Unlike OK, which closes first, this runs the callback before it asks the box to close.
    /// </summary>
    public void OnClickCancel()
    {
        _isAnswered = true;
        DisplayData.OnCancelEvent?.Invoke();
        CloseSelf();
    }

    protected internal override void OnClickBackGround()
    {
        if (!DisplayData.needsAnswer)
            CloseSelf();
    }

    protected override void OnInitDisplay()
    {
        OkBtn.Clicked += OnClickOk;
        CancelBtn.Clicked += OnClickCancel;
    }

    protected internal override void OnRefreshView()
    {
        ribbon.Active = DisplayData.title.Length > 0;
        if (!ribbon.Active)
            panel.Padding = panel.Padding with { Top = MarginWithoutTitle };
        titleLabel.Text = Translate(DisplayData.title);
        contentLabel.Text = Translate(DisplayData.content);
        ShowCaption(OkBtn, DisplayData.okLabel, Utils.StringKey.Tips_Sure);
        ShowCaption(CancelBtn, DisplayData.cancelLabel, Utils.StringKey.Tips_Cancel);
        CancelBtn.Object.Active = !DisplayData.onlyOK;
        // For a film the button shows a video icon and picture, and its text is hidden.
        OkBtn.Icon = DisplayData.isAds ? Stage.Pictures.Find("icons/video") : null;
        OkBtn.textLabel!.Object.Active = !DisplayData.isAds;
        if (DisplayData.isAds)
            OkBtn.face!.Picture = Stage.Pictures.Find("ui/button-video");
    }

    protected override void OnDestoryDisplay()
    {
        if (!_isAnswered)
            DisplayData.OnDismissed?.Invoke();
    }

    /// <summary>
    /// A null or empty caption falls back to the given key, which is looked up even when language
    /// is off.
    /// </summary>
    private void ShowCaption(UILogicButton button, string? caption, string otherwise) =>
        button.SetText(string.IsNullOrEmpty(caption) ? Utils.Text.GetLanguageText(otherwise) : Translate(caption), replace: false);

    private string Translate(string text) => DisplayData.language && text.Length > 0 ? Utils.Text.GetLanguageText(text) : text;
}
