using System.ComponentModel;
using System.Diagnostics;
using System.Globalization;
using System.Security.Cryptography;
using Gloamfield.Shared.Schema.Protocol;

namespace Gloamfield.Client.Platform;

/// <summary>
/// The desktop has no film network, store or sign-in service. This bridge stands in for them, tells the player so, and answers each
/// request once, a step later at the earliest. It sends nothing to anybody but the game server.
/// </summary>
public sealed class SDKDesktop(SDKReceive receiver, string dataFolder) : ISDK
{
    private const string AdvertisingIdKey = "AdvertisingId";
    private const string IdentityKey = "PracticeIdentity";
    private const string SignedInKey = "PracticeSignedIn";
    private const string TaskKey = "PracticeTask";

    private readonly AnalyticsFile _analytics = new(dataFolder);

    /// <summary>What is kept of the practice task once it is done: whose it was, and on which day.</summary>
    private static string TodaysTask => $"{ClientEntry.Global.User!.Id} {Days.Number(Utils.TimeHelp.CurTime)}";

    public override void Init()
    {
        if (StandaloneGame.Instance!.Invitation)
            Later(() => receiver.DynamicLinksGet("invitation"));
    }

    public override void PlayVideo(string type) =>
        Utils.UI.OpenUI(Const.Path.PrefabUI.UIPracticeFilm, new UIPracticeFilm.Showing(EndFilm), Definition.UI.GroupName.Top);

    // Sign-in

    public override void Login(string channel)
    {
        if (channel == "IOS")
            Later(receiver.OnIOSLoginFail); // a desktop has no Game Center
        else if (ClientEntry.Credentials.GetBool(SignedInKey, false))
            Later(SignIn);
        else
            Ask("Practice_Account", "Practice_AccountText", SignIn, () => receiver.ThirdLoginResult(""));
    }

    public override void SignOut() => SetSignedIn(false);

    // The store

    public override void JumpStore() => OpenURL(StandaloneGame.Instance!.StorePageUrl);

    public override void RequestReview() => JumpStore();

    /// <summary>Everything costs what the tables say, in dollars.</summary>
    public override void QueryGoogleProduct(string ids)
    {
        var asked = ids.Split(',', StringSplitOptions.RemoveEmptyEntries).ToHashSet();
        var products = Utils.Table.LoadAll<DRShop>().Select(static row => (Id: row.GoogleId, row.Price))
            .Concat(Utils.Table.LoadAll<DRMonth>().Select(static row => (Id: row.GoolePayID, row.Price)))
            .Where(product => asked.Remove(product.Id))
            .Select(static product => new StoreProducts.Product(product.Id, Math.Round(product.Price, 2), "USD"));
        var answer = new StoreProducts([.. products]).ToJson();
        Later(() => receiver.QueryGoogleProductSuc(answer));
    }

    /// <summary>It has one task a day, which is done by agreeing to it.</summary>
    public override void ShowOfferwall()
    {
        if (ClientEntry.Credentials.GetString(TaskKey) == TodaysTask)
        {
            Utils.UI.OpenUITips("Practice_OfferwallDone");
            return;
        }

        Utils.UI.OpenMsgBox(
            Utils.Text.GetLanguageText("Item_Offerwall"), Utils.Text.GetLanguageText("Practice_Offerwall", FilmTrack.PracticeTaskDiamonds),
            () => receiver.Stage.Begin(DoPracticeTask), cancel: null, onlyOk: false, language: false);
    }

    // The machine

    /// <summary>Only addresses of the web and of mail: the desktop would run anything else that it is handed.</summary>
    public override void OpenURL(string address)
    {
        if (!Uri.TryCreate(address, UriKind.Absolute, out var uri) || uri.Scheme is not ("https" or "http" or "mailto"))
        {
            Tell("Practice_NoAddress");
            return;
        }

        try
        {
            Process.Start(new ProcessStartInfo(uri.AbsoluteUri) { UseShellExecute = true })?.Dispose();
        }
        catch (Win32Exception)
        {
            Tell("Practice_NoBrowser", uri.GetLeftPart(UriPartial.Path));
        }
    }

    public override void GetGaid() => Later(() => receiver.GetGaidResultSuc(KeptSecret(AdvertisingIdKey)));

    public override void GetVPNState() => Later(() => receiver.VPNState("false"));

    // Analytics. Whose they are is not written: the file is the player's own.

    public override void SendAnalyticsEvent(string eventID, string json) => _analytics.Write("primary", eventID, json);

    public override void GoogleEvent(string eventID, string json) => _analytics.Write("second", eventID, json);

    public override void SecondaryMaidian(string eventID, string json) => _analytics.Write("milestone", eventID, json);

    public override void Event(string eventID, string json) => _analytics.Write("store", eventID, json);

    public override void SetAnalyticsUserProperties(string setType, string json) => _analytics.Write("user", setType, json);

    public override void SetAnalyticsSuperProperties(string json) => _analytics.Write("super", "set", json);

    public override void SetAnalyticsStaticSuperProperties(string json) => _analytics.Write("super", "set_static", json);

    private static async Task DoPracticeTask()
    {
        if (!await ClientEntry.Global.Tell(CallNames.rpc_offerwall_task))
            return;
        ClientEntry.Credentials.SetString(TaskKey, TodaysTask);
        ClientEntry.Credentials.Save();
        ClientEntry.Global.RpcOfferwallChange(); // nobody has to confirm this task first
    }

    private static void Tell(string key, params object[] args) =>
        Utils.UI.OpenMsgBox("", Utils.Text.GetLanguageText(key, args), ok: null, cancel: null, onlyOk: true, language: false);

    /// <summary>A question that is answered in any case: closing it means no.</summary>
    private static void Ask(string title, string text, Action yes, Action no) => Utils.UI.OpenMsgBox(new Utils.UIParameter.UIMessageBox
    {
        title = title, content = text, language = true, OnOkEvent = yes, OnCancelEvent = no, OnDismissed = no,
    });

    /// <summary>A random text, made when it is first needed and kept on this machine.</summary>
    private static string KeptSecret(string key)
    {
        if (ClientEntry.Credentials.GetString(key) is { Length: > 0 } kept)
            return kept;
        var made = RandomNumberGenerator.GetHexString(PracticeVerifier.SecretLength, lowercase: true);
        ClientEntry.Credentials.SetString(key, made);
        ClientEntry.Credentials.Save();
        return made;
    }

    private static void SetSignedIn(bool isSignedIn)
    {
        ClientEntry.Credentials.SetBool(SignedInKey, isSignedIn);
        ClientEntry.Credentials.Save();
    }

    private void SignIn()
    {
        SetSignedIn(true);
        receiver.ThirdLoginResult($"{KeptSecret(IdentityKey)}@practice");
    }

    private void EndFilm(bool isWatched)
    {
        if (isWatched)
            receiver.PlayVideoSuccess(ChannelLogic.PracticeRevenue().ToString(CultureInfo.InvariantCulture));
        else
            receiver.PlayVideoFail();
    }

    private void Later(Action answer) => ClientEntry.Scheduler!.SchedulerTrigger(0, receiver, _ => answer(), unscaleTime: true);
}
