/*
 * Points a socket at a server and registers handlers after each connect. Handlers belong to a
 * channel and Socket.Connect makes a new one, so both Connect and Reconnect must register
 * afterwards.
 */
using Envelopes.Game.Proto;

namespace Gloamfield.Reserve.Tcp;

/// <summary>An agent for a game server: it knows the heartbeat, and gives every new channel its handlers.</summary>
public abstract class LogicNetsocketAgentBase : ClientNetSocketAgentBase
{
    public override NetSocketConnectParam ConnectParam { get; } = new();

    /// <summary>
    /// SocketParams deconstructs as Ip, Port, Name, and the left side must keep that order.
    /// </summary>
    public void SetupConnectInfo(SocketParams target) => (ConnectParam.IpAddress, ConnectParam.Port, ConnectParam.SocketName) = target;

    public void Connect(SocketParams target)
    {
        SetupConnectInfo(target);
        Socket.Connect();
        RegisterAllProtocolHandler();
    }

    public void DisConnect()
    {
        // A pending retry would otherwise open the connection again.
        CancelReconnect();
        Socket.DisconnectChannel();
    }

    public override PacketBase CreateOrGetHeartBeatPacket() =>
        Sockets.Socket.CreatePacket(OpCode.HeartBeat, (uint)Envelopes.Game.Proto.HeartBeat.Action.DoHeartBeat);

    public abstract void RegisterAllProtocolHandler();

    public abstract void UnregisterAllProtocolHandler();

    protected override void Reconnect()
    {
        base.Reconnect();
        RegisterAllProtocolHandler();
    }
}
