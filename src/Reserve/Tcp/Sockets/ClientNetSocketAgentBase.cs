namespace Gloamfield.Reserve.Tcp;

/// <summary>Drives a socket: after any error it connects again, and it hands replies to the requests that wait for them.</summary>
public abstract class ClientNetSocketAgentBase : INetSocketAgent, INetSocketHeartBeat
{
    private const float ReconnectSeconds = 5;

    /// <summary>The requests that wait, by <see cref="CalcKey"/>. One that is refused is dropped without a call.</summary>
    protected readonly Dictionary<long, ICallback> _requestCallbackMap = [];

    private SchedulerComponent.SchedulerHandle _reconnect;

    public NetSocket Socket { get; private set; } = null!;

    public abstract NetSocketConnectParam ConnectParam { get; }

    public virtual float HeartBeatIntervalSecond => 5;

    public bool IsConnected => Socket.Channel is { Connected: true };

    public static long CalcKey(uint cmdId, uint actionId) => unchecked(cmdId + actionId * 100_000_000);

    public abstract PacketBase CreateOrGetHeartBeatPacket();

    public bool Send(PacketBase packet)
    {
        if (IsConnected)
            return Socket.Send(packet);
        DoWhenSendStop(packet);
        return false;
    }

    public virtual void OnInit(NetSocket socket)
    {
        Socket = socket;
        ClientEntry.Event.Subscribe(ServerResponseEventArgs.EventId, OnPacketResponseSuccess);
        ClientEntry.Event.Subscribe(ServerErrorEventArgs.EventId, OnPacketResponseFailed);
    }

    public virtual void OnDestory()
    {
        CancelReconnect();
        ClientEntry.Event.Unsubscribe(ServerResponseEventArgs.EventId, OnPacketResponseSuccess);
        ClientEntry.Event.Unsubscribe(ServerErrorEventArgs.EventId, OnPacketResponseFailed);
    }

    public virtual void OnStartConnect()
    {
        CancelReconnect();
        _requestCallbackMap.Clear();
    }

    public virtual void NetworkConnected() => OnNetworkConnected();

    public virtual void NetworkError(eSocketErrorTypes type, string message)
    {
        if (!_reconnect.IsLive) // a second one would tear down the channel that the first has just made
            _reconnect = ClientEntry.Scheduler!.SchedulerTrigger(ReconnectSeconds, this, _ => Reconnect());
        OnNetworkError(type, message);
    }

    /// <summary>A packet was to be sent without a connection; it is dropped unless an agent keeps it.</summary>
    protected virtual void DoWhenSendStop(PacketBase packet) { }

    protected virtual void OnNetworkConnected() { }

    protected virtual void OnNetworkError(eSocketErrorTypes type, string message) { }

    protected virtual void Reconnect()
    {
        Socket.NetLog("ReconnectTimes ");
        Socket.Connect();
    }

    protected void CancelReconnect() => ClientEntry.Scheduler!.Unscheduler(_reconnect);

    private void OnPacketResponseSuccess(object? sender, ClientEventArgs args)
    {
        var reply = (ServerResponseEventArgs)args;
        if (_requestCallbackMap.Remove(CalcKey(reply.CmdId, reply.ActionId), out var callback) && reply.ErrorCode == 0)
            callback.Invoke(reply.Packet);
    }

    private void OnPacketResponseFailed(object? sender, ClientEventArgs args)
    {
        var error = (ServerErrorEventArgs)args;
        _requestCallbackMap.Remove(CalcKey(error.CmdId, error.ActionId));
    }
}
