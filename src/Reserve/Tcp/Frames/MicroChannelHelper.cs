/*
 * Writes and reads frames whose header carries the length of the body. The channel first reads
 * PacketHeaderLength bytes, then as many as the parsed header announces. Each body becomes an
 * SCPacketMicro, for the SCPacketHandler that Initialize registers.
 */
namespace Gloamfield.Reserve.Tcp;

/// <summary>The smaller frame: a <see cref="MicroPackerHeader"/>, then a message under its name.</summary>
public sealed class MicroChannelHelper : ChannelHelperBase
{
    private const int BufferSize = 65536;

    public override int PacketHeaderLength => MicroPackerHeader.Length;

    public override void Initialize(NetworkChannel channel)
    {
        base.Initialize(channel);
        channel.RegisterHandler(new SCPacketHandler());
    }

    /// <summary>
    /// Needs the Channel from Initialize and the Socket that Connect has just made.
    /// </summary>
    public override void PrepareForConnecting() => Channel!.Socket!.ReceiveBufferSize = Channel.Socket.SendBufferSize = BufferSize;

    public override bool Serialize(Packet packet, Stream destination)
    {
        if (packet is not CSMicroPacketBase micro)
            return Refuse<bool>("Packet is invalid.");
        // Made before the header, which must state its length.
        var body = micro.ToByteArray();
        destination.Write(new MicroPackerHeader(0, 0, body.Length).ToByteArray());
        destination.Write(body);
        return true;
    }

    public override IPacketHeader DeserializePacketHeader(ReadOnlySpan<byte> source) => MicroPackerHeader.ParseFrom(source);

    public override Packet? DeserializePacket(IPacketHeader header, ReadOnlySpan<byte> source)
    {
        if (header is not MicroPackerHeader)
            return Refuse<Packet>("Packet header is invalid.");
        if (source.Length != header.PacketLength)
            return Refuse<Packet>("Packet is invalid");
        // The null for an empty body makes the channel close with DeserializePacketError.
        return source.IsEmpty ? Refuse<Packet>("Packet source.Length = 0 ") : SCPacketMicro.ParseFrom(source);
    }
}
