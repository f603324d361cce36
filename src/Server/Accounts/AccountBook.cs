/*
 * Maps proofs of identity to players and opens their sessions. A proof is first turned into a
 * lasting subject; then one database run looks up the pair of kind and subject and, on login,
 * creates the player if it is missing and wanted. One player can have several identities, added by
 * linking or by handing over a device. Calls that come with a session check it in the same run,
 * before they read or write.
 */
using System.Globalization;
using System.Security.Cryptography;
using System.Text;
using Gloamfield.Server.Storage;

namespace Gloamfield.Server.Accounts;

/// <summary>Logs players in by what proves who they are: this device, or an account with somebody we can ask.</summary>
public sealed class AccountBook(
    GameDatabase database, Sessions sessions, PlayerBook players, IReadOnlyDictionary<string, IIdentityVerifier> verifiers,
    TimeProvider clock)
{
    /// <summary>
    /// Counted in UTF-16 units with both ends allowed: 16 and 256 pass, 15 and 257 are refused.
    /// </summary>
    private const int ShortestDeviceId = 16;
    private const int LongestDeviceId = 256;

    /// <param name="beforeCreating">Called before a new account is made, and may refuse it.</param>
    public async Task<SessionReply> LogInAsync(string kind, LoginRequest request, Action beforeCreating, CancellationToken cancellation)
    {
        // The proof is checked before the database run, so no run is held open while a verifier is
        // waited for.
        var subject = await VerifyAsync(kind, request.Proof, cancellation).ConfigureAwait(false);
        return await database.Run(db =>
        {
            if (Find(db, kind, subject) is not { } player)
            {
                if (!request.Create)
                    throw new CallRefused(err.NotAllowed, ServerProtocol.AccountNotFound);
                // Comes before the first insert, so a refusal leaves no half-made player.
                beforeCreating();
                player = Create(db, kind, subject);
            }

            if (db.One<long>("select banned from player where id = $1", player) != 0)
                throw new CallRefused(err.NotAllowed, ServerProtocol.AccountBanned);
            return sessions.Open(db, player);
        }).ConfigureAwait(false);
    }

    /// <summary>Adds another way to log in to the account of a session.</summary>
    public async Task LinkAsync(SessionToken session, string kind, string proof, CancellationToken cancellation)
    {
        var subject = await VerifyAsync(kind, proof, cancellation).ConfigureAwait(false);
        await database.Run(db =>
        {
            sessions.Require(db, session);
            // The player's own identity passes, and the insert below then changes nothing, so
            // linking twice equals linking once.
            if (Find(db, kind, subject) is { } owner && owner != session.User)
                throw new CallRefused(err.NotAllowed, "This identity belongs to another account");
            return db.Run("insert into identity values($1, $2, $3) on conflict do nothing", kind, subject, session.User);
        }).ConfigureAwait(false);
    }

    /// <summary>
    /// Lets a device that nobody knows into the account that was last played: a game that has lost its key gets its player back from
    /// the server inside it. No request leads here.
    /// </summary>
    public async Task HandOverAsync(string deviceId)
    {
        var subject = await VerifyAsync(ServerProtocol.DeviceIdentity, deviceId, CancellationToken.None).ConfigureAwait(false);
        // Every session gets the same life on login, so the latest expiry marks the latest login
        // still on record. A device already known keeps its player, and without any player nothing
        // is inserted.
        await database.Run(db => db.Run("""
            insert into identity select $1, $2, id from player where true
            order by (select max(expires) from session where session.player = player.id) desc, created desc limit 1
            on conflict do nothing
            """, ServerProtocol.DeviceIdentity, subject)).ConfigureAwait(false);
    }

    public Task<AccountReply> ReadAsync(SessionToken session) => database.Run(db =>
    {
        sessions.Require(db, session);
        var google = db.One<string>("select subject from identity where player = $1 and kind = $2",
            session.User, ServerProtocol.GoogleIdentity);
        // Unix seconds come back at offset zero, which the literal Z in the text below relies on.
        var created = DateTimeOffset.FromUnixTimeSeconds(db.One<long>("select created from player where id = $1", session.User));
        return new AccountReply(session.User, NameOf(session.User), google ?? "", $"{created:yyyy-MM-dd'T'HH:mm:ss'Z'}",
            players.Open(db, session.User).Wallet.ToString(), LastCall.Id(db, session));
    });

    private async Task<string> VerifyAsync(string kind, string proof, CancellationToken cancellation)
    {
        // Nobody can be asked about a device, so only the length is checked, and the hash of the
        // id serves as subject.
        if (kind == ServerProtocol.DeviceIdentity)
        {
            return proof.Length is >= ShortestDeviceId and <= LongestDeviceId
                ? Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(proof)))
                : throw new CallRefused(err.BadInput);
        }

        // An unknown kind ends as null, like a proof that does not hold, so both are refused
        // alike.
        var subject = verifiers.TryGetValue(kind, out var verifier)
            ? await verifier.VerifyAsync(proof, cancellation).ConfigureAwait(false)
            : null;
        // Kinds other than Google, unknown ones too, get the Game Center message.
        var refusal = kind == ServerProtocol.GoogleIdentity ? ServerProtocol.GoogleNotAccepted : ServerProtocol.GameCenterNotAccepted;
        return subject ?? throw new CallRefused(err.NotAllowed, refusal);
    }

    private static string? Find(Transaction db, string kind, string subject) =>
        db.One<string>("select player from identity where kind = $1 and subject = $2", kind, subject);

    private string Create(Transaction db, string kind, string subject)
    {
        // The id must begin with six hex digits, since the shown name is computed from them:
        // 00ffff is 65535, which leaves 2535 after division by 9000 and gives Gardener 3535.
        var player = Guid.NewGuid().ToString("n");
        db.Run("insert into player(id, created) values($1, $2)", player, clock.GetUtcNow().ToUnixTimeSeconds());
        db.Run("insert into identity values($1, $2, $3)", kind, subject, player);
        players.Begin(db, player);
        return player;
    }

    /// <summary>Nobody chooses a name, so everybody gets one that stays.</summary>
    private static string NameOf(string player) => $"Gardener {1000 + (int.Parse(player[..6], NumberStyles.HexNumber) % 9000)}";
}
