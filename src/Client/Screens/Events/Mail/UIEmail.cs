/*
 * Lists the letters and opens the one that is clicked in info. UpdatePage runs at the start and at
 * each EmailsChanged; it rebuilds the rows and closes an open letter that is no longer in the
 * list.
 */
using Gloamfield.Shared.Schema;

namespace Gloamfield.Client.Screens.Events;

/// <summary>The mailbox: new letters above the others, the latest first.</summary>
public sealed class UIEmail : UIDisplay
{
    public RecyclerGridAdapter emailList = null!;
    public EmailContentInfo info = null!;

    private static GlobalComponent Global => ClientEntry.Global;

    public static bool IsNew(mail letter) => (LetterState)letter.State is LetterState.HasGifts or LetterState.Unread;

    /// <summary>An open letter closes first.</summary>
    protected internal override void OnClickBackGround()
    {
        if (info.Object.Active)
            info.Close();
        else
            CloseSelf();
    }

    protected override void OnInitDisplay()
    {
        ChannelLogic.SendAnalyticsPageEvent(AnalyticsPage.Mail);
        this.Listen(() => GlobalComponent.EmailsChanged += UpdatePage, () => GlobalComponent.EmailsChanged -= UpdatePage);
        UpdatePage();
    }

    private void UpdatePage()
    {
        // True sorts above false here, so new letters lead. Uid settles equal send times, which
        // keeps the order the same at each redraw.
        emailList.SetItems(Global.EmailInfo
            .OrderByDescending(IsNew)
            .ThenByDescending(static letter => letter.SendTime)
            .ThenByDescending(static letter => letter.Uid, StringComparer.Ordinal)
            .Select(letter => new EmailPrefabModel(letter, clicked => Stage.Begin(() => OpenLetter(clicked)))));
        info.CloseIfGone();
    }

    private async Task OpenLetter(mail listed)
    {
        // Only a letter without content is fetched. The mailbox may be closed during that wait,
        // hence the check below.
        var letter = listed.Content.Length > 0 ? listed : await Global.RpcCheckEmailContent(listed.Uid);
        if (letter != null && !IsClosed)
            info.SetData(letter);
    }
}
