/*
 * Translates between packets and framed bytes for one channel. Serialize writes header and body
 * together, while incoming data takes two steps: DeserializePacketHeader reads the first seven
 * bytes, and DeserializePacket then needs that header along with the body. Input that breaks the
 * frame's rules leaves through Refuse. Initialize attaches the shared packet handler to the
 * channel, and Shutdown detaches it.
 */
using System.Buffers.Binary;
using Google.Protobuf;

namespace Gloamfield.Reserve.Tcp;

/// <summary>The frame of a game server: two bytes of flag, one of code, four of length, all little-endian, then an envelope.</summary>
public sealed class NetworkChannelHelper : ChannelHelperBase
{
    public const ushort Flag = 2475;
    public const byte Header = 0;

    private FrameworkPacketHandler? _dispatcher;

    public override int PacketHeaderLength => 7;

    public static Type? GetServerToClientPacketType(int id) => id == SCPacket.PackId ? typeof(SCPacket) : null;

    public override void Initialize(NetworkChannel channel)
    {
        base.Initialize(channel);
        channel.RegisterHandler(_dispatcher = ClientEntry.PacketHandler);
    }

    public override void Shutdown()
    {
        _dispatcher?.UnregisterHandler(Channel, FrameworkPacketHandler.AllCommands);
        base.Shutdown();
    }

    public override bool Serialize(Packet packet, Stream destination)
    {
        if (packet is not CSPacket { Request: var request })
            return Refuse<bool>("Packet is invalid.");
        Span<byte> header = stackalloc byte[PacketHeaderLength];
        BinaryPrimitives.WriteUInt16LittleEndian(header, Flag);
        header[2] = Header;
        // The length counts the body alone, without the seven header bytes: a body of 300 bytes is
        // written as 2C 01 00 00.
        BinaryPrimitives.WriteInt32LittleEndian(header[3..], request.CalculateSize());
        destination.Write(header);
        request.WriteTo(destination);
        return true;
    }

    public override IPacketHeader? DeserializePacketHeader(ReadOnlySpan<byte> source)
    {
        if (source.Length < PacketHeaderLength)
            return Refuse<IPacketHeader>("Packet length is less than head length");
        if (BinaryPrimitives.ReadUInt16LittleEndian(source) != Flag)
            return Refuse<IPacketHeader>("Packet header is invalid.");
        // The frame carries no packet id, so PackId is filled in here. A negative length still
        // gets through this step; IsValid stops it in DeserializePacket.
        return new SCPacketHeader(SCPacket.PackId, BinaryPrimitives.ReadInt32LittleEndian(source[3..]), ResponseCode: source[2]);
    }

    public override Packet? DeserializePacket(IPacketHeader header, ReadOnlySpan<byte> source)
    {
        if (header is not SCPacketHeader { IsValid: true } ours)
            return Refuse<Packet>("Packet header is invalid.");
        if (GetServerToClientPacketType(ours.Id) == null)
            return Refuse<Packet>($"Can not deserialize packet for packet id '{ours.Id}'.");
        // The span cannot be stored in a class, so the body is copied for SCPacket, which parses
        // it later.
        return source.Length == ours.PacketLength ? new SCPacket(source.ToArray(), ours.ResponseCode) : Refuse<Packet>("Packet is invalid");
    }
}
