/*
 * Builds the address of a message from two sources, a server's row in the config table and a route
 * map, and passes it to GameHttpComponent. The platform has a fixed row, while the game's row
 * follows the server id in AccountUserData. Reset brings both maps back to their fixed routes;
 * InitGamePath then adds those that the game server names. The chat method takes another road,
 * through a socket packet.
 */
using Envelopes.Game.Proto;
using Envelopes.Game.Proto.Path;
using Gloamfield.Reserve.Tcp;
using Gloamfield.Reserve.Tcp.Sockets;
using Google.Protobuf;

namespace Gloamfield.Reserve.Web;

/// <summary>Sends envelopes over HTTP to where the table of servers and the routes say.</summary>
public static class HttpRequest
{
    private static readonly GameHttpRouteMap PlatformRoutes = new PlatformRoute();
    private static readonly GameHttpRouteMap GameRoutes = new GameRoute();

    public enum ServerPathType { PLATFORM, GAME }

    /// <summary>The game server's routes were taken in.</summary>
    public static bool IsInit => GameRoutes.Initialized;

    /// <summary>
    /// IsInit is false from here until InitGamePath has run again.
    /// </summary>
    public static void Reset()
    {
        PlatformRoutes.Reset();
        GameRoutes.Reset();
    }

    /// <summary>
    /// Fills the game map alone; the platform keeps its fixed route.
    /// </summary>
    public static void InitGamePath(PathResponse routes) => GameRoutes.InitGamePath(routes);

    /// <summary>
    /// With server id 3, GAME and the GetPath action give the Url of row 3 followed by "/main". An
    /// action without a route adds nothing to the Url, while a missing row throws.
    /// </summary>
    public static string GetUrl(ServerPathType type, OpCode opCode, uint action)
    {
        // The id is 0 until a server is set, and row 0 is also the platform's.
        var (id, routes) = type == ServerPathType.GAME ? ((int)GetServerId(), GameRoutes) : (0, PlatformRoutes);
        var server = Utils.Table.Load<DRServerConfig>(id) ?? throw new InvalidOperationException($"ServerConfig has no row {id}");
        return server.Url + routes.GetPath(opCode, action);
    }

    public static void SendPlatformMessage(OpCode opCode, uint action, IMessage? message = null) =>
        ClientEntry.HttpComponent.SendMessage(GetUrl(ServerPathType.PLATFORM, opCode, action), (uint)opCode, action, message);

    public static void SendGameMessage(OpCode opCode, uint action, IMessage? message = null) =>
        ClientEntry.HttpComponent.SendMessage(GetUrl(ServerPathType.GAME, opCode, action), (uint)opCode, action, message);

    /// <summary>
    /// Builds the packet and returns it; sending is left to the caller.
    /// </summary>
    public static CSPacket SendChatMessage(OpCode opCode, uint action, IMessage? message) =>
        Socket.CreatePacket(opCode, action, message);

    /// <summary>
    /// Read anew at each call, so a change of server counts from the next address on.
    /// </summary>
    public static uint GetServerId() => ClientEntry.Global.AccountUserData.ServerId;

    public static uint GetRoleId() => ClientEntry.Global.AccountUserData.RoleId;

    public static uint GetAccountId() => ClientEntry.Global.AccountUserData.AccountId;

    /// <summary>
    /// Logs the code and does no more; ProcedureConnectServer installs it as the client's
    /// ErrorCodeHandler.
    /// </summary>
    public static void DealErrorCode(uint code) => Utils.Debugger.LogWarning($"Server Response Error {code}");

    public static class Broadcast
    {
        /// <summary>Asks where the broadcast service is.</summary>
        public static void RequestGetBroadcastConfig() =>
            SendGameMessage(OpCode.ServerRegister, (uint)Envelopes.Game.Proto.Broadcast.Action.GetBroadcastServiceConfig);
    }

    private sealed class PlatformRoute : GameHttpRouteMap
    {
        protected override void FillStaticRoute() => _Map[(OpCode.Account, 1)] = "/platform";
    }

    private sealed class GameRoute : GameHttpRouteMap
    {
        /// <summary>
        /// The other game routes come in a reply, and this one makes it possible to ask for them.
        /// It is filled in again at each Reset.
        /// </summary>
        protected override void FillStaticRoute() => _Map[(OpCode.Path, (uint)Envelopes.Game.Proto.Path.Action.GetPath)] = "/main";
    }
}
