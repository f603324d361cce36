/*
 * Puts load and broken connections on a server and checks that others still get in and that its
 * log stays useful. Most tests start a TestServer, connect to it over HTTP or plain TCP, and read
 * Problems for what it logged. LogInAsync names the client's address in a header, so that one
 * machine can play many networks. The account limit is tested directly on LoginLimits.
 */
using System.Collections.Concurrent;
using System.Net;
using System.Net.Sockets;
using Gloamfield.Server.Calls;
using Gloamfield.Server.Http;

namespace Gloamfield.Server.Tests.Http;

/// <summary>What many at once, honest or not, can do to a server that everybody can reach.</summary>
public class FrontDoorTests
{
    [Fact]
    public async Task A_school_logs_in_at_once_and_a_flood_of_logins_keeps_out_nobody_else()
    {
        await using var server = await TestServer.StartAsync();

        // All pupils share one address, as behind a school's router, and none of the 200 may be
        // refused.
        await Parallel.ForAsync(0, 200, async (pupil, _) =>
            Assert.Equal(HttpStatusCode.OK, (await LogInAsync(server, "203.0.113.1", $"device id of pupil {pupil}")).Status));

        var refusals = new ConcurrentBag<int>();
        // The device id is too short, so each login is bad input until the limit for the address
        // is reached, and from then on it comes too often. Both codes have to appear.
        await Parallel.ForAsync(0, 1600, async (_, _) => refusals.Add((await LogInAsync(server, "203.0.113.2", "short")).Refusal.Code));
        Assert.Equal([(int)err.BadInput, (int)err.RequestTooOften], refusals.Distinct().Order());
        Assert.Equal(HttpStatusCode.OK, (await LogInAsync(server, "203.0.113.3", "device id of somebody else")).Status);
        Assert.Empty(server.Problems);
    }

    /// <summary>
    /// The two IPv6 addresses that count as one share their first four groups; the other pair
    /// differs in the fourth. Loopback is not counted at all.
    /// </summary>
    [Theory]
    [InlineData("203.0.113.1", "203.0.113.1", false)]
    [InlineData("203.0.113.1", "203.0.113.2", true)]
    [InlineData("2001:db8::1", "2001:db8::2:1", false)] // a household has a whole network
    [InlineData("2001:db8::1", "2001:db8:0:1::1", true)]
    [InlineData("127.0.0.1", "127.0.0.1", true)] // whoever stands before the server and does not say for whom
    public void New_accounts_are_counted_by_network(string first, string second, bool mayOpenMore)
    {
        using var limits = new LoginLimits();
        // These calls stand outside Record.Exception, so the test also fails if the limit strikes
        // before the thousandth account. The next one must be refused.
        for (var i = 0; i < 1000; i++)
            limits.CountNewAccount(IPAddress.Parse(first));

        var refusal = Record.Exception(() => limits.CountNewAccount(IPAddress.Parse(second)));

        Assert.Equal(mayOpenMore ? null : (err?)err.RequestTooOften, (refusal as CallRefused)?.Code);
    }

    [Fact]
    public async Task Whoever_hangs_up_in_the_middle_of_a_request_leaves_no_trace_in_the_log()
    {
        var server = await TestServer.StartAsync();
        for (var i = 0; i < 20; i++)
        {
            using var connection = new TcpClient("127.0.0.1", new Uri(server.Url).Port);
            // Announces 99 bytes and sends one, so the server is still waiting for the body when
            // the connection breaks.
            connection.GetStream().Write("POST /login/device HTTP/1.1\r\nHost: x\r\nContent-Length: 99\r\n\r\n{"u8);
            // A slightly longer pause each time lets the break hit the server at different
            // moments.
            await Task.Delay(i);
            connection.Client.Close(0); // without a goodbye
        }

        // Problems is read only after the server has stopped, so that anything logged late is seen
        // too.
        await server.DisposeAsync();
        Assert.Empty(server.Problems);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public async Task When_all_connections_are_taken_the_next_player_waits_for_one_and_the_log_says_once_what_to_do(bool isSilent)
    {
        // Three times as many visitors come as there is room. Silent ones must give way to the
        // player by themselves, while those who have spoken keep their places until they leave.
        const int room = 20;
        await using var server = await TestServer.StartAsync(setUp: static options => options with { MostConnections = room });
        var crowd = new List<TcpClient>();
        while (crowd.Count < 3 * room)
        {
            var visitor = new TcpClient("127.0.0.1", new Uri(server.Url).Port);
            crowd.Add(visitor);
            if (isSilent)
                continue;
            await visitor.GetStream().WriteAsync("GET /nothing HTTP/1.1\r\nHost: x\r\n\r\n"u8.ToArray());
            // Only the first 20 can expect an answer; waiting for one on a later connection would
            // hang the test.
            if (crowd.Count <= room)
                await visitor.GetStream().ReadExactlyAsync(new byte[1]); // heard, so it counts no longer as silent
        }

        var player = server.LogInAsync();
        if (!isSilent)
        {
            // The login must still be waiting after 200 ms, which shows that the places are really
            // taken.
            Assert.NotSame(player, await Task.WhenAny(player, Task.Delay(200)));
            crowd.ForEach(static visitor => visitor.Dispose());
        }

        await player;
        crowd.ForEach(static visitor => visitor.Dispose());
        // Single demands one entry in the log, although far more than one visitor found no room.
        Assert.Contains("ulimit -n", Assert.Single(server.Problems));
    }

    [Fact]
    public async Task A_port_that_is_taken_is_told_in_one_sentence()
    {
        await using var first = await TestServer.StartAsync();
        // Uses the first server's real address, so the port is certainly taken.
        var second = TestServer.StartAsync(setUp: options => options with { Url = first.Url });

        var refusal = await Assert.ThrowsAsync<IOException>(() => second);

        Assert.Contains(first.Url, refusal.Message);
        Assert.Contains("--url", refusal.Message);
    }

    /// <summary>As a server on the same machine passes it on.</summary>
    private static Task<Reply> LogInAsync(TestServer server, string address, string device) => new TestDevice(server.Url).SendAsync(
        HttpMethod.Post, ServerProtocol.Login + "device", WireJson.WriteText(new LoginRequest(device, true)), ("X-Forwarded-For", address));
}
