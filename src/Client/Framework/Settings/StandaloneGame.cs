using Gloamfield.Client.Net;

namespace Gloamfield.Client.Framework;

/// <summary>The root of the launch scene: the build's settings, a few flags of the run, and the second's tick of the clock.</summary>
public sealed class StandaloneGame : ISingletonMono<StandaloneGame>
{
    private const float IntervalTime = 1;

    private float _curTime;

    public enum PlatformType { Editor, OtherStore, IOS, Google }

    public enum Server { 测试服, 内部服, 审核服, 正式服 }

    public enum RegionServer { Asia, NorthAmerica }

    public GameWaitLock waitLock = null!;

    // Build settings, each a name for the settings file and the command line

    /// <summary>The game server's address comes from the server-state document.</summary>
    public bool JsonHost { get; set; } = true;

    public Server server { get; set; }

    /// <summary>The machine of the game server; empty plays on one inside the game.</summary>
    public string ServerAddress { get; set; } = "";

    /// <summary>What this build shows the game server when it logs in.</summary>
    public string ServerKey { get; set; } = "";

    public RegionServer serverRegion { get; set; }

    public PlatformType platfrom { get; set; }

    public int clientVersion { get; set; } = 1;

    public int serverVersion { get; set; }

    /// <summary>Off shows the keys of all texts instead of the texts.</summary>
    public bool _languageReplace { get; set; } = true;

    /// <summary>The log also tells what goes well.</summary>
    public bool DebugLog { get; set; }

    /// <summary>The primary channel of analytics is repeated in the log; the next two do that for the second and for milestones.</summary>
    public bool AnalyticsLog { get; set; }

    public bool MaidianLog { get; set; }

    public bool SecondaryLog { get; set; }

    /// <summary>The game was started by somebody's invitation.</summary>
    public bool Invitation { get; set; }

    /// <summary>Opens the testers' panel and the battle's cheats.</summary>
    public bool GM { get; set; }

    /// <summary>For testers: the clock of the server inside the game is so far ahead, so that tomorrow can be seen today.</summary>
    public double HoursAhead { get; set; }

    public bool Plot { get; set; }

    public bool OpenSys { get; set; }

    /// <summary>Plays without a server, straight into a battle.</summary>
    public bool Standalone { get; set; }

    public int StandaloneLevelID { get; set; } = 1;

    public List<int> TestLevelBuffID { get; set; } = [];

    public List<int> TestEquipEffID { get; set; } = [];

    public bool SkipGuide { get; set; }

    /// <summary>Forgets at the start all that this machine remembers.</summary>
    public bool DeleteLocalPrefs { get; set; }

    /// <summary>Where films earn much.</summary>
    public List<string> HighValueCountryCode { get; set; } = ["US", "JP", "KR", "TW", "HK", "MO", "GB"];

    // Addresses outside the game, build settings as well; empty where this build has none

    public string DefaultCommunityUrl { get; set; } = "";

    public string ChineseTraditionalCommunityUrl { get; set; } = "";

    public string JapaneseCommunityUrl { get; set; } = "";

    public string KoreanCommunityUrl { get; set; } = "";

    public string SocialPageUrl { get; set; } = "";

    public string StorePageUrl { get; set; } = "";

    public string FeedbackMail { get; set; } = "";

    /// <summary>A service that tells the player's country by his address.</summary>
    public string RegionUrl { get; set; } = "";

    /// <summary>Where the players of the chosen language meet; those without a place of their own go where all others do.</summary>
    public string CommunityUrl => ClientEntry.Localization.Language switch
    {
        Language.ChineseTraditional when ChineseTraditionalCommunityUrl != "" => ChineseTraditionalCommunityUrl,
        Language.Japanese when JapaneseCommunityUrl != "" => JapaneseCommunityUrl,
        Language.Korean when KoreanCommunityUrl != "" => KoreanCommunityUrl,
        _ => DefaultCommunityUrl,
    };

    /// <summary>The game's version, as the player is shown it.</summary>
    public static string Version => typeof(StandaloneGame).Assembly.GetName().Version!.ToString(3);

    public bool GlobalVervion => platfrom == PlatformType.Google;

    // State of the run

    /// <summary>All that the server keeps of the player has been read.</summary>
    public bool isLoadData { get; internal set; }

    /// <summary>The player has agreed to the terms in this run.</summary>
    public bool userPrivacy { get; internal set; }

    /// <summary>The first opening of the main screen in this run.</summary>
    public static bool FirstEnter { get => ClientEntry.Run.FirstEnter; set => ClientEntry.Run.FirstEnter = value; }

    /// <summary>The way in that the player chose, as analytics call it.</summary>
    public string LoginType { get; set; } = "";

    /// <summary>An invitation has come, and the player has not seen yet what it brings.</summary>
    public static bool recommendReward { get => ClientEntry.Run.RecommendReward; set => ClientEntry.Run.RecommendReward = value; }

    /// <summary>This player's films earn enough to let him watch more of them.</summary>
    public static bool highValueADUser { get => ClientEntry.Run.HighValueADUser; set => ClientEntry.Run.HighValueADUser = value; }

    /// <summary>Films earn much where the player lives.</summary>
    public static bool highValueCountry { get => ClientEntry.Run.HighValueCountry; set => ClientEntry.Run.HighValueCountry = value; }

    /// <summary>The machine's advertising id; empty until the bridge has told it.</summary>
    public string gaid { get; internal set; } = "";

    public bool vpnState { get; internal set; }

    /// <summary>The new account has not been reported yet. Setting it records that it has.</summary>
    public bool IsFirstLogin
    {
        get => !ClientEntry.Global.MaiDianStorageData.sendNewUser;
        internal set => Record(value, ref ClientEntry.Global.MaiDianStorageData.sendNewUser);
    }

    /// <summary>The player has never paid. Setting it records that he has.</summary>
    public bool FirstRecharge
    {
        get => !ClientEntry.Global.MaiDianStorageData.hasPay;
        internal set => Record(value, ref ClientEntry.Global.MaiDianStorageData.hasPay);
    }

    /// <summary>Run once, before the language is chosen.</summary>
    public void Init()
    {
        if (DeleteLocalPrefs)
        {
            ClientEntry.Setting.RemoveAllSettings();
            ClientEntry.Setting.Save();
            InitController.ForgetSignIns();
        }

        ChannelLogic.Init(new SDKDesktop(SDKReceive.Instance!, ClientEntry.DataFolder));
        if (ServerAddress.Length > 0)
            GameConstants.InitServerInfo(ServerAddress, platfrom, server, init: true);
        else if (!Standalone)
            ClientEntry.LocalServer.Start();
    }

    /// <summary>Keeps the player from touching anything until what it gives is disposed.</summary>
    /// <param name="fade">Real seconds until the player sees that the game waits.</param>
    public WaitHold Hold(float fade) => waitLock.Hold(fade);

    /// <summary>The same for a wait that somebody else ends, with <see cref="UnLock"/>.</summary>
    public void Lock(float fade) => waitLock.Lock(fade);

    public void UnLock() => waitLock.UnLock();

    /// <summary>Sets the clock without a login. The callback hears false when only this machine could tell the time.</summary>
    public void GetWebTime(Action<bool> callBack) =>
        Stage.Begin(async () => callBack(await Utils.TimeHelp.GetWebTime(Standalone ? "" : GameConstants.serverStateUrl)));

    protected override void OnUpdated(float seconds)
    {
        _curTime += Stage.Clock.RealDelta;
        if (_curTime < IntervalTime)
            return;
        _curTime -= IntervalTime; // the rest is kept, so that the seconds do not drift
        Utils.TimeHelp.Tick();
    }

    private static void Record(bool hasHappened, ref bool flag)
    {
        if (!hasHappened || flag)
            return;
        flag = true;
        ClientEntry.Global.SaveMaidian();
    }
}
