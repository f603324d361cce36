using System.Security.Cryptography;
using Gloamfield.Server.Storage;

namespace Gloamfield.Server.Accounts;

/// <summary>Who is logged in. A session lasts as long as its refresh token, or until it is logged out.</summary>
public sealed class Sessions(TokenSigner signer, TimeProvider clock)
{
    private static readonly TimeSpan AuthLife = TimeSpan.FromDays(7); // a client refreshes on the last day of it
    private static readonly TimeSpan RefreshLife = TimeSpan.FromDays(60);

    private const int MostSessions = 20; // of one player: devices, and logins that were never logged out

    public SessionReply Open(Transaction db, string player)
    {
        var now = clock.GetUtcNow();
        db.Run("delete from session where player = $1 and expires <= $2", player, now.ToUnixTimeSeconds());

        var session = Convert.ToHexStringLower(RandomNumberGenerator.GetBytes(12));
        var expires = (now + RefreshLife).ToUnixTimeSeconds();
        db.Run("insert into session(id, player, expires) values($1, $2, $3)", session, player, expires);
        db.Run("""
            delete from session where player = $1 and id <> $2 and id in
                (select id from session where player = $1 order by expires desc limit -1 offset $3)
            """, player, session, MostSessions);
        return new SessionReply(Auth(player, session), signer.Sign(new(SessionToken.Refresh, player, session, expires)));
    }

    /// <summary>A new auth token for a session that is still open. The refresh token stays the same.</summary>
    public SessionReply Refresh(Transaction db, string refreshToken)
    {
        if (signer.Verify(SessionToken.Refresh, refreshToken) is not { } token)
            throw new SessionOver();

        Require(db, token);
        return new SessionReply(Auth(token.User, token.Session), refreshToken);
    }

    public void Close(Transaction db, SessionToken token) => db.Run("delete from session where id = $1", token.Session);

    /// <summary>Lets only players pass who are logged in and not banned.</summary>
    public void Require(Transaction db, SessionToken token)
    {
        var banned = db.One<long?>("""
            select banned from session join player on player.id = session.player where session.id = $1 and player.id = $2
            """, token.Session, token.User);
        if (banned is null)
            throw new SessionOver();
        if (banned != 0)
            throw new CallRefused(err.NotAllowed, ServerProtocol.AccountBanned);
    }

    private string Auth(string player, string session) =>
        signer.Sign(new(SessionToken.Auth, player, session, (clock.GetUtcNow() + AuthLife).ToUnixTimeSeconds()));
}
