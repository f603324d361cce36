using Gloamfield.Client.Net;

namespace Gloamfield.Client.Screens.Hub;

/// <summary>
/// The title. It finds out whether the server is up, and then enters the game by itself. Whoever comes back sees it only if something
/// needs him or takes its time: else the loading view leads straight on to the main screen.
/// </summary>
public sealed partial class UIMenu : UIDisplay
{
    private const float SignDelay = 0.35f;
    private const float LongestWaitForServer = 5; // seconds, once the player has asked to enter
    private const float LongestWaitForAnnouncement = 5; // seconds by which it enters later than it could

    private const float FirstSight = 2; // seconds until it enters by itself, for a player who has never seen it
    private const float LongestUnseen = 3; // seconds for which everybody else logs in behind the loading view, before the title shows

    /// <summary>How the names of the pictures begin that the title shows.</summary>
    public static readonly string[] Pictures =
        ["backgrounds/title", "heroes/", "monsters/", "bosses/", "icons/notice", "backgrounds/beside"];

    /// <summary>All that is seen. Behind the loading view it would cost the login its time.</summary>
    public SceneObject view = null!;

    public Label versionLabel = null!;
    public UILogicButton play = null!;
    public UILogicButton notice = null!;
    public Figure pip = null!;
    public Figure wren = null!;
    public Figure moth = null!;

    private bool autoEnter; // the player asked to enter before the server's state was known
    private bool enterGame;
    private float curEnterTime;
    private float _entersIn;
    private float _unseenFor;
    private bool _awaitsAnnouncement;

    private static StandaloneGame Game => StandaloneGame.Instance!;

    /// <summary>The game enters by itself, or is on its way: there is nothing to click.</summary>
    private bool IsEntering => !Game.Standalone
        && (autoEnter || Game.waitLock.blocker.Active || (!enterGame && curServerState is ServerState.Unkown or ServerState.Normal));

    /// <summary>Into the battle of a game that plays without a server.</summary>
    public static void EnterFight()
    {
        if (Utils.Table.Load<DRLevel>(Game.StandaloneLevelID) is { } level)
            Utils.Game.EnterLevel(level);
        else
            ClientEntry.Procedure.CurrentProcedure!.ShowProcedureErrorInfo($"There is no level {Game.StandaloneLevelID}");
    }

    public override bool IsEnableUpdateEveryFrame() => true;

    public override void OnUpdateEveryFrame(float elapseSeconds)
    {
        play.Object.Active = !IsEntering;
        _unseenFor += elapseSeconds;
        if (!IsEntering || !IsTopActive || _unseenFor > LongestUnseen)
            Uncover();
        if (curServerState == ServerState.Error)
            Retry(elapseSeconds);
        if (autoEnter && curServerState == ServerState.Error && (curEnterTime += elapseSeconds) >= LongestWaitForServer)
        {
            UseLocalAddress = true;
            GoOnEntering();
        }

        if (!IsTopActive)
            return; // an announcement is read first
        _entersIn -= elapseSeconds;
        var isDue = _entersIn <= (_awaitsAnnouncement ? -LongestWaitForAnnouncement : 0);
        if (isDue && curServerState == ServerState.Normal && !enterGame && !IsAskingPhone)
            OnClickEnterGame();
    }

    public void OnClickEnterGame()
    {
        if (Game.Standalone)
            EnterFight();
        else if (!Game.JsonHost || UseLocalAddress || curServerState == ServerState.Normal)
            Login();
        else if (curServerState == ServerState.Maintain && IsUnderMaintenance)
            TellOfMaintenance();
        else
            EnterOnceServerIsKnown();
    }

    public void OnClickNotice() => Utils.UI.OpenUI(Const.Path.PrefabUI.UINotice);

    protected override void PlayOpenSound() { }

    protected override void OnInitDisplay()
    {
        play.Object.Active = false;
        play.Clicked += OnClickEnterGame;
        notice.Clicked += OnClickNotice;
        if (InitController.GetLoginType() == LoginType.None)
        {
            _entersIn = FirstSight;
            Uncover();
        }

        ReportOpening();
        if (Game.Standalone)
            return;
        TellOfLosses();
        Stage.Begin(GetRegionSucess);
        Stage.Begin(LookUpRegion);
    }

    private static DREquipment? Weapon(string skin) => Utils.Table.LoadAll<DREquipment>().FirstOrDefault(row => row.SlotSkin == skin);

    private static void ReportEntering(string result) =>
        ChannelLogic.SendAnalyticsEvent(AnalyticsEvent.login_click_result, ("result", result));

    /// <summary>The title waits until it is read.</summary>
    private static void TellOfLosses()
    {
        var front = ClientEntry.initController.Front;
        if (ClientEntry.LocalServer.TakeDamage() is { } damage)
            front.Ask(damage.IsRestored ? "Tips_SaveRestored" : "Tips_SaveDamaged", "Tips_Sure", static () => { });
        else if (InitController.HasLostKey)
            front.Ask("Tips_KeyLost", "Tips_NewAccount", static () => { }, "Tips_Exit", front.Quit);
    }

    private static void TellOfMaintenance()
    {
        Utils.UI.OpenUITips(Utils.StringKey.ServerMaintenance);
        ReportEntering("维护"); // maintenance
    }

    private void Uncover()
    {
        if (view.Active)
            return;
        view.Active = true;
        versionLabel.SetText("Title_Version", StandaloneGame.Version);
        pip.ShowHero("Pip");
        wren.ShowHero("Wren", Weapon("wand"));
        moth.ShowHero("Moth", Weapon("bishou"));
        ProcedureLoadingView.Instance.HideLoadingUI();
    }

    private void ReportOpening()
    {
        ChannelLogic.GetGaid();
        ChannelLogic.GetVPNState();
        (string, string)[] load = [("firstload_time", Utils.FormatNumber(Stage.Clock.RealTime)), ("firsload_type", "true")];
        ChannelLogic.SendAnalyticsEvent(AnalyticsEvent.first_gameloads, load);
        ChannelLogic.GoogleEvent(AnalyticsEvent.first_gameloads, load);
        ChannelLogic.SendAnalyticsPageEvent(AnalyticsPage.Title);
        ChannelLogic.GoogleEvent(AnalyticsEvent.loginPage_enter);
        ChannelLogic.SendAnalyticsEvent(AnalyticsEvent.loginPage_enter);
    }

    private void EnterOnceServerIsKnown()
    {
        (autoEnter, curEnterTime) = (true, 0);
        Game.Lock(SignDelay);
        ReportEntering(curServerState == ServerState.Error ? "未请求到服务器地址" : "未知"); // no address came; unknown
        if (curRequestCount > 0) // else the first request is yet to be sent
            GetServerJson();
    }

    private void GoOnEntering()
    {
        if (!autoEnter)
            return;
        autoEnter = false;
        Game.UnLock();
        OnClickEnterGame();
    }

    /// <summary>In the way that the player chose last.</summary>
    private void Login()
    {
        if (IsAskingPhone)
        {
            Utils.Debugger.Log("Account Unknow..."); // it enters by itself once the phone has answered
            return;
        }

        ReportEntering("成功"); // success
        enterGame = true;
        switch (iosAccountState, InitController.GetLoginType())
        {
            case (IOSAccount.OK, _) when InitController.curAccount != null: // else the server has refused it
                Utils.Game.AppleLogin();
                break;
            case (IOSAccount.Unkonw, LoginType.Google):
                Utils.Game.GoogleLogin();
                break;
            case (IOSAccount.Unkonw, LoginType.Select):
                Utils.UI.OpenUI(Const.Path.PrefabUI.UIAccountLogin);
                break;
            default:
                Utils.Game.VisitorLogin();
                break;
        }
    }
}
