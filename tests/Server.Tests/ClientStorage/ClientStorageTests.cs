/*
 * Checks the storage that clients can read and partly write: their own records lie beside the
 * server's in one collection, read page by page. Writes go through the StorageWrite call, and
 * reads through a plain GET whose query names the owner, the limit and the cursor. Bad requests of
 * either kind must end in BadRequest, and a bad write must change nothing.
 */
using System.Net;

namespace Gloamfield.Server.Tests.ClientStorage;

public class ClientStorageTests
{
    [Fact]
    public async Task Keeps_the_clients_records_beside_the_servers()
    {
        await using var server = await TestServer.StartAsync();
        var device = await server.LogInAsync();

        await device.CallAsync(ServerProtocol.StorageWrite, """[{"collection":"user","key":"ClientGuide","value":"{\"guideIds\":[1]}"}]""");

        // A page of two ends with the new record, and the cursor leads on to EvolveData, so the
        // client's record is sorted in by key among the server's. The last page has no cursor.
        var page = await ListAsync(device, $"user?owner={device.User}&limit=2");
        Assert.Equal(new StorageObject("user", "ClientGuide", """{"guideIds":[1]}"""), page.Objects[^1]);
        page = await ListAsync(device, $"user?owner={device.User}&limit=100&cursor={page.Cursor}");
        Assert.Equal("EvolveData", page.Objects[0].Key);
        Assert.Contains(page.Objects, stored => stored.Key == "LevelInfo");
        Assert.Null(page.Cursor);
    }

    /// <summary>
    /// In turn: a record that the server keeps itself, a collection closed to clients, an object
    /// without a value, and no object at all.
    /// </summary>
    [Theory]
    [InlineData("""[{"collection":"user","key":"LevelInfo","value":"{ \"levelNow\": 99 }"}]""")]
    [InlineData("""[{"collection":"server","key":"wallet","value":"{}"}]""")]
    [InlineData("""[{"collection":"user","key":"ClientGuide"}]""")]
    [InlineData("[null]")]
    public async Task Lets_clients_write_nothing_else(string objects)
    {
        await using var server = await TestServer.StartAsync();
        var device = await server.LogInAsync();
        var before = await ListAsync(device, $"user?owner={device.User}&limit=100");

        Assert.Equal(HttpStatusCode.BadRequest, (await device.CallAsync(ServerProtocol.StorageWrite, objects)).Status);
        Assert.Equal(before.Objects, (await ListAsync(device, $"user?owner={device.User}&limit=100")).Objects);
        Assert.Empty(server.Problems);
    }

    /// <summary>
    /// Each query ends in "owner=", because the user id is appended to it. Limits of 0 and 101 are
    /// refused, where the first test has 2 and 100 accepted.
    /// </summary>
    [Theory]
    [InlineData("user?limit=10&owner=", "stranger")]
    [InlineData("server?limit=10&owner=", "first")]
    [InlineData("user?limit=0&owner=", "first")]
    [InlineData("user?limit=101&owner=", "first")]
    public async Task Shows_players_only_what_is_theirs(string query, string owner)
    {
        await using var server = await TestServer.StartAsync();
        var device = await server.LogInAsync();
        var user = (await server.LogInAsync(owner)).User;

        Assert.Equal(HttpStatusCode.BadRequest, (await device.SendAsync(HttpMethod.Get, ServerProtocol.Storage + query + user)).Status);
    }

    private static async Task<StoragePage> ListAsync(TestDevice device, string query) =>
        WireJson.Read<StoragePage>((await device.SendAsync(HttpMethod.Get, ServerProtocol.Storage + query)).Text);
}
