using Gloamfield.Client.Net;

namespace Gloamfield.Client.Platform;

// Films that are paid for with a reward.
public static partial class ChannelLogic
{
    private const double DoubleClickTime = 1.5; // real seconds

    private static double lastClickADTime;

    /// <summary>Shows a film, if the player may see one now. If not, he is told why and the callback is not called.</summary>
    /// <param name="type">What it is watched for: one of the AdType names of <see cref="SDKDefine"/>.</param>
    /// <param name="callBack">Hears whether the reward was earned.</param>
    public static void PlayVedio(string type, Action<bool>? callBack)
    {
        callBack ??= static _ => { };
        if (ClientEntry.initController.NetState != InitController.DisconnectState.Normal)
        {
            Utils.UI.OpenUITips("Tips_NetFail");
            return;
        }

        if (ClientEntry.Global.NoAD)
        {
            Utils.Debugger.Log("特权广告播放 (a privilege skips the film)");
            ClientEntry.Global.ReportAdTotal();
            callBack(true);
            return;
        }

        if (ClientEntry.Global.IsFirstWatchAds(() => PlayVedio(type, callBack)))
            return;

        ClientEntry.Global.CheckADUserValue();
        if (ClientEntry.Global.IsFilmDayOver)
            RefuseFilm("MAX", "Ad_prompts2");
        else if (!ClientEntry.Global.CanWatchAD())
            RefuseFilm("InCD", "Ad_prompts1");
        else if (!IsDoubleClick())
            StartFilm(type, callBack);
    }

    /// <summary>Tells those who study the game that a film is on offer.</summary>
    public static void ReportFilmOffer(string type) => GoogleEvent(SDKDefine.GoogleRecordPoint.adReward_show, ("ad_name", type));

    /// <summary>What a film might have earned, in dollars.</summary>
    internal static double PracticeRevenue() => Utils.RandomFloat(0.001f, 0.01f);

    /// <summary>A film was watched to its end.</summary>
    internal static void PayForFilm(double revenue, Action<bool> callBack)
    {
        ClientEntry.Global.Milestone_AccAdRevenue(revenue);
        ClientEntry.Global.NoteFilm();
        callBack(true);
        ClientEntry.Global.AddViewADCount();
        ClientEntry.Global.ReportFilms();
    }

    private static void RefuseFilm(string reason, string tip)
    {
        SendAnalyticsEvent(AnalyticsEvent.Ad_cd, ("user_type", $"{StandaloneGame.highValueADUser}"), ("reason", reason));
        Utils.UI.OpenUITips(tip);
    }

    private static bool IsDoubleClick() =>
        Receiver.IsVideoPending || (lastClickADTime > 0 && ClientEntry.Stage!.Clock.RealTime <= lastClickADTime + DoubleClickTime);

    private static void StartFilm(string type, Action<bool> callBack)
    {
        GoogleEvent(SDKDefine.GoogleRecordPoint.adReward_click, ("ad_name", type));
        SendAnalyticsEvent(AnalyticsEvent.adReward_click, ("ad_name", type));
        SetAnalyticsUserProperties(AnalyticsUserProperties.total_ad_num, "1", AnalyticsSetType.user_add);
        lastClickADTime = ClientEntry.Stage!.Clock.RealTime;
        if (sdk == null)
        {
            PayForFilm(PracticeRevenue(), callBack);
            return;
        }

        Receiver.AddVedioResultEvent(callBack);
        sdk.PlayVideo(type);
    }
}
