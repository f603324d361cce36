using Gloamfield.Client.Battles;

namespace Gloamfield.Client.Net;

/// <summary>
/// The way back after a loss: a first try after a second, then one every ten, and after the fifth the player is asked.
/// A battle goes on meanwhile; anywhere else the player waits.
/// </summary>
public sealed partial class InitController
{
    private const float ReconnetTime = 10;
    private const int ReconentCount = 5;

    private float _sinceTry;
    private int _tries;
    private bool _isTrying;
    private WaitHold? _wait;

    /// <summary>The player signs in with Google again; until that is done a try would be in vain.</summary>
    public bool TokenExpired { get; private set; }

    public void Reconnect(string reason)
    {
        NetState = DisconnectState.Reconnect;
        _sinceTry = ReconnetTime - 1;
        ChannelLogic.SendAnalyticsEvent(AnalyticsEvent.ServerReconnect, ("reason", reason), ("inFight", IsInBattle ? "true" : "false"));
    }

    /// <summary>Renews the session before it ends. Fails when the server does not want to.</summary>
    public async Task CustomSesstionRefresh()
    {
        if (_connection is not { Client: { } client, Session: { } session })
            return;

        await client.RefreshAsync(session);
        Remember(session);
        TokenExpired = false;
        Utils.Debugger.Log($"CustomSesstionRefresh ExpireTime {session.ExpireTime} RefreshExpireTime {session.RefreshExpireTime}");
    }

    /// <summary>Begins all tries anew after the game has given up.</summary>
    public void GoOn()
    {
        NetState = DisconnectState.Reconnect;
        _sinceTry = ReconnetTime - 1;
        _tries = 0;
        if (TokenExpired)
            RefreshGoogleToken();
    }

    protected override void OnUpdated(float seconds)
    {
        AwaitNextSocket();
        if (NetState != DisconnectState.Reconnect)
            return;

        HoldLock(!IsInBattle);
        if (TokenExpired)
            return;

        _sinceTry += Stage.Clock.RealDelta;
        if (_sinceTry < ReconnetTime)
            return;

        _sinceTry -= ReconnetTime;
        if (++_tries > ReconentCount)
            GiveUp();
        else if (!_isTrying) // a slow try is left to end: two at once would make two connections
            Stage.Begin(ReConect);
    }

    private static bool IsInBattle => LogicSceneBase<Battle>.Instance != null;

    private async Task ReConect()
    {
        _isTrying = true;
        Utils.Debugger.Log($"重新连接 {Stage.Clock.GameTime:0.0} (trying to connect again)");
        try
        {
            await RefreshSession();
            Reconnected?.Invoke();
        }
        catch (GameClientException e)
        {
            Utils.Debugger.LogWarning($"Not connected again: {e.Message}");
        }
        finally
        {
            _isTrying = false;
        }
    }

    private async Task RefreshSession()
    {
        try
        {
            if (_connection.Session == null)
                throw new GameClientException("There is no session to refresh.");

            await CustomSesstionRefresh();
        }
        catch (GameClientException fault) when (
            curAccount != null && _connection.Client is not { IsBusy: true }) // a new login would drop the call that still waits
        {
            ClientEntry.Global.ReConnectBind(await Login(again: true));
            Utils.Debugger.Log($"重新登录重连 {fault.Message} (logged in anew)");
            return;
        }

        Utils.Debugger.Log("刷新Session重连 (the session was renewed)");
        EndReconnect();
        Stage.Begin(() => ConnectSocket(isAfterLoss: false, hasJustAnswered: true));
    }

    private void EndReconnect()
    {
        NetState = DisconnectState.Normal;
        _tries = 0;
        HoldLock(false);
    }

    private void GiveUp()
    {
        ChannelLogic.SendAnalyticsEvent(AnalyticsEvent.ServerBreak);
        AskWhetherToGoOn();
    }

    private void AskWhetherToGoOn()
    {
        NetState = DisconnectState.Disconnect;
        HoldLock(false);
        Front.Ask("Tips_NetFail", "Tips_Reconnect", GoOn, "Tips_Exit", Front.Restart);
    }

    private void RefreshGoogleToken() => ChannelLogic.GoogleLogin(account =>
    {
        if (!account.sucess)
        {
            AskWhetherToGoOn();
            return;
        }

        curAccount = account;
        TokenExpired = false;
    });

    /// <summary>Takes or gives back this loop's own lock. Renewed each step, it never ends by its time.</summary>
    private void HoldLock(bool hold)
    {
        if (!hold)
        {
            _wait?.Dispose();
            _wait = null;
            return;
        }

        _wait ??= StandaloneGame.Instance!.Hold(0);
        StandaloneGame.Instance!.waitLock.KeepWaiting();
    }
}
