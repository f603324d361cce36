using Gloamfield.Client.Net;

namespace Gloamfield.Client.Platform;

/// <summary>
/// The game's one door to the services around it: films, sign-in, the store and analytics. Behind it stands a bridge; a game without
/// one, such as a headless battle, reports nothing and has every question answered at once.
/// </summary>
public static partial class ChannelLogic
{
    private static ISDK? sdk;
    private static bool isInitOfferwallId;

    private static SDKReceive Receiver => SDKReceive.Instance!;

    private static bool IsStoreOfItsOwn => Build.platfrom is StandaloneGame.PlatformType.OtherStore or StandaloneGame.PlatformType.IOS;

    /// <summary>Installs the bridge, for the rest of the run.</summary>
    public static void Init(ISDK bridge)
    {
        sdk = bridge;
        sdk.Init();
    }

    /// <summary>Starts the limit on playing time, in the stores that ask for one.</summary>
    public static void BeginAntiAddiction()
    {
        if (IsStoreOfItsOwn)
            sdk?.AntiAddiction();
    }

    // Sign-in

    public static void VisitorLogin(Action<AccountInfo>? callback) => callback?.Invoke(new AccountInfo(AccountType.Visitor, ""));

    /// <summary>Signs in with the platform's account; where there is none, the player comes as a visitor.</summary>
    public static void GoogleLogin(Action<AccountInfo> callback)
    {
        if (sdk == null)
        {
            VisitorLogin(callback);
            return;
        }

        Receiver.AddLoginResultEvent(callback);
        sdk.Login("google");
    }

    /// <summary>Fails at once where there is no Game Center.</summary>
    public static void AppleLogin(Action<AccountInfo> callback)
    {
        Receiver.AddLoginResultEvent(callback);
        if (sdk != null && StandaloneGame.Instance!.platfrom == StandaloneGame.PlatformType.IOS)
            sdk.Login("IOS");
        else
            Receiver.OnIOSLoginFail();
    }

    public static void SignOut() => sdk?.SignOut();

    // The offerwall and the machine

    /// <summary>Counts once in a run.</summary>
    public static void SetOfferwallUserid(string userId)
    {
        if (isInitOfferwallId || sdk == null)
            return;
        isInitOfferwallId = true;
        sdk.SetOfferwallUserid(userId);
    }

    public static void ShowOfferwall() => sdk?.ShowOfferwall();

    /// <summary>The answer fills <see cref="StandaloneGame.gaid"/>.</summary>
    public static void GetGaid() => sdk?.GetGaid();

    /// <param name="callback">Hears whether a VPN is in use.</param>
    public static void GetVPNState(Action<bool>? callback = null)
    {
        if (sdk == null)
        {
            callback?.Invoke(false);
            return;
        }

        Receiver.AddVPNStateEvent(callback);
        sdk.GetVPNState();
    }

    /// <summary>Opens the browser or the mail program. Where the build has no address, the player is told so.</summary>
    public static void OpenURL(string address) => sdk?.OpenURL(address);

    public static void DynamicLinksSet(string userId) => sdk?.DynamicLinksSet(userId);

    /// <summary>A run begins: it has no bridge yet, and nothing of an earlier one.</summary>
    internal static void Reset()
    {
        (sdk, isInitOfferwallId, lastClickADTime, QueryGoogleProductTime) = (null, false, 0, 0);
        StandaloneGame.recommendReward = StandaloneGame.highValueADUser = StandaloneGame.highValueCountry = false;
        SDKDefine.ClearAllReason();
        AnalyticsEvent.ClearEquipEventType();
    }
}
