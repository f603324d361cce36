using System.Text.Json;
using Gloamfield.Client.Net;
using static Gloamfield.Client.State.GlobalComponent;

namespace Gloamfield.Client.Screens.Hub;

/// <summary>
/// What the title finds out before anybody logs in: the server's state, the announcement, the player's country, and on iOS the phone's
/// game account.
/// </summary>
public sealed partial class UIMenu
{
    private const int requestCount = 6; // of the server's state; then the address that the game has is tried
    private const float RetryInterval = 0.5f;

    private long MaintainEndTime;
    private float requestTime;
    private int curRequestCount;
    private bool UseLocalAddress;

    public enum ServerState { Unkown, Normal, Maintain, Error }

    /// <summary>Whether there is a Game Center account. Only iOS is asked.</summary>
    public enum IOSAccount { Unkonw, OK, Error }

    public ServerState curServerState { get; private set; }

    public IOSAccount iosAccountState { get; private set; }

    private bool IsAskingPhone => Game.platfrom == StandaloneGame.PlatformType.IOS && iosAccountState == IOSAccount.Unkonw;

    private bool IsUnderMaintenance => Utils.TimeHelp.MachineNow.ToUnixTimeSeconds() < MaintainEndTime;

    /// <summary>The first opening of each day shows a daily announcement.</summary>
    private static bool TakeDailyAnnouncement()
    {
        const Const.LocalSettingKey key = Const.LocalSettingKey.LastAnnouncementTime;
        var now = Utils.TimeHelp.MachineNow.ToUnixTimeSeconds();
        if (long.TryParse(Utils.Setting.GetString(key, ""), out var last)
            && Utils.TimeHelp.TimeStampToDateTime(last).Date == Utils.TimeHelp.TimeStampToDateTime(now).Date)
            return false;
        Utils.Setting.SetString(key, now.ToString());
        return true;
    }

    /// <summary>Some countries have other thresholds for what films earn. Without a service to ask, the player is of none.</summary>
    private static async Task LookUpRegion()
    {
        var game = Game;
        if (game.RegionUrl.Length == 0)
            return;
        await Utils.GetWebJson($"{game.RegionUrl}/json/?fields=66842623&lang=en", (came, text) =>
        {
            var code = came ? ReadCountry(text) : "";
            StandaloneGame.highValueCountry = code.Length > 0 && game.HighValueCountryCode.Contains(code);
            Utils.Debugger.Log($"highValueCountry :{StandaloneGame.highValueCountry}  {code}");
        });
    }

    private static string ReadCountry(string json)
    {
        try
        {
            var reply = JsonSerializer.Deserialize<JsonElement>(json);
            var code = reply.GetProperty("countryCode").ToString();
            Utils.Debugger.Log($"continent {reply.GetProperty("continent")} ,countryCode {code}");
            return code;
        }
        catch (Exception fault) when (fault is JsonException or KeyNotFoundException or InvalidOperationException)
        {
            Utils.Debugger.LogWarning($"The country can't be read: {fault.Message}");
            return "";
        }
    }

    private void AskPhone()
    {
        if (!IsAskingPhone)
            return;
        if (InitController.curAccount is { sucess: true, loginType: AccountType.IOS })
        {
            iosAccountState = IOSAccount.OK;
            return;
        }

        ChannelLogic.AppleLogin(account =>
        {
            iosAccountState = account.sucess ? IOSAccount.OK : IOSAccount.Error;
            if (account.sucess)
                InitController.curAccount = account;
        });
    }

    private async Task GetRegionSucess()
    {
        AskPhone();
        var server = await Task.WhenAny(ClientEntry.LocalServer.Started); // the server inside the game has no address before
        if (IsClosed)
            return;
        if (!server.IsCompletedSuccessfully)
        {
            curServerState = ServerState.Normal; // the login says what is wrong with it
            GoOnEntering();
            return;
        }

        _awaitsAnnouncement = true;
        Fetch(GameConstants.announcementUrl, Announce, failed: () => _awaitsAnnouncement = false);
        GetServerJson();
    }

    private void Retry(float seconds)
    {
        if (curRequestCount >= requestCount)
        {
            UseLocalAddress = true;
        }
        else if ((requestTime += seconds) >= RetryInterval)
        {
            requestTime = 0;
            GetServerJson();
        }
    }

    private void GetServerJson()
    {
        curRequestCount++;
        ChannelLogic.SendAnalyticsEvent(AnalyticsEvent.load_request_url);
        Fetch(GameConstants.serverStateUrl, TakeServerState, failed: () => SetServerState(ServerState.Error));
    }

    private void TakeServerState(string json)
    {
        var entry = ClientEntry.Global.GetServerStateData(json);
        MaintainEndTime = 0;
        if (Game.JsonHost && entry == null)
        {
            Utils.Debugger.LogError("Server Is Null!");
        }
        else if (Game.JsonHost)
        {
            MaintainEndTime = entry!.MaintainEndTime;
            GameConstants.SetServer(entry.Ip, entry.Port);
        }

        SetServerState(IsUnderMaintenance ? ServerState.Maintain : ServerState.Normal);
        GoOnEntering();
    }

    private void SetServerState(ServerState state)
    {
        curServerState = state;
        var result = state switch { ServerState.Error => "失败", ServerState.Maintain => "维护", _ => "成功" }; // failure, maintenance, success
        ChannelLogic.SendAnalyticsEvent(AnalyticsEvent.load_request_url_result, ("result", result));
    }

    private void Announce(string json)
    {
        ClientEntry.Global.GetAnnouncementJsonData(json);
        _awaitsAnnouncement = false;
        if (enterGame)
            return; // nobody could read it now: it comes with the next start
        var type = (AnnouncementType?)ClientEntry.Global.CurAnnouncement?.Type;
        if (type == AnnouncementType.EveryTime || (type == AnnouncementType.Day && TakeDailyAnnouncement()))
            OnClickNotice();
    }

    /// <summary>What comes after the title has gone is dropped; what is no document, such as a hotel's login page, has not come.</summary>
    private void Fetch(string url, Action<string> take, Action? failed = null) => Stage.Begin(() => Utils.GetWebJson(url, (came, text) =>
    {
        if (IsClosed)
            return;
        try
        {
            if (came)
                take(text);
        }
        catch (JsonException fault)
        {
            Utils.Debugger.LogWarning($"{url} can't be read: {fault.Message}");
            came = false;
        }

        if (!came)
            failed?.Invoke();
    }));
}
