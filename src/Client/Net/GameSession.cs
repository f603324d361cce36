using Gloamfield.Shared.Schema.Protocol;

namespace Gloamfield.Client.Net;

/// <summary>The player's pass to the game server: one token for every request, and one to renew the first.</summary>
public sealed class GameSession
{
    private GameSession(SessionToken auth, SessionToken refresh, SessionReply tokens)
    {
        UserId = auth.User;
        ExpireTime = auth.Expires;
        RefreshExpireTime = refresh.Expires;
        (AuthToken, RefreshToken) = tokens;
    }

    public string UserId { get; }

    public string AuthToken { get; private set; }

    public string RefreshToken { get; }

    /// <summary>When the auth token ends, in Unix seconds on the server's clock.</summary>
    public long ExpireTime { get; private set; }

    public long RefreshExpireTime { get; }

    /// <summary>The id of the last call made; the server does nothing for an id that it has seen.</summary>
    internal long LastCall { get; set; }

    /// <summary>A session from the tokens of an earlier run, without asking the server; null when they are none.</summary>
    public static GameSession? Restore(string authToken, string refreshToken) =>
        SessionToken.Read(authToken) is { Kind: SessionToken.Auth } auth
        && SessionToken.Read(refreshToken) is { Kind: SessionToken.Refresh } refresh && refresh.Session == auth.Session
            ? new GameSession(auth, refresh, new SessionReply(authToken, refreshToken))
            : null;

    public bool HasExpired(DateTimeOffset at) => ExpireTime <= at.ToUnixTimeSeconds();

    internal void Renew(string authToken)
    {
        AuthToken = authToken;
        ExpireTime = SessionToken.Read(authToken)?.Expires ?? 0;
    }
}
