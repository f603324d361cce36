/*
 * Turns a failed login or identity link into what the player sees and whether tries go on.
 * InitializeGame calls it and then rethrows, while BindIdentity ends with it. The failure is
 * reported first, then the first matching branch is taken, and the last one covers whatever is
 * left.
 */
using Gloamfield.Shared.Schema;
using Gloamfield.Shared.Schema.Protocol;

namespace Gloamfield.Client.Net;

/// <summary>What a failed login means for the player.</summary>
public sealed partial class InitController
{
    private void ProcessNetError(GameClientException e)
    {
        var firstLogin = ClientEntry.Setting.GetInt(GameConstants.LocalLoginTag).ToString();
        ChannelLogic.GoogleEvent(SDKDefine.GoogleRecordPoint.login_error, ("first_login", firstLogin), ("error_type", e.Message));
        ChannelLogic.SendAnalyticsEvent(AnalyticsEvent.login_error,
            ("first_login", firstLogin), ("login_type", StandaloneGame.Instance!.LoginType), ("error_type", e.Message));
        Utils.Debugger.LogWarning($"The login failed: {e.Message}");

        if (e.Message.Contains(ServerProtocol.AccountBanned))
        {
            ChannelLogic.SetAnalyticsUserProperties(AnalyticsUserProperties.block_state, "封禁", AnalyticsSetType.user_set);
            // OnUpdated tries again only in Reconnect, and outside it never touches the lock, so
            // both are settled here.
            NetState = DisconnectState.Disconnect;
            HoldLock(false);
            Front.Ask("Notification_Baned_Content", "Tips_Sure", Front.Restart);
        }
        else if (e.Message.Contains(ServerProtocol.GoogleNotAccepted))
        {
            // LoginOut sets NetState to Normal through EndReconnect, so the state is read before
            // it and put back after. TokenExpired then holds off the tries until the new sign-in
            // succeeds.
            Front.ShowTip("Tips_SignInRefused", isKey: true);
            var isReconnecting = NetState == DisconnectState.Reconnect;
            LoginOut(restart: false);
            if (isReconnecting)
            {
                (NetState, TokenExpired) = (DisconnectState.Reconnect, true);
                ClientEntry.Scheduler!.SchedulerTrigger(1, this, _ => RefreshGoogleToken());
            }
        }
        else if (e.Message.Contains(ServerProtocol.GameCenterNotAccepted) && NetState != DisconnectState.Reconnect)
        {
            // During a reconnect this refusal falls to the last branch, which keeps curAccount for
            // the next try.
            Front.ShowTip("Tips_SignInRefused", isKey: true);
            curAccount = null; // he can still come as a visitor
        }
        else if (e.Message is ServerProtocol.NotStored or nameof(err.RequestTooOften)) // the line is well
        {
            ClientEntry.Global.PopServerErrorMsg(e.RefusalCode, e.Message);
        }
        else
        {
            Front.ShowTip("Tips_NetFail", isKey: true);
        }
    }
}
