namespace Gloamfield.Reserve.Tcp;

/// <summary>One message on a channel. Its id chooses the handler and never travels.</summary>
public abstract class Packet
{
    public abstract int Id { get; }
}

public interface IPacketHeader
{
    /// <summary>The bytes of the body that follows.</summary>
    int PacketLength { get; }
}

public interface IPacketHandler
{
    /// <summary>The id of the packets that it takes.</summary>
    int Id { get; }

    void Handle(NetworkChannel channel, Packet packet);
}

/// <summary>How packets become bytes on a channel, and back. What it refuses, with false or none, it logs.</summary>
public interface INetworkChannelHelper
{
    int PacketHeaderLength { get; }

    void Initialize(NetworkChannel channel);

    void Shutdown();

    void PrepareForConnecting();

    bool SendHeartBeat();

    bool Serialize(Packet packet, Stream destination);

    IPacketHeader? DeserializePacketHeader(ReadOnlySpan<byte> source);

    Packet? DeserializePacket(IPacketHeader header, ReadOnlySpan<byte> source);
}
