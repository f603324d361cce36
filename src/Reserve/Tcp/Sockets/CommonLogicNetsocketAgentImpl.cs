/*
 * Registers an agent's protocol handlers with the shared packet handler, under the socket's
 * present channel. The sealed agents differ in what they register: BattleSocket adds a heartbeat
 * handler, the other two add nothing.
 */
using Envelopes.Game.Proto;

namespace Gloamfield.Reserve.Tcp;

/// <summary>An agent whose handlers are kept by <see cref="FrameworkPacketHandler"/>.</summary>
public abstract class CommonLogicNetsocketAgentImpl : LogicNetsocketAgentBase
{
    public void AddHandler(uint cmdId, BaseSCPacketHandler handler)
    {
        // Without a channel the handler is dropped, not kept for later, so this must follow
        // Socket.Connect.
        if (Socket.Channel is { } channel)
            ClientEntry.PacketHandler.RegisterHandler(channel, cmdId, handler);
    }

    public void RemoveHandler(uint cmdId) => ClientEntry.PacketHandler.UnregisterHandler(Socket.Channel, cmdId);

    public override void RegisterAllProtocolHandler() { }

    public override void UnregisterAllProtocolHandler() => RemoveHandler(FrameworkPacketHandler.AllCommands);
}

public sealed class MainGameSocket : CommonLogicNetsocketAgentImpl;

public sealed class ChatSocket : CommonLogicNetsocketAgentImpl;

public sealed class BattleSocket : CommonLogicNetsocketAgentImpl
{
    public override void RegisterAllProtocolHandler() => AddHandler((uint)OpCode.HeartBeat, new HeartBeatHandler());
}
