using Gloamfield.Server.Calls;
using Gloamfield.Server.Players;
using Gloamfield.Shared.Schema;

namespace Gloamfield.Server.Info;

/// <summary>Tells the time, and from which version on a client may play.</summary>
[Call("rpc_server_info", Reads = true)]
public sealed class ReadServerInfo(ServerOptions options) : ICall<string, ServerInfo>
{
    public ServerInfo Handle(Player player, string store) => store is "google" or "apple"
        ? new ServerInfo { ServerTime = player.Now, Version = options.ClientVersion }
        : throw new CallRefused(err.BadInput);
}
