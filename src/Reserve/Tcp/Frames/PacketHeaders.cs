/*
 * Describes a frame before its body is read; each sealed header fixes its own direction.
 */
namespace Gloamfield.Reserve.Tcp;

/// <param name="Id">Of the packet that the body will be.</param>
public abstract record PacketHeaderBase(int Id, int PacketLength, PacketType PacketType) : IPacketHeader
{
    /// <summary>
    /// An empty body is valid, but a negative length read from the wire is not.
    /// </summary>
    public bool IsValid => PacketType != PacketType.Undefined && PacketLength >= 0;
}

public sealed record CSPacketHeader(int Id, int PacketLength) : PacketHeaderBase(Id, PacketLength, PacketType.ClientToServer);

public sealed record SCPacketHeader(int Id, int PacketLength, int ResponseCode)
    : PacketHeaderBase(Id, PacketLength, PacketType.ServerToClient);
