/*
 * Creates channels under unique names, updates them in the order of their creation, and shuts them
 * down when they are destroyed by name or when the component goes.
 */
namespace Gloamfield.Reserve.Tcp;

/// <summary>Keeps the TCP channels by name and gives each its turn in every step.</summary>
public sealed class NetworkComponent : IClientComponent
{
    private readonly List<NetworkChannel> _channels = [];

    public NetworkChannel CreateNetworkChannel(string name, INetworkChannelHelper helper)
    {
        if (_channels.Exists(channel => channel.Name == name))
            throw new InvalidOperationException($"There is a channel \"{name}\" already");
        _channels.Add(new NetworkChannel(name, helper, ClientEntry.Event, Stage.Log));
        return _channels[^1];
    }

    public void DestroyNetworkChannel(string name)
    {
        // Shutdown closes the socket and lets go of the helper before the channel leaves the list;
        // an unknown name changes nothing.
        _channels.Find(channel => channel.Name == name)?.Shutdown();
        _channels.RemoveAll(channel => channel.Name == name);
    }

    /// <summary>
    /// Passes on the clock's RealDelta instead of its own argument, as HeartBeatInterval counts
    /// real seconds.
    /// </summary>
    protected override void OnUpdated(float seconds)
    {
        for (var i = 0; i < _channels.Count; i++) // handlers may create and destroy channels
            _channels[i].Update(Stage.Clock.RealDelta);
    }

    protected override void OnDestroyed()
    {
        _channels.ForEach(static channel => channel.Shutdown());
        _channels.Clear();
    }
}
