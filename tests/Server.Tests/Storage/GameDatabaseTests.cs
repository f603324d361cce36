/*
 * Checks that work whose commit fails reports the failure to its caller, leaves no row behind and
 * does not stop the work that follows.
 */
using Gloamfield.Server.Storage;
using Microsoft.Data.Sqlite;
using Microsoft.Extensions.Logging.Abstractions;

namespace Gloamfield.Server.Tests.Storage;

public class GameDatabaseTests
{
    [Fact]
    public async Task Work_that_cannot_be_committed_has_failed_and_the_next_goes_on()
    {
        await using var database = new GameDatabase(":memory:", TimeProvider.System, NullLogger.Instance);

        var lost = database.Run(db =>
        {
            db.Run("pragma defer_foreign_keys=on"); // so that nothing is wrong before the commit
            // No player 'nobody' exists, so the insert passes and the deferred check fails at the
            // commit.
            return db.Run("insert into session(id, player, expires) values('a', 'nobody', 1)");
        });

        await Assert.ThrowsAsync<SqliteException>(() => lost);
        Assert.Equal(0, await database.Run(db => db.One<long>("select count(*) from session")));
    }
}
