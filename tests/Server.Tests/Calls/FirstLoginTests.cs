/*
 * Pins down what a new player is told and given, and how the daily records turn over at midnight.
 * The test clock starts at 1800000000, which is 2027-01-15 08:00 UTC, and the expected times
 * follow from it. Replies are compared as exact text where they are short, and parsed back into
 * messages where they depend on the tables. Protobuf's JSON leaves out fields with default values
 * and writes 64-bit numbers as strings, hence the bare "{ }" and the quoted times.
 */
namespace Gloamfield.Server.Tests.Calls;

public class FirstLoginTests
{
    /// <summary>Everything that a client asks before it shows the main screen, and what a new player gets.</summary>
    [Theory]
    [InlineData("rpc_get_evolve", "", "{ }")]
    [InlineData("RpcDayChallengeInfo", "", """{ "resetTime": "1800000000" }""")]
    [InlineData("rpc_create_limit_gift", "", "{ }")]
    [InlineData("rpc_get_mail_info", "3",
        """{ "mails": [ { "uid": "00000001", "title": "Mail_Welcome_Title", "state": 1, "sendTime": "1800000000" } ] }""")]
    [InlineData("rpc_get_energe_info", "", """{ "freshDate": "2027-01-15", "lastTime": "1800000000" }""")]
    [InlineData("RpcLevelInfo", "", """{ "levelNow": 1, "resetTime": "1800000000" }""")]
    [InlineData("RpcGetFunctionList", "", "{ }")]
    [InlineData("RpcBattlePass", """{ "action": "GET" }""", """{ "list": { "list": { "1": { }, "2": { }, "3": { } } } }""")]
    [InlineData("RpcAdvertisementTotal", """{ "action": "GET" }""", """{ "info": { } }""")]
    [InlineData("RpcRoleAction", """{ "action": "ROLE_GET" }""", """{ "list": [ { "roleId": 1, "battle": true, "active": true } ] }""")]
    public async Task Answers_a_new_player(string call, string payload, string reply)
    {
        await using var server = await TestServer.StartAsync();
        var device = await server.LogInAsync();

        Assert.Equal(reply, (await device.CallAsync(call, payload)).Call.Payload);
        // The first call may create the record that it answers from; the second finds it already
        // there and must say the same.
        Assert.Equal(reply, (await device.CallAsync(call, payload)).Call.Payload); // and once it is stored
        Assert.Empty(server.Problems);
    }

    [Fact]
    public async Task Begins_as_the_tables_say()
    {
        await using var server = await TestServer.StartAsync();
        var device = await server.LogInAsync();

        var info = ServerInfo.Parser.ParseJson((await device.CallAsync("rpc_server_info", "google")).Call.Payload);
        Assert.Equal((1800000000, TestServer.Tables.Constant(consts.ClientMinVersion)), (info.ServerTime, info.Version));

        var pets = RspPetAction.Parser.ParseJson((await device.CallAsync("RpcPetAction", """{ "action": "PET_GET" }""")).Call.Payload);
        // A new player has each pet of the table, in the table's order and without a star.
        Assert.Equal(TestServer.Tables.All<DRPet>().Select(pet => (pet.Id, 0)), pets.Pets.Select(pet => (pet.PetId, pet.Star)));

        // Energy begins full, at the cap that the constants give.
        Assert.Equal(TestServer.Tables.Constant(consts.MaxEnerge), await device.ItemsAsync(201001));
        Assert.Equal("2027-01-15T08:00:00Z", (await device.AccountAsync()).CreateTime);
    }

    [Fact]
    public async Task Daily_counts_start_anew_at_midnight()
    {
        await using var server = await TestServer.StartAsync();
        var device = await server.LogInAsync();
        // Makes the record of the 15th first, so that there is something to replace on the next
        // day.
        await device.CallAsync("RpcLevelInfo");

        // The very first second of the 16th in UTC, 16 hours after the start: 1800000000 + 57600 =
        // 1800057600, the reset time expected below. Midnight itself already belongs to the new
        // day.
        server.Clock.Now = new DateTimeOffset(2027, 1, 16, 0, 0, 0, TimeSpan.Zero);

        Assert.Contains("\"resetTime\": \"1800057600\"", (await device.CallAsync("RpcLevelInfo")).Call.Payload);
        Assert.Contains("2027-01-16", (await device.CallAsync("rpc_get_energe_info")).Call.Payload);
    }
}
