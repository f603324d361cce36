/*
 * Carries a connection through its states by making channels, hearing their news on the event bus
 * and passing the outcome to the agent. The constructor subscribes once, and those subscriptions
 * serve later channels too, because the filter compares with whatever Channel holds at the time.
 * Losses pass through Lose to the agent's NetworkError, which schedules another Connect. Destory
 * is final: after it, Connect returns at once.
 */
using System.Net;

namespace Gloamfield.Reserve.Tcp;

/// <summary>
/// One connection that outlives its channels: it makes a new one for each attempt and tells its agent what becomes of it.
/// </summary>
public class NetSocket
{
    private readonly ClientNetSocketAgentBase _agent;
    private readonly INetworkChannelHelper _channelHelper;
    private readonly NetworkComponent _network = ClientEntry.Network;
    /// <summary>
    /// Kept so that Destory can unsubscribe the very delegates that were subscribed.
    /// </summary>
    private readonly List<(int Id, EventBus.Handler Handler)> _subscriptions = [];

    public NetSocket(ClientNetSocketAgentBase agent, INetworkChannelHelper? helper)
    {
        (_agent, _channelHelper) = (agent, helper ?? new NetworkChannelHelper());
        // Comes before the subscriptions, so the agent already knows its Socket when the first
        // news arrives.
        agent.OnInit(this);
        Hear<NetworkConnectedEventArgs>(_ => OnConnected());
        Hear<SendHeartBeatPacketEventArgs>(_ => Send(agent.CreateOrGetHeartBeatPacket()));
        Hear<NetworkClosedEventArgs>(_ => Lose(eSocketErrorTypes.Close, "  closed", warning: "NetworkClosed"));
        Hear<NetworkCustomErrorEventArgs>(error => Lose(eSocketErrorTypes.CustomError, $"NetworkCustomError {error.CustomErrorData}"));
        Hear<NetworkErrorEventArgs>(error =>
            Lose(eSocketErrorTypes.NetworkError, $"NetworkError code is '{error.ErrorCode}', error message is '{error.ErrorMessage}'."));
        Hear<NetworkMissHeartBeatEventArgs>(OnMissHeartBeat);
    }

    public eSocketState State { get; private set; }

    public NetworkChannel? Channel { get; private set; }

    public void Connect()
    {
        if (State == eSocketState.Destory)
            return;
        // Lets the agent cancel a pending retry and forget requests whose replies can no longer
        // come.
        _agent.OnStartConnect();
        // Once this has cleared Channel, late news of the old channel fails the filter and cannot
        // count against the new attempt.
        DisconnectChannel();
        State = eSocketState.Connecting;
        var target = _agent.ConnectParam;
        Channel = _network.CreateNetworkChannel(target.ToString(), _channelHelper);
        Channel.ResetHeartBeatElapseSecondsWhenReceivePacket = true;
        Channel.HeartBeatInterval = _agent.HeartBeatIntervalSecond;
        // On a failed parse the new channel stays unconnected until the next Connect replaces it.
        // The agent hears an error as for any other loss, so it tries again and reads ConnectParam
        // afresh.
        if (IPAddress.TryParse(target.IpAddress, out var address))
        {
            Channel.Connect(address, target.Port);
            return;
        }

        NetLogError($"Network ParseIpError  {target}");
        State = eSocketState.Disconnect;
        _agent.NetworkError(eSocketErrorTypes.ParseIpError, $"  ParseIpError{target}");
    }

    public virtual bool Send(Packet? packet)
    {
        if (Channel is not { Connected: true })
            return false;
        if (packet == null)
            NetLogError("Send: packet = null");
        else
            Channel.Send(packet);
        return packet != null;
    }

    public void DisconnectChannel()
    {
        // Goes by the channel's own name, since SetupConnectInfo may already have changed
        // ConnectParam.
        if (Channel != null)
            _network.DestroyNetworkChannel(Channel.Name);
        Channel = null;
    }

    public void Destory()
    {
        // Set first, so that a Connect during the teardown does nothing. Unsubscribing before the
        // disconnect keeps the agent from taking this closing for a loss.
        State = eSocketState.Destory;
        _subscriptions.ForEach(static one => ClientEntry.Event.Unsubscribe(one.Id, one.Handler));
        DisconnectChannel();
        _agent.OnDestory();
    }

    public void NetLog(string text) => _network.Stage.Log.Info(Line(text));

    public void NetLogWarning(string text) => Utils.Debugger.LogWarning(Line(text));

    public void NetLogError(string text) => Utils.Debugger.LogError(Line(text));

    private string Line(string text) => $"[Socket] [{_agent.ConnectParam.SocketName}]  {text}";

    /// <summary>Listens to one kind of news, of the present channel only.</summary>
    private void Hear<T>(Action<T> handle) where T : ChannelEventArgs<T>, new()
    {
        _subscriptions.Add((ClientEventArgsBase<T>.EventId, Filter));
        ClientEntry.Event.Subscribe(ClientEventArgsBase<T>.EventId, _subscriptions[^1].Handler);

        void Filter(object? sender, ClientEventArgs args)
        {
            // The bus carries news of other sockets' channels as well.
            if (Channel != null && ((T)args).NetworkChannel == Channel)
                handle((T)args);
        }
    }

    private void OnConnected()
    {
        State = eSocketState.Success;
        NetLog("NetworkConnected");
        _agent.NetworkConnected();
    }

    private void OnMissHeartBeat(NetworkMissHeartBeatEventArgs missed)
    {
        // A count of 0 is no loss; 1 is already enough to give up the connection.
        if (missed.MissCount > 0)
            Lose(eSocketErrorTypes.HeartBeatMissError, $"HeartBeatMiss  MissCount {missed.MissCount}  ");
    }

    private void Lose(eSocketErrorTypes type, string message, string? warning = null)
    {
        // The channel is not destroyed here; the retry does that through Connect.
        State = eSocketState.Disconnect;
        NetLogWarning(warning ?? message);
        _agent.NetworkError(type, message);
    }
}
