using Envelopes.Game.Envelope;

namespace Gloamfield.Reserve.Tcp;

public enum PacketType : byte { Undefined, ClientToServer, ServerToClient }

public abstract class PacketBase : Packet
{
    public abstract PacketType PacketType { get; }
}

/// <summary>A request on its way to the server.</summary>
public sealed class CSPacket(PBRequest request) : PacketBase
{
    public PBRequest Request => request;

    public override int Id => 3;

    public override PacketType PacketType => PacketType.ClientToServer;
}

/// <summary>A reply as it came; it is read only when somebody asks.</summary>
public sealed class SCPacket(byte[] responseData, int code) : PacketBase
{
    public const int PackId = 4;

    private PBResponse? _response;

    public byte[] ResponseData => responseData;

    /// <summary>The header's code; 0 is success.</summary>
    public int Code => code;

    public override int Id => PackId;

    public override PacketType PacketType => PacketType.ServerToClient;

    public PBResponse GetResponsePB() => _response ??= PBResponse.Parser.ParseFrom(responseData);
}
