using System.Text;

namespace Gloamfield.Server.Tests.Http;

public class HostileRequestTests
{
    private const string Treasure = """{"204001":1000}""";

    private static readonly string[] Calls =
    [
        "rpc_add_money", "rpc_server_info", "RpcLevelInfo", "RpcRoleAction", "RpcPetAction", "RpcBattlePass", "RpcActivityTask",
        "rpc_get_mail_info", ServerProtocol.StorageWrite, "rpc_shop_buy", "no such call", "..", "%00",
    ];

    private static readonly string[] Payloads =
    [
        "", "null", "[null]", "{}", "[]", "0", "-1", "1e999", "\"", "{\"a\":",
        "{\"204001\":-9223372036854775808}", "{\"0\":9223372036854775807}",
        "{\"action\":\"ROLE_CHANGE\",\"roleId\":-5}", "{\"action\":99999}", "{\"onlyGet\":\"yes\"}",
        "[{\"collection\":\"user\",\"key\":\"UserInfo\",\"value\":\"x\"}]",
        "\0", "\ud83d\ude00", new string('[', 5000), new string('9', 5000), new string('x', 70_000),
    ];

    [Fact]
    public Task Gets_nothing_but_refusals() => Attack(requests: 2000);

    [Fact]
    [Trait("Category", "Slow")]
    public Task Gets_nothing_but_refusals_100_000_times() => Attack(requests: 100_000);

    /// <summary>Strangers send whatever they can think of while two players own a treasure each.</summary>
    private static async Task Attack(int requests)
    {
        await using var server = await TestServer.StartAsync();
        var victim = await server.LogInAsync("victim");
        await victim.CallAsync("rpc_add_money", Treasure);
        var player = await server.LogInAsync("player");
        for (var i = 0; i < 3; i++)
            await player.CallAsync("rpc_add_money", Treasure);

        var fool = await server.LogInAsync("fool");

        await Parallel.ForAsync(0, requests, new ParallelOptions { MaxDegreeOfParallelism = 16 }, async (i, _) =>
        {
            var random = new Random(i);
            if (random.Next(4) == 0) // in a session of one's own nonsense may hit upon something that is allowed
            {
                var answer = await fool.CallAsync(Pick(random, Calls), Pick(random, Payloads));
                Assert.True((int)answer.Status < 500, $"Request {i} got {answer.Status}: {answer.Text}");
                return;
            }

            var reply = await SendAsync(random, server.Url, victim, player);
            Assert.True((int)reply.Status is >= 400 and < 500, $"Request {i} got {reply.Status}: {reply.Text}");
        });

        Assert.Equal(1000, await victim.ItemsAsync(204001));
        Assert.Equal(3000, await player.ItemsAsync(204001));
        Assert.Empty(server.Problems);
    }

    private static async Task<Reply> SendAsync(Random random, string url, TestDevice victim, TestDevice player)
    {
        var stranger = new TestDevice(url);
        var call = Pick(Calls);
        switch (random.Next(7))
        {
            case 0: // nobody, or somebody with a token of their own making
                var own = $"a.{victim.User}.x.99999999999.x";
                stranger.Tokens = new(Pick("", "a.b.c.1.d", own, Shuffle(victim.Tokens.Auth), Shuffle(player.Tokens.Auth)), "");
                return await stranger.CallAsync(call, Pick(Payloads));
            case 1: // replayed under the id of another call, or out of order
                stranger.Tokens = player.Tokens;
                return await stranger.CallAsync("rpc_add_money", """{"204001":1}""", id: random.Next(1, 4));
            case 2: // ids that are none
                stranger.Tokens = player.Tokens;
                return await stranger.SendAsync(HttpMethod.Post, ServerProtocol.Call + "rpc_add_money", Treasure,
                    (ServerProtocol.CallIdHeader, Pick("", "0", "-4", "1.5", "99999999999999999999", "9223372036854775807", "four")));
            case 3: // somebody else's objects
                stranger.Tokens = player.Tokens;
                return await stranger.SendAsync(HttpMethod.Get, $"{ServerProtocol.Storage}user?limit=100&owner={victim.User}");
            case 4: // from a web page
                stranger.Tokens = player.Tokens;
                return await stranger.SendAsync(HttpMethod.Post, ServerProtocol.Call + "rpc_add_money", Treasure,
                    (ServerProtocol.CallIdHeader, "99"), ("Origin", "https://example.com"));
            case 5: // logging in as nobody
                return await stranger.SendAsync(HttpMethod.Post, ServerProtocol.Login + Pick("device", "google", "gamecenter", "root"),
                    Pick([.. Payloads, """{"proof":null}""", """{"proof":"","create":true}""", """{"proof":"x' or 1=1 --"}"""]));
            default: // far too much, of something that would be fine
                stranger.Tokens = player.Tokens;
                return await stranger.CallAsync("rpc_add_money", Treasure + new string(' ', 1 << 17), id: 99);
        }

        string Pick(params string[] from) => HostileRequestTests.Pick(random, from);

        string Shuffle(string token)
        {
            var text = new StringBuilder(token);
            var (a, b) = (random.Next(token.Length), random.Next(token.Length));
            (text[a], text[b]) = (text[b], text[a]);
            return text.ToString() == token ? "" : text.ToString();
        }
    }

    private static string Pick(Random random, string[] from) => from[random.Next(from.Length)];
}
