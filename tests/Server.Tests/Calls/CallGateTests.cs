/*
 * Checks what holds for calls of whatever kind: numbered repeats, refusals, and news to other
 * devices. Each test starts its own server and logs devices in, and the calls go out as raw names
 * and JSON text, just as a client sends them. An id belongs to one call: sent again unchanged it
 * returns the first answer, while a lower id or another payload under the same id is a conflict.
 * Most tests use rpc_add_money, because its effect can be read back as an item count.
 */
using System.Net;
using System.Text;

namespace Gloamfield.Server.Tests.Calls;

public class CallGateTests
{
    /// <summary>
    /// The payloads spell this id out as text, so a change here has to be made there too.
    /// </summary>
    private const int Gold = 204001;

    [Fact]
    public async Task A_call_sent_again_gets_its_answer_and_is_not_done_again()
    {
        await using var server = await TestServer.StartAsync();
        var device = await server.LogInAsync();

        var first = await device.CallAsync("rpc_add_money", """{"204001":5}""", id: 7);
        var again = await device.CallAsync("rpc_add_money", """{"204001":5}""", id: 7);

        Assert.Equal(new Push(1, """{"204001":5}"""), first.Call.Pushes![0]);
        // The whole answer must match, with its pushes, although the gold is added once: 5 and not
        // 10.
        Assert.Equal(first, again);
        Assert.Equal(5, await device.ItemsAsync(Gold));
        Assert.Equal(7, (await device.AccountAsync()).LastCall);
    }

    [Theory]
    [InlineData(6, """{"204001":5}""")] // an old call
    [InlineData(7, """{"204001":6}""")] // another call under a used id
    public async Task A_used_id_does_nothing_more(long id, string payload)
    {
        await using var server = await TestServer.StartAsync();
        var device = await server.LogInAsync();
        await device.CallAsync("rpc_add_money", """{"204001":5}""", id: 7);

        Assert.Equal(HttpStatusCode.Conflict, (await device.CallAsync("rpc_add_money", payload, id)).Status);
        Assert.Equal(5, await device.ItemsAsync(Gold));
    }

    [Fact]
    public async Task A_refused_call_leaves_nothing_behind_and_stays_refused()
    {
        await using var server = await TestServer.StartAsync();
        var device = await server.LogInAsync();
        // The gift of 209002 stands before a price that a new player cannot pay. The refusal must
        // therefore take back the gift as well.
        const string giveAndTake = """{"209002":9,"204001":-5}""";

        var refused = await device.CallAsync("rpc_add_money", giveAndTake, id: 1);
        Assert.Equal((int)err.GoldNotEnough, refused.Refusal.Code);
        Assert.Equal(0, await device.ItemsAsync(209002));

        // With these 5 gold the same payload could now be paid. The repeat under id 1 must still
        // bring the old refusal, which shows that the answer is remembered and not worked out
        // anew.
        await (await server.LogInAsync()).CallAsync("rpc_add_money", """{"204001":5}"""); // on another device
        Assert.Equal(refused, await device.CallAsync("rpc_add_money", giveAndTake, id: 1));
    }

    [Theory]
    [InlineData("rpc_no_such_call", "1", err.NotOpen)]
    [InlineData("rpc_server_info", "windows", err.BadInput)]
    [InlineData("rpc_get_mail_info", "3.5", err.BadInput)]
    [InlineData("rpc_get_evolve", "x", err.BadInput)]
    [InlineData("RpcRoleAction", """{ "action": "ROLE_GET", "x": 1 }""", err.BadInput)]
    [InlineData("RpcRoleAction", """{ "action": "ROLE_CHANGE", "roleId": 2 }""", err.NotAllowed)]
    [InlineData("RpcActivityTask", """{ "awardId": 510 }""", err.PreNotFinish)]
    [InlineData("rpc_add_money", """{"204001":5}""", err.NotAllowed)] // not a server for testers
    public async Task Refuses_with_a_code(string call, string payload, err code)
    {
        await using var server = await TestServer.StartAsync(testers: false);
        var device = await server.LogInAsync();

        Assert.Equal((int)code, (await device.CallAsync(call, payload)).Refusal.Code);
        // A refusal is an ordinary answer and must not be logged as a fault of the server.
        Assert.Empty(server.Problems);
    }

    [Fact]
    public async Task The_players_other_devices_hear_of_a_change()
    {
        await using var server = await TestServer.StartAsync();
        var here = await server.LogInAsync();
        var there = await server.LogInAsync();
        // The socket has to be open before the call is made, or the push would have no listener.
        using var socket = await there.ListenAsync();

        await here.CallAsync("rpc_add_money", """{"204001":5}""");

        var text = new byte[256];
        // The token ends the wait after five seconds, so a push that never comes fails the test
        // instead of hanging it.
        var received = await socket.ReceiveAsync(text, new CancellationTokenSource(5000).Token);
        // The content is JSON held as a string inside JSON, which is why its quotes are escaped.
        Assert.Equal("""{"code":1,"content":"{\"204001\":5}"}""", Encoding.UTF8.GetString(text, 0, received.Count));
    }
}
