using System.Globalization;
using System.Text.Json;
using Gloamfield.Client.Net;

namespace Gloamfield.Client.Platform;

/// <summary>
/// Hears what the bridge answers and hands it to whoever asked. A request takes one answer: its callback is taken out before it runs,
/// so that it may ask again, and an answer that nobody waits for does nothing.
/// </summary>
public sealed class SDKReceive : ISingletonMono<SDKReceive>
{
    private Action<bool>? OnPlayVideoResult;
    private Action<AccountInfo>? OnLoginResultEvent;
    private Action<bool>? OnVpnStateResult;

    /// <summary>A film has been asked for and has not ended.</summary>
    public bool IsVideoPending => OnPlayVideoResult != null;

    public void AddVedioResultEvent(Action<bool> callback) => OnPlayVideoResult = callback;

    public void AddLoginResultEvent(Action<AccountInfo> callback) => OnLoginResultEvent = callback;

    /// <summary>All who ask before the answer has come hear it.</summary>
    public void AddVPNStateEvent(Action<bool>? callback) => OnVpnStateResult += callback;

    public void ClearVideoEvent() => OnPlayVideoResult = null;

    // Films

    /// <param name="revenue">What the film has earned, in dollars; may be empty.</param>
    public void PlayVideoSuccess(string revenue)
    {
        if (Take(ref OnPlayVideoResult) is not { } callback)
            return;
        Utils.Debugger.Log("PlayVideoSuccess  " + revenue);
        var isNumber = double.TryParse(revenue, CultureInfo.InvariantCulture, out var dollars) && double.IsFinite(dollars);
        ChannelLogic.PayForFilm(isNumber ? dollars : 0, callback);
    }

    public void PlayVideoFail()
    {
        if (Take(ref OnPlayVideoResult) is not { } callback)
            return;
        Utils.Debugger.Log("PlayVideoFail");
        Utils.UI.OpenUITips("Tips_AdNotReady");
        callback(false);
    }

    // Sign-in

    /// <param name="result">"token@id", or empty when it failed.</param>
    public void ThirdLoginResult(string? result) => SignIn(new AccountInfo(AccountType.Google, result ?? ""));

    public void OnIOSLoginSuc(string identity) => SignIn(new AccountInfo(AccountType.IOS, identity));

    public void OnIOSLoginFail() => SignIn(new AccountInfo(AccountType.IOS, ""));

    // The store

    /// <param name="json">{"Products": [{"ProductID", "Price", "CurrencyCode"}]}</param>
    public void QueryGoogleProductSuc(string json)
    {
        ChannelLogic.QueryGoogleProductTime = 0;
        Utils.Debugger.Log("QueryGoogleProductSuc  :" + json);
        if (json.Length == 0)
            return;
        try
        {
            ClientEntry.Global.InitGooglePrice(StoreProducts.Read(json).Prices());
        }
        catch (JsonException fault)
        {
            Utils.Debugger.LogError(fault.Message);
        }
    }

    public void QueryGoogleProductFail(string reason)
    {
        ChannelLogic.QueryGoogleProductTime = 0;
        Utils.Debugger.LogWarning("QueryGoogleProductFail :" + reason);
    }

    public void QueryIOSProductSucCallBack(string json) => QueryGoogleProductSuc(json);

    public void QueryIOSProductFailCallBack(string reason) => QueryGoogleProductFail(reason);

    // The machine

    /// <summary>The player has come by somebody's invitation.</summary>
    public void DynamicLinksGet(string link)
    {
        Utils.Debugger.Log("DynamicLinksGet ---> " + link);
        StandaloneGame.recommendReward = true;
    }

    public void GetGaidResultSuc(string gaid) => StandaloneGame.Instance!.gaid = gaid;

    public void GetGaidResultFail()
    {
        Utils.Debugger.Log("GetGaidResultFail");
        StandaloneGame.Instance!.gaid = "";
    }

    /// <param name="state">"true" or "false"; anything else counts as true, but only for those who wait for it.</param>
    public void VPNState(string state)
    {
        Utils.Debugger.Log("VPNState " + state);
        var isKnown = bool.TryParse(state, out var isOn);
        if (isKnown)
            StandaloneGame.Instance!.vpnState = isOn;
        Take(ref OnVpnStateResult)?.Invoke(isOn || !isKnown);
    }

    public void ASDebug(string text) => Utils.Debugger.Log(text);

    protected override void OnWoken()
    {
        base.OnWoken();
        ChannelLogic.Reset();
    }

    private static T? Take<T>(ref T? callback) where T : Delegate => Interlocked.Exchange(ref callback, null);

    private void SignIn(AccountInfo account)
    {
        Utils.Debugger.Log($"The {account.loginType} sign-in {(account.sucess ? "succeeded" : "failed")}");
        Take(ref OnLoginResultEvent)?.Invoke(account);
    }
}
