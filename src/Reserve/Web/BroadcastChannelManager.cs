using Gloamfield.Reserve.Tcp;
using Gloamfield.Reserve.Tcp.Sockets;

namespace Gloamfield.Reserve.Web;

/// <summary>The channels of the broadcast service that the game wants to be in.</summary>
public sealed class BroadcastChannelManager : IClientComponent
{
    private readonly SortedSet<string> _channels = new(StringComparer.Ordinal);

    /// <param name="isGameServer">Each game server has a channel of its own under this name.</param>
    public static string GetChannelName(string channel, bool isGameServer) =>
        isGameServer ? $"{channel}_{HttpRequest.GetServerId()}" : channel;

    public void InitPrebuildChannel()
    {
        foreach (var channel in Enum.GetNames<Envelopes.Game.Proto.Broadcast.PrebuildBroadcastChannel>())
            InChannel(channel, isGameServer: true);
    }

    public void InChannel(string channel, bool isGameServer) => _channels.Add(GetChannelName(channel, isGameServer));

    public void OutChannel(string channel, bool isGameServer) => _channels.Remove(GetChannelName(channel, isGameServer));

    /// <summary>The request that joins them all.</summary>
    public CSPacket DoRegister() => Socket.RegisterBroadCast.Register(_channels);
}
