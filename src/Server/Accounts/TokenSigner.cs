using System.Buffers.Text;
using System.Security.Cryptography;
using System.Text;
using Gloamfield.Server.Storage;

namespace Gloamfield.Server.Accounts;

/// <summary>Signs session tokens and tells its own from all others, without asking the database.</summary>
public sealed class TokenSigner(byte[] key, TimeProvider clock)
{
    /// <summary>Takes the key from the database, so that sessions outlive the server's process.</summary>
    public static async Task<TokenSigner> CreateAsync(GameDatabase database, TimeProvider clock)
    {
        var key = await database.Run(db =>
        {
            db.Run("insert into meta values('token key', $1) on conflict do nothing", RandomNumberGenerator.GetBytes(32));
            return db.One<byte[]>("select value from meta where key = 'token key'")!;
        }).ConfigureAwait(false);
        return new TokenSigner(key, clock);
    }

    public string Sign(SessionToken token)
    {
        var text = token.ToString();
        return $"{text}.{Signature(text)}";
    }

    /// <summary>The token's content when it is ours, of the wanted kind and not over; else null.</summary>
    public SessionToken? Verify(char kind, string text)
    {
        if (SessionToken.Read(text) is not { } token || token.Kind != kind)
            return null;

        var dot = text.LastIndexOf('.');
        var given = Encoding.UTF8.GetBytes(text[(dot + 1)..]);
        var right = Encoding.UTF8.GetBytes(Signature(text[..dot]));
        return CryptographicOperations.FixedTimeEquals(given, right) && token.Expires > clock.GetUtcNow().ToUnixTimeSeconds()
            ? token
            : null;
    }

    private string Signature(string text) => Base64Url.EncodeToString(HMACSHA256.HashData(key, Encoding.UTF8.GetBytes(text)));
}
