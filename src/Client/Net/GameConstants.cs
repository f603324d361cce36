using System.Net;

namespace Gloamfield.Client.Net;

/// <summary>Where the game server and its public documents are, and under which names this machine remembers a login.</summary>
public static class GameConstants
{
    public const string DeviceIdKey = "DeviceId_key";
    public const string AuthTokenKey = "AuthToken_key";
    public const string RefreshTokenKey = "RefreshToken_key";
    public const string LastLoginAccount = "LastLoginAccount_key";
    public const string LocalLoginTag = "LocalLoginTag_key";

    /// <summary>Only this machine is spoken to in the clear.</summary>
    public static string ServerScheme => SchemeFor(ServerHost);

    public static string ServerHost { get => ClientEntry.Run.ServerHost; private set => ClientEntry.Run.ServerHost = value; }

    public static int ServerPort { get => ClientEntry.Run.ServerPort; private set => ClientEntry.Run.ServerPort = value; }

    public static string announcementUrl { get => ClientEntry.Run.AnnouncementUrl; private set => ClientEntry.Run.AnnouncementUrl = value; }

    public static string serverStateUrl { get => ClientEntry.Run.ServerStateUrl; private set => ClientEntry.Run.ServerStateUrl = value; }

    /// <summary>Follows the build's settings.</summary>
    /// <param name="host">Where game server and documents are.</param>
    /// <param name="init">False changes the documents only.</param>
    public static void InitServerInfo(
        string host, StandaloneGame.PlatformType platform, StandaloneGame.Server server, bool init)
    {
        var isIos = platform == StandaloneGame.PlatformType.IOS;
        if (init)
        {
            ServerHost = host;
            ServerPort = server switch
            {
                StandaloneGame.Server.测试服 => 57350,
                StandaloneGame.Server.正式服 when isIos => 17350,
                _ => 7350,
            };
        }

        var documentPort = server is StandaloneGame.Server.审核服 or StandaloneGame.Server.正式服 ? 58080 : 59090;
        SetDocuments($"{SchemeFor(host)}://{host}:{documentPort}", isIos);
        Utils.Debugger.Log("Server : " + host);
    }

    /// <summary>Takes the game server that the server-state document names.</summary>
    public static void SetServer(string host, int port)
    {
        (ServerHost, ServerPort) = (host, port);
        Utils.Debugger.Log("Set Server : " + host);
    }

    /// <summary>Takes one server for everything: the one inside the game.</summary>
    public static void UseOnly(Uri server)
    {
        SetServer(server.Host, server.Port);
        SetDocuments(server.GetLeftPart(UriPartial.Authority), isIos: false);
    }

    private static void SetDocuments(string address, bool isIos)
    {
        var kind = isIos ? "Ios" : "";
        serverStateUrl = $"{address}/serverState{kind}.json";
        announcementUrl = $"{address}/announcement{kind}.json";
    }

    private static string SchemeFor(string host) =>
        host == "localhost" || (IPAddress.TryParse(host, out var address) && IPAddress.IsLoopback(address)) ? "http" : "https";
}
