using System.Globalization;

namespace Gloamfield.Shared.Schema.Protocol;

/// <summary>
/// What a token says about its session, as kind.user.session.expiry and, behind another dot, the server's signature.
/// Everybody can read it; only the server can tell whether it is true.
/// </summary>
public sealed record SessionToken(char Kind, string User, string Session, long Expires)
{
    public const char Auth = 'a';
    public const char Refresh = 'r';

    private const int MaxLength = 256;

    public override string ToString() => string.Create(CultureInfo.InvariantCulture, $"{Kind}.{User}.{Session}.{Expires}");

    /// <summary>Reads a token, or gives null when the text is none.</summary>
    public static SessionToken? Read(string text)
    {
        if (text.Length > MaxLength || text.Split('.') is not [[var kind], var user, var session, var expires, _])
            return null;

        return long.TryParse(expires, NumberStyles.None, CultureInfo.InvariantCulture, out var time)
            ? new SessionToken(kind, user, session, time)
            : null;
    }
}
