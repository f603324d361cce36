/*
 * Fills the settings screen once on opening and then reacts to clicks and changes. Web and mail
 * links go out through ChannelLogic, a language change through ProcedureChangeLanguage, and
 * leaving through initController, as a logout, a restart or a quit. The switches read and write
 * their own settings, so nothing here handles them. What the platform or the account rules out is
 * hidden in OnInitDisplay.
 */
using Gloamfield.Client.Net;
using static Gloamfield.Client.Util.Const.Path;

namespace Gloamfield.Client.Screens.Hub;

/// <summary>The player's choices, his account, and the ways to the game's makers. Each switch is a <see cref="SetupToggle"/>.</summary>
public sealed class UISetup : UIDisplay
{
    public Image avatar = null!;
    public Label PlayerID = null!;
    public Label VersionLabel = null!;
    public GiftRedeemCode RedeemCode = null!;
    public DropDown qualityDrop = null!;

    /// <summary>Each language by its own name, in the order of <see cref="LanguageSupport"/>.</summary>
    public DropDown LanguageDrop = null!;

    public SceneObject accountRoot = null!;
    public UILogicButton BindObject = null!;
    public UILogicButton logOut = null!;
    public UILogicButton copy = null!;
    public UILogicButton RedeemRoot = null!;
    public UILogicButton terms = null!;
    public UILogicButton feedback = null!;
    public UILogicButton community = null!;
    public UILogicButton social = null!;
    public UILogicButton comment = null!;
    public UILogicButton restart = null!;
    public UILogicButton quit = null!;

    private static GlobalComponent Global => ClientEntry.Global;

    private static StandaloneGame Game => StandaloneGame.Instance!;

    /// <summary>A letter to the makers that says which game and whose account it is about.</summary>
    public static string FeedbackLink => Game.FeedbackMail == "" ? "" : $"mailto:{Game.FeedbackMail}"
        + $"?subject={Uri.EscapeDataString($"Gloamfield(v{StandaloneGame.Version}_{Game.clientVersion})-{Global.User?.Id}")}"
        + "&body=1.Problem%0D%0A%0D%0A2.Sreenshots%0D%0A";

    /// <summary>
    /// Public and static because UIFollowUs uses it too.
    /// </summary>
    public static void OnClickSocialPage() => Visit("social", Game.SocialPageUrl);

    protected internal override void OnClickBackGround()
    {
        // While the code panel is open, a click outside closes only that; the next one closes the
        // settings.
        if (RedeemCode.Object.Active)
            RedeemCode.OnCancelBtn();
        else
            CloseSelf();
    }

    protected override void OnInitDisplay()
    {
        ChannelLogic.SendAnalyticsPageEvent(AnalyticsPage.Settings);
        VersionLabel.SetText("Title_Version", StandaloneGame.Version);
        avatar.Picture = Stage.Pictures.Find(Global.GetBattleRole().Head);
        PlayerID.Text = Global.User?.Id ?? "";
        // Linking is offered only while no Google id is known and no link is recorded. This is
        // worked out once, so OnClickBindAccount has to hide the button itself after a success.
        BindObject.Object.Active = Global.GoogleID == "" && !Global.LinkGoogle;
        // On iOS the account block, the gift code and the rating are all hidden.
        accountRoot.Active = RedeemRoot.Object.Active = comment.Object.Active = Game.platfrom != StandaloneGame.PlatformType.IOS;
        InitChoices();

        copy.Clicked += OnCopeID;
        BindObject.Clicked += OnClickBindAccount;
        logOut.Clicked += OnClickLoginout;
        RedeemRoot.Clicked += OnGiftCode;
        terms.Clicked += OnClickTermsService;
        feedback.Clicked += OnFeedbackIssues;
        community.Clicked += OnClickCommunity;
        social.Clicked += OnClickSocialPage;
        comment.Clicked += OnClickComment;
        // Go by the wiring, not the handler names: OnClickQuitLogic restarts and OnReqairAbnormal
        // quits.
        restart.Clicked += OnClickQuitLogic;
        quit.Clicked += OnReqairAbnormal;
    }

    private static void Visit(string button, string address)
    {
        ChannelLogic.SendAnalyticsEvent(AnalyticsEvent.set_community_click, ("set_button_name", button));
        ChannelLogic.OpenURL(address);
    }

    private static void OnClickCommunity() => Visit("Community", Game.CommunityUrl);

    /// <summary>
    /// Bypasses Visit, so no click event is sent for feedback.
    /// </summary>
    private static void OnFeedbackIssues() => ChannelLogic.OpenURL(FeedbackLink);

    private static void OnClickTermsService() => Utils.UI.OpenUI(PrefabUI.UITermsService);

    private static void OnClickComment() => Utils.UI.OpenUI(PrefabUI.UIPositiveGuidance);

    /// <summary>Ends the game.</summary>
    private static void OnReqairAbnormal() => ClientEntry.initController.Front.Quit();

    /// <summary>
    /// The list's entries must stand in the order of Const.GraphicsQuality, whose values serve as
    /// indices: index 2 is stored as value 2.
    /// </summary>
    private static void OnChangeGraphicsQuality(int value) => Global.GraphicsQuality = (Const.GraphicsQuality)value;

    /// <summary>
    /// Goes from index to LanguageSupport, to its name, to Language, so the two enums need not
    /// share numbers. Each LanguageSupport name must therefore exist in Language, or Enum.Parse
    /// throws.
    /// </summary>
    private static void OnChangeLanguage(int value) => ProcedureChangeLanguage.Begin(Enum.Parse<Language>($"{(LanguageSupport)value}"));

    private void InitChoices()
    {
        // Both lists get their current value before their handler, so opening the screen does not
        // start a language change.
        qualityDrop.SetSilently((int)Global.GraphicsQuality);
        qualityDrop.Changed += OnChangeGraphicsQuality;

        var isSpoken = Utils.Game.IsSupportLanuage(ClientEntry.Localization.Language, out var index);
        // A language outside the list is shown as English; index is used only when the check
        // succeeded.
        LanguageDrop.SetSilently(isSpoken ? index : (int)LanguageSupport.English);
        LanguageDrop.Changed += OnChangeLanguage;
    }

    private void OnGiftCode() => RedeemCode.Show();

    private void OnCopeID()
    {
        Stage.Input.Clipboard.Text = PlayerID.Text;
        Utils.UI.OpenUITips("Tips_CopySuccessfully");
    }

    private void OnClickBindAccount() => Global.BindAccount(isLinked =>
    {
        if (!isLinked)
            return;
        BindObject.Object.Active = false;
        Utils.UI.OpenUITips("Setting_Linked");
        InitController.ReportBinding();
    });

    private void OnClickLoginout()
    {
        // Sent first, while the session it measures is still running.
        ReportLeaving();
        ClientEntry.initController.LoginOut(restart: true);
    }

    /// <summary>Begins anew from the title, as the same player.</summary>
    private void OnClickQuitLogic()
    {
        ReportLeaving();
        ClientEntry.initController.Front.Restart();
    }

    /// <summary>
    /// The cast drops the fraction, so 125.9 is sent as 125. Restarting and logging out report the
    /// same event.
    /// </summary>
    private void ReportLeaving() =>
        ChannelLogic.GoogleEvent(SDKDefine.GoogleRecordPoint.logout, ("duration", $"{(int)Stage.Clock.RealTime}"));
}
