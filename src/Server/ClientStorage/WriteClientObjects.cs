namespace Gloamfield.Server.ClientStorage;

/// <summary>Keeps what the client wants to remember on every device. Everything else is the server's own to write.</summary>
[Call(ServerProtocol.StorageWrite)]
public sealed class WriteClientObjects : ICall<List<StorageObject>, Nothing>
{
    private static readonly string[] ClientKeys = ["ServerStorageDataKey", "ClientFunction", "ClientGuide", "MaiDianFunction"];

    public Nothing Handle(Player player, List<StorageObject> request)
    {
        foreach (var (collection, key, value) in request)
        {
            if (collection != Player.UserCollection || !ClientKeys.Contains(key))
                throw new CallRefused(err.NotAllowed);
            player.Objects.Write(collection, key, value);
        }

        return Nothing.Here;
    }
}
