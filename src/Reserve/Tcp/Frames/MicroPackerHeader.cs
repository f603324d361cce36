using System.Buffers.Binary;

namespace Gloamfield.Reserve.Tcp;

/// <summary>The six bytes before a micro frame's body. Id and zip travel, but mean nothing to the client.</summary>
public sealed record MicroPackerHeader(byte Id, byte Zip, int PacketLength) : IPacketHeader
{
    public const int Length = 6;

    public static MicroPackerHeader ParseFrom(ReadOnlySpan<byte> bytes) =>
        new(bytes[0], bytes[1], BinaryPrimitives.ReadInt32LittleEndian(bytes[2..]));

    public byte[] ToByteArray()
    {
        byte[] bytes = [Id, Zip, 0, 0, 0, 0];
        BinaryPrimitives.WriteInt32LittleEndian(bytes.AsSpan(2), PacketLength);
        return bytes;
    }
}
