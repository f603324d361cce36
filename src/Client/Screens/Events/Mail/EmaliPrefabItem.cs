/*
 * Draws one letter as a row of the mailbox and passes a click on to the model's callback.
 * UpdateViews binds a model and has to run before a click can be handled.
 */
using System.Globalization;
using Gloamfield.Shared.Schema;
using static Gloamfield.Client.Util.Utils.TimeHelp;

namespace Gloamfield.Client.Screens.Events;

/// <summary>A row of the mailbox.</summary>
public sealed class EmaliPrefabItem : RecyclerBaseItem
{
    public UILogicButton button = null!;
    public Image paper = null!;
    public Image icon = null!;
    public Label title = null!;
    public Label sendtime = null!;
    public Label overdue = null!;
    public SceneObject redDot = null!;

    private EmailPrefabModel data = null!;

    /// <summary>
    /// EmailContentInfo takes its seal from here too, so the row and the open letter match.
    /// </summary>
    public static string PictureOf(mail letter) => (LetterState)letter.State switch
    {
        LetterState.HasGifts => "mail/gift",
        LetterState.Unread => "mail/sealed",
        LetterState.Claimed => "mail/claimed",
        _ => "mail/read",
    };

    public override void UpdateViews(RecyclerBaseModel model)
    {
        data = (EmailPrefabModel)model;
        var letter = data.mail;
        // A letter lasts a set number of days from SendTime: with 7, it ends seven times Day
        // later.
        var end = letter.SendTime + Const.GetTableConst(consts.MailDurationDays) * Day;
        title.SetKeyOrWords(letter.Title);
        sendtime.Text = TimeStampToDateTime(letter.SendTime).ToString("yyyy-MM-dd  HH:mm", CultureInfo.InvariantCulture);
        overdue.SetText("Mail_RemainTime", GetDayBetweenStamp(CurTime, end));
        icon.Picture = Stage.Pictures.Find(PictureOf(letter));
        redDot.Active = UIEmail.IsNew(letter);
        paper.Picture = Stage.Pictures.Find(redDot.Active ? "ui/card-lit" : "ui/card");
    }

    /// <summary>
    /// The handler is added once and reads data at the click, so a reused row answers for the
    /// letter it shows now.
    /// </summary>
    protected override void CpnAwake() => button.Clicked += () => data.onclickBtn(data.mail);
}
