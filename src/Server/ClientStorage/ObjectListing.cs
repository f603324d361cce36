using Gloamfield.Server.Accounts;
using Gloamfield.Server.Storage;

namespace Gloamfield.Server.ClientStorage;

/// <summary>Lists a player's objects, page by page, to their owner.</summary>
public sealed class ObjectListing(GameDatabase database, Sessions sessions, PlayerBook players)
{
    private const int LargestPage = 100;
    private static readonly string[] ReadableCollections = [Player.UserCollection, Inventory.Collection];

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
            if (cursor.Length == 0)
                BringUpToDate(players.OpenToday(db, owner), collection);

            var objects = db.All("""
                select key, value from object where player = $1 and collection = $2 and key > $3 order by key limit $4
                """, row => new StorageObject(collection, row.GetString(0), row.GetString(1)), owner, collection, cursor, limit + 1);
            if (objects.Count <= limit)
                return new StoragePage(objects);

            objects.RemoveAt(limit);
            return new StoragePage(objects, objects[^1].Key);
        });
    }

    /// <summary>The client gets today's state, in today's form, and nothing that it could not read.</summary>
    private static void BringUpToDate(Player player, string collection)
    {
        if (collection == Inventory.Collection)
            _ = player.Inventory;
        else
            player.GetAllReadAtLogin();
        player.Save();
    }
}
