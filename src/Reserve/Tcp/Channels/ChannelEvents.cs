namespace Gloamfield.Reserve.Tcp;

public enum NetworkErrorCode { ConnectError, SendError, ReceiveError, SerializeError, DeserializePacketHeaderError, DeserializePacketError }

/// <summary>News of one channel.</summary>
public abstract class ChannelEventArgs<T> : ClientEventArgsBase<T> where T : ChannelEventArgs<T>, new()
{
    public NetworkChannel? NetworkChannel { get; private set; }

    public static T Of(NetworkChannel? channel)
    {
        var args = Create();
        args.NetworkChannel = channel;
        return args;
    }

    public override void Clear() => NetworkChannel = null;
}

public sealed class NetworkConnectedEventArgs : ChannelEventArgs<NetworkConnectedEventArgs>;

/// <summary>The peer has hung up between two frames.</summary>
public sealed class NetworkClosedEventArgs : ChannelEventArgs<NetworkClosedEventArgs>;

/// <summary>The owner of the channel shall send a heartbeat.</summary>
public sealed class SendHeartBeatPacketEventArgs : ChannelEventArgs<SendHeartBeatPacketEventArgs>;

public sealed class NetworkErrorEventArgs : ChannelEventArgs<NetworkErrorEventArgs>
{
    public NetworkErrorCode ErrorCode { get; set; }

    public string ErrorMessage { get; set; } = "";
}

/// <summary>For a codec that finds a fault of its own kind in what came.</summary>
public sealed class NetworkCustomErrorEventArgs : ChannelEventArgs<NetworkCustomErrorEventArgs>
{
    public NetworkErrorCode CustomErrorData { get; set; }
}

/// <summary>Comes with each heartbeat.</summary>
public sealed class NetworkMissHeartBeatEventArgs : ChannelEventArgs<NetworkMissHeartBeatEventArgs>
{
    /// <summary>How many before it were not answered.</summary>
    public int MissCount { get; set; }
}
