namespace Gloamfield.Server.ClientStorage;

/// <summary>Keeps what the client wants to remember on every device. Everything else is the server's own to write.</summary>
public sealed class WriteClientObjects() : Handler<List<StorageObject>, Nothing>(ServerProtocol.StorageWrite)
{
    private static readonly string[] ClientKeys = ["ServerStorageDataKey", "ClientFunction", "ClientGuide", "MaiDianFunction"];

    public override Nothing Handle(Player player, List<StorageObject> request)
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
