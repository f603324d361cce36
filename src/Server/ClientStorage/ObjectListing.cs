using Gloamfield.Server.Accounts;
using Gloamfield.Server.Calls;
using Gloamfield.Server.Players;
using Gloamfield.Server.Storage;
using Gloamfield.Shared.Schema;
using Gloamfield.Shared.Schema.Protocol;

namespace Gloamfield.Server.ClientStorage;

/// <summary>Lists a player's objects, page by page, to their owner.</summary>
public sealed class ObjectListing(GameDatabase database, Sessions sessions)
{
    private const int LargestPage = 100;
    private static readonly string[] ReadableCollections = [Player.UserCollection, "InventoryEquip"];

    /// <param name="cursor">The last key of the page before; empty for the first page.</param>
    public Task<StoragePage> ReadAsync(SessionToken session, string collection, string owner, int limit, string cursor)
    {
        if (owner != session.User || !ReadableCollections.Contains(collection))
            throw new CallRefused(err.NotAllowed);
        if (limit is < 1 or > LargestPage)
            throw new CallRefused(err.BadInput);

        return database.Run(db =>
        {
            sessions.Require(db, session);
            var objects = db.All("""
                select key, value from object where player = $1 and collection = $2 and key > $3 order by key limit $4
                """, row => new StorageObject(collection, row.GetString(0), row.GetString(1)), owner, collection, cursor, limit + 1);
            if (objects.Count <= limit)
                return new StoragePage(objects);

            objects.RemoveAt(limit);
            return new StoragePage(objects, objects[^1].Key);
        });
    }
}
