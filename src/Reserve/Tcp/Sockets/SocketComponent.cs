namespace Gloamfield.Reserve.Tcp;

/// <summary>Keeps the long-lived connections. Create one, then call its agent's <c>Connect</c>.</summary>
public sealed class SocketComponent : IClientComponent
{
    private readonly List<NetSocket> _sockets = [];

    /// <param name="helper">The frame of a game server unless given.</param>
    public T CreateSocket<T>(INetworkChannelHelper? helper = null) where T : ClientNetSocketAgentBase, new()
    {
        var agent = new T();
        _sockets.Add(new NetSocket(agent, helper));
        return agent;
    }

    public void DestorySocket(ClientNetSocketAgentBase agent)
    {
        if (_sockets.Remove(agent.Socket))
            agent.Socket.Destory();
    }

    protected override void OnDestroyed()
    {
        _sockets.ForEach(static socket => socket.Destory());
        _sockets.Clear();
    }
}
