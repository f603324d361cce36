using Gloamfield.Reserve.Files;
using Gloamfield.Reserve.Tcp;
using Gloamfield.Reserve.Web;

namespace Gloamfield.Reserve;

/// <summary>The services in reserve. None is in the launch scene: each begins when it is first asked for.</summary>
public static class SpareServices
{
    extension(ClientEntry)
    {
        public static NetworkComponent Network => ClientEntry.Begun<NetworkComponent>();
        public static FrameworkPacketHandler PacketHandler => ClientEntry.Begun<FrameworkPacketHandler>();
        public static HandlerComponent MicroHandler => ClientEntry.Begun<HandlerComponent>();
        public static SocketComponent Socket => ClientEntry.Begun<SocketComponent>();
        public static WebRequestComponent WebRequest => ClientEntry.Begun<WebRequestComponent>();
        public static GameHttpComponent HttpComponent => ClientEntry.Begun<GameHttpComponent>();
        public static BroadcastChannelManager BroadcastChannelManager => ClientEntry.Begun<BroadcastChannelManager>();

        public static SimpleEventCallbackComponent SimpleEventCallback => ClientEntry.Begun<SimpleEventCallbackComponent>();
        public static TableReferenceResourceLoaderComponent TableReferenceResourceLoader =>
            ClientEntry.Begun<TableReferenceResourceLoaderComponent>();
        public static StorageComonent Storage => ClientEntry.Begun<StorageComonent>();

        /// <summary>The services of the launch scene, in the order in which they began.</summary>
        public static IReadOnlyList<IClientComponent> GetAllComponent() => ClientEntry.Components;

        public static void ClearComponents() => ClientEntry.Components.Clear();
    }
}
