using Google.Protobuf;
using Rpcmsg;

namespace Gloamfield.Reserve.Tcp;

public abstract class CSMicroPacketBase : PacketBase
{
    /// <summary>The body of its frame.</summary>
    public abstract byte[] ToByteArray();
}

/// <summary>A message under its full name, on its way to the server.</summary>
public sealed class CSPacketMicro(BuffMessage message) : CSMicroPacketBase
{
    public override int Id => 1;

    public override PacketType PacketType => PacketType.ClientToServer;

    public override byte[] ToByteArray() => message.ToByteArray();
}

public sealed class SCPacketMicro(BackMessage message) : Packet
{
    public const int PackId = 2;

    public BackMessage Message => message;

    public override int Id => PackId;

    public static SCPacketMicro ParseFrom(ReadOnlySpan<byte> body) => new(BackMessage.Parser.ParseFrom(body));
}
