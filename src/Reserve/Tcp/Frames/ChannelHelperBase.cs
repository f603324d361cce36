/*
 * Keeps the channel from Initialize to Shutdown and turns a due heartbeat into an event, while
 * subclasses define the frames.
 */
namespace Gloamfield.Reserve.Tcp;

/// <summary>What both codecs do alike.</summary>
public abstract class ChannelHelperBase : INetworkChannelHelper
{
    public abstract int PacketHeaderLength { get; }

    protected NetworkChannel? Channel { get; private set; }

    public virtual void Initialize(NetworkChannel channel) => Channel = channel;

    public virtual void Shutdown() => Channel = null;

    public virtual void PrepareForConnecting() { }

    /// <summary>Only asks for it: the channel's owner knows what a heartbeat looks like.</summary>
    public bool SendHeartBeat()
    {
        ClientEntry.Event.Fire(this, SendHeartBeatPacketEventArgs.Of(Channel));
        // True means only that the event was fired; the channel then counts the heartbeat as
        // unanswered until a body comes.
        return true;
    }

    public abstract bool Serialize(Packet packet, Stream destination);

    public abstract IPacketHeader? DeserializePacketHeader(ReadOnlySpan<byte> source);

    public abstract Packet? DeserializePacket(IPacketHeader header, ReadOnlySpan<byte> source);

    /// <summary>
    /// Gives false for bool and null for a packet, so that a codec can log and refuse in one
    /// return.
    /// </summary>
    protected static T? Refuse<T>(string warning)
    {
        Utils.Debugger.LogWarning(warning);
        return default;
    }
}
