/*
 * Builds request packets from a command, an action and an optional message. Despite their names,
 * the Send methods send nothing: they return what CreatePacket made, and the caller must pass it
 * to an agent's Send.
 */
using Envelopes.Game.Envelope;
using Envelopes.Game.Proto;
using Envelopes.Game.Proto.Broadcast;
using Google.Protobuf;

namespace Gloamfield.Reserve.Tcp.Sockets;

/// <summary>Makes requests for TCP channels. Whoever has an agent sends them.</summary>
public static class Socket
{
    /// <summary>
    /// A null message becomes an empty ByteString, because protobuf's bytes fields reject null.
    /// </summary>
    public static CSPacket CreatePacket(OpCode opCode, uint action, IMessage? message = null) =>
        new(new PBRequest { CmdId = (uint)opCode, Action = action, Data = message?.ToByteString() ?? ByteString.Empty });

    public static CSPacket SendGameMessage(OpCode opCode, uint action, IMessage? message) => CreatePacket(opCode, action, message);

    public static CSPacket SendBattleMessage(OpCode opCode, uint action, IMessage? message) => CreatePacket(opCode, action, message);

    public static CSPacket SendChatMessage(OpCode opCode, uint action, IMessage? message) => CreatePacket(opCode, action, message);

    public static class RegisterBroadCast
    {
        /// <summary>
        /// The inner braces add to the message's repeated field, which does not accept null, so
        /// null channels become an empty list.
        /// </summary>
        public static CSPacket Register(IEnumerable<string>? channels) => CreatePacket(
            OpCode.ServerRegister,
            (uint)Envelopes.Game.Proto.Broadcast.Action.RegisterBroadcastService,
            new RegisterBroadcastServiceRequest { InChannels = { channels ?? [] } });
    }
}
