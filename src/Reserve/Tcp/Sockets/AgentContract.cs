namespace Gloamfield.Reserve.Tcp;

public readonly record struct SocketParams(string Ip, int Port, string Name);

/// <summary>Where a socket leads. Its text names the channel.</summary>
public sealed class NetSocketConnectParam
{
    public string SocketName { get; set; } = "";

    /// <summary>In numbers: no name is looked up.</summary>
    public string IpAddress { get; set; } = "";

    public int Port { get; set; }

    public override string ToString() => $"{SocketName}-{IpAddress}:{Port}";
}

/// <summary>Tells a <see cref="NetSocket"/> where to go, and hears how it fares.</summary>
public interface INetSocketAgent
{
    NetSocketConnectParam ConnectParam { get; }

    NetSocket Socket { get; }

    void OnInit(NetSocket socket);

    void OnStartConnect();

    void NetworkConnected();

    void NetworkError(eSocketErrorTypes type, string message);

    void OnDestory();
}

public interface INetSocketHeartBeat
{
    float HeartBeatIntervalSecond { get; }

    PacketBase CreateOrGetHeartBeatPacket();
}

/// <summary>Waits for the reply to a request.</summary>
public interface ICallback
{
    void Invoke(object? reply);
}
