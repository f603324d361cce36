/*
 * Opens a single channel on initialisation, waits for its connected event and then sends a login
 * message. Each message travels in a wrapper that holds its full protobuf name and its bytes.
 * Destruction ends the subscription and closes the channel.
 */
using System.Net;
using Broker;
using Google.Protobuf;
using Rpcmsg;

namespace Gloamfield.Reserve.Tcp;

/// <summary>Tries out a broker: opens a channel of micro frames to it and logs in as nobody.</summary>
public sealed class NetTcpComponent : IClientComponent
{
    private NetworkChannel? _channel;

    public string Address { get; set; } = "127.0.0.1";

    public int Port { get; set; } = 17070;

    public override void OnInitComponent()
    {
        // Subscribed before connecting, so the connected event cannot be missed.
        ClientEntry.Event.Subscribe(NetworkConnectedEventArgs.EventId, OnConnected);
        _channel = ClientEntry.Network.CreateNetworkChannel("testName", new MicroChannelHelper());
        // Parse throws on a host name, so Address must be numeric.
        _channel.Connect(IPAddress.Parse(Address), Port);
        Stage.Log.Info($"m_Channel.Connect({Address}, {Port});");
    }

    /// <summary>
    /// Throws if called before OnInitComponent has made the channel.
    /// </summary>
    public void SendMessage(IMessage message) => _channel!.Send(new CSPacketMicro(Wrap(message)));

    protected override void OnDestroyed()
    {
        ClientEntry.Event.Unsubscribe(NetworkConnectedEventArgs.EventId, OnConnected);
        _channel?.Close();
    }

    private static BuffMessage Wrap(IMessage message) => new() { Name = message.Descriptor.FullName, Data = message.ToByteString() };

    private void OnConnected(object? sender, ClientEventArgs args)
    {
        // Connections of other channels raise the same event.
        if (((NetworkConnectedEventArgs)args).NetworkChannel != _channel)
            return;
        var login = new CmdLogin();
        Stage.Log.Info($"GetType({CmdLogin.Descriptor.FullName}));");
        SendMessage(login);
        Stage.Log.Info($"m_Channel.Send(new CSPacketMicro({Wrap(login)}));");
    }
}
