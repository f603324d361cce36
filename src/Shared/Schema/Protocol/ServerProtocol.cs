namespace Gloamfield.Shared.Schema.Protocol;

/// <summary>Where the server listens and how a request says who sends it.</summary>
public static class ServerProtocol
{
    public const string Login = "/login/"; // and the kind of identity
    public const string Link = "/link/"; // and the kind of identity
    public const string Refresh = "/refresh";
    public const string Logout = "/logout";
    public const string Account = "/account";
    public const string Storage = "/storage/"; // and the collection
    public const string Call = "/call/"; // and the name of the call
    public const string Pushes = "/pushes"; // a web socket

    public const string DeviceIdentity = "device";
    public const string GoogleIdentity = "google";
    public const string GameCenterIdentity = "gamecenter";

    /// <summary>Header of a login: the key that belongs to the build of the client.</summary>
    public const string ClientKeyHeader = "Client-Key";

    /// <summary>
    /// Header of a call: counts up within a session. A client sends a call only when the one before is answered, and sends
    /// it again under the same id when the answer is lost, so that it is done only once.
    /// </summary>
    public const string CallIdHeader = "Call-Id";

    /// <summary>The call that stores objects of the client's own.</summary>
    public static readonly Call<List<StorageObject>, Nothing> StorageWrite = new("storage_write");

    public const string AccountNotFound = "User account not found";
    public const string AccountBanned = "User account banned";
    public const string GoogleNotAccepted = "Could not authenticate Google profile";
    public const string GameCenterNotAccepted = "Could not authenticate Game Center profile";
    public const string SessionOver = "Refresh token invalid or expired";
    public const string NotStored = "The disk took nothing";
    public const string CallIdPassed = "Call id has passed";
    public const string LineTakenOver = "Another socket of this session has taken over";
}
