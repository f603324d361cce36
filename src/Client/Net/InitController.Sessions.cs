/*
 * Finds the session and account for a login and keeps the tokens for the next run. InitializeGame
 * calls OpenAccount, which gets a session from GetSession: restored, renewed or, failing that,
 * made by NewSession. IdentitySession may set _willBindIdentity, which BindIdentity uses up once
 * the connection stands.
 */
using Gloamfield.Shared.Schema.Protocol;

namespace Gloamfield.Client.Net;

/// <summary>Sessions: the one of the last run where it still holds, else a new one.</summary>
public sealed partial class InitController
{
    /// <summary>
    /// A restored session with less than this left is renewed first: one that ends in 20 hours is
    /// refreshed, one that ends in 30 is used as it is.
    /// </summary>
    private static readonly TimeSpan RefreshBefore = TimeSpan.FromDays(1);

    /// <summary>Tells those who study the game that an identity leads to this account.</summary>
    public static void ReportBinding() => ChannelLogic.SetAnalyticsUserProperties(
        AnalyticsUserProperties.login_binding_time, Utils.TimeHelp.TimeToUTCFullString(0), AnalyticsSetType.user_setOnce);

    private async Task<(GameSession, GameAccount)> OpenAccount(GameClient client, AccountInfo account, bool restore)
    {
        var session = await GetSession(client, account, restore);
        try
        {
            return (session, await client.ReadAccountAsync(session));
        }
        catch (GameClientException e) when (e.IsSessionOver) // it looked good, but the server knows nothing of it any more
        {
            // Done once only: a failure from here on goes to InitializeGame, which disposes the
            // client.
            session = await NewSession(client, account);
            return (session, await client.ReadAccountAsync(session));
        }
    }

    private async Task<GameSession> GetSession(GameClient client, AccountInfo account, bool restore)
    {
        // The saved type must match, or the tokens of another kind of sign-in would be used.
        // LoginOut saves Select, which TypeOf never returns, so after a logout nothing is
        // restored.
        if (!restore || GetLoginType() != TypeOf(account) || RestoreSession() is not { } session)
            return await NewSession(client, account);
        if (!session.HasExpired(Utils.TimeHelp.MachineNow + RefreshBefore))
            return session;

        try
        {
            await client.RefreshAsync(session);
            Remember(session);
            return session;
        }
        catch (GameClientException)
        {
            // Whatever the reason for the failed renewal, a full login follows, and its own
            // failure is the one that counts.
            return await NewSession(client, account);
        }
    }

    private static GameSession? RestoreSession() => GameSession.Restore(
        ClientEntry.Credentials.GetString(GameConstants.AuthTokenKey), ClientEntry.Credentials.GetString(GameConstants.RefreshTokenKey));

    private async Task<GameSession> NewSession(GameClient client, AccountInfo account)
    {
        var session = account.loginType == AccountType.Visitor
            ? await client.LogInByDeviceAsync(account.deviceID, create: true)
            : await IdentitySession(client, account);
        // Type and tokens are saved only after the login has succeeded, so a failed one leaves the
        // earlier ones in place.
        SetLoginType(TypeOf(account));
        Remember(session);
        return session;
    }

    /// <summary>An account of the identity itself, else the one that this device has already, else a new one.</summary>
    private async Task<GameSession> IdentitySession(GameClient client, AccountInfo account)
    {
        // Only an unknown account leads to the next step. Other failures pass through, so a lost
        // connection never ends in a second, empty account.
        try
        {
            return await LogInByIdentity(client, account, create: false);
        }
        catch (GameClientException e) when (IsUnknown(e))
        {
            try
            {
                var session = await client.LogInByDeviceAsync(account.deviceID, create: false);
                // For example, a visitor signs in with Google for the first time: the identity is
                // unknown, the device is known, so he keeps his account and BindIdentity links the
                // two.
                _willBindIdentity = true;
                return session;
            }
            catch (GameClientException device) when (IsUnknown(device))
            {
                return await LogInByIdentity(client, account, create: true);
            }
        }
    }

    /// <summary>
    /// The presence of a Game Center account decides, not loginType; BindIdentity chooses in the
    /// same way.
    /// </summary>
    private static Task<GameSession> LogInByIdentity(GameClient client, AccountInfo account, bool create) =>
        account.gameCenterAccount is { } identity
            ? client.LogInByGameCenterAsync(identity.ToJson(), create)
            : client.LogInByGoogleAsync(account.token, create);

    private static bool IsUnknown(GameClientException e) => e.Message.Contains(ServerProtocol.AccountNotFound);

    private static LoginType TypeOf(AccountInfo account) => account.loginType switch
    {
        AccountType.Google => LoginType.Google,
        AccountType.IOS => LoginType.IOS,
        _ => LoginType.Visitor,
    };

    /// <summary>
    /// Both tokens are written together, since GameSession.Restore takes them only when they belong
    /// to the same session. Reconnecting comes here too, through CustomSesstionRefresh.
    /// </summary>
    private static void Remember(GameSession session)
    {
        ClientEntry.Credentials.SetString(GameConstants.AuthTokenKey, session.AuthToken);
        ClientEntry.Credentials.SetString(GameConstants.RefreshTokenKey, session.RefreshToken);
        ClientEntry.Credentials.Save();
    }

    /// <summary>From now on the identity leads to the account that the device had.</summary>
    private async Task BindIdentity(GameClient client, GameSession session, AccountInfo account)
    {
        if (account.loginType != AccountType.Visitor)
            ReportBinding();
        if (!_willBindIdentity)
            return;

        // Cleared before the call, so a failed link is tried again only if a later login sets it
        // anew.
        _willBindIdentity = false;
        try
        {
            if (account.gameCenterAccount is { } identity)
                await client.LinkGameCenterAsync(session, identity.ToJson());
            else
                await client.LinkGoogleAsync(session, account.token);
        }
        catch (GameClientException e)
        {
            // The login already stands, so nothing is thrown on, but a refused Google token still
            // logs the player out in there.
            ProcessNetError(e);
        }
    }
}
