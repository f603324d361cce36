using Gloamfield.Client.Reserve.Files;
using Gloamfield.Client.Reserve.Services;
using Gloamfield.Client.Reserve.Tcp;
using Gloamfield.Client.Reserve.Web;

namespace Gloamfield.Client.Framework;

// The services in reserve. None is in the launch scene: each begins when it is first asked for, and then lives for the run.
public static partial class ClientEntry
{
    public static NetworkComponent Network => Begun<NetworkComponent>();
    public static FrameworkPacketHandler PacketHandler => Begun<FrameworkPacketHandler>();
    public static HandlerComponent MicroHandler => Begun<HandlerComponent>();
    public static SocketComponent Socket => Begun<SocketComponent>();
    public static WebRequestComponent WebRequest => Begun<WebRequestComponent>();
    public static GameHttpComponent HttpComponent => Begun<GameHttpComponent>();
    public static BroadcastChannelManager BroadcastChannelManager => Begun<BroadcastChannelManager>();

    public static SimpleEventCallbackComponent SimpleEventCallback => Begun<SimpleEventCallbackComponent>();
    public static LogicConfigComponent LogicConfig => Begun<LogicConfigComponent>();
    public static TableReferenceResourceLoaderComponent TableReferenceResourceLoader => Begun<TableReferenceResourceLoaderComponent>();
    public static StorageComonent Storage => Begun<StorageComonent>();

    /// <summary>The services of the launch scene, in the order in which they began.</summary>
    public static IReadOnlyList<IClientComponent> GetAllComponent() => Components;

    public static void ClearComponents() => Components.Clear();

    private static T Begun<T>() where T : IClientComponent, new()
    {
        var root = Scheduler!.Object;
        if (root.Get<T>() is { } running)
            return running;
        var service = root.Add<T>();
        service.OnInitComponent();
        return service;
    }
}
