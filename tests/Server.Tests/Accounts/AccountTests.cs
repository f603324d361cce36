/*
 * Runs a test server and logs devices in to check who gets an account, how long a session lives
 * and what its tokens are good for. TestDevice carries the tokens of its last login, and a test
 * may replace them to call as someone else would. Time passes only where a test moves the server's
 * clock. Verifier stands in for an outside identity service, so that linking can be tested without
 * one.
 */
using System.Net;
using Gloamfield.Server.Accounts;

namespace Gloamfield.Server.Tests.Accounts;

public class AccountTests
{
    [Fact]
    public async Task A_device_comes_back_to_its_account()
    {
        await using var server = await TestServer.StartAsync();
        var first = await server.LogInAsync("one");
        var again = await server.LogInAsync("one");
        var other = await server.LogInAsync("two");

        Assert.Equal(first.User, again.User);
        Assert.NotEqual(first.User, other.User);
    }

    /// <summary>
    /// Each row fails for one reason: an unknown device that may not be created, an id that is too
    /// short, two kinds of identity for which the server was given no verifier, and a wrong client
    /// key. The key sent is "right" plus the given ending, so an empty ending leaves it correct.
    /// </summary>
    [Theory]
    [InlineData("device", "unknown device id", false, "", ServerProtocol.AccountNotFound)]
    [InlineData("device", "short", true, "", "BadInput")]
    [InlineData("google", "a true token", true, "", ServerProtocol.GoogleNotAccepted)]
    [InlineData("gamecenter", "a true record", true, "", ServerProtocol.GameCenterNotAccepted)]
    [InlineData("device", "unknown device id", true, "wrong", "Client key not accepted")]
    public async Task Lets_nobody_in_without_proof(string kind, string proof, bool create, string wrongKey, string reason)
    {
        await using var server = await TestServer.StartAsync(clientKey: "right");

        var reply = await new TestDevice(server.Url).LogInAsync(kind, proof, create, "right" + wrongKey);

        Assert.Equal(reason, reply.Refusal.Message);
    }

    [Fact]
    public async Task A_verified_identity_can_be_linked_to_one_account()
    {
        await using var server = await TestServer.StartAsync(verifiers: new() { ["google"] = new Verifier() });
        var device = await server.LogInAsync();
        var stranger = await server.LogInAsync("stranger");
        var google = new TestDevice(server.Url);

        // Before the link nobody owns this identity, and without create the login must fail
        // instead of making a second account, which would spoil the link that follows.
        Assert.Equal(ServerProtocol.AccountNotFound, (await google.LogInAsync("google", "true:ann", create: false)).Refusal.Message);
        Assert.Equal(HttpStatusCode.OK, (await device.SendAsync(HttpMethod.Post, "/link/google", "true:ann")).Status);
        // The identity already belongs to the first device's account, so a second one cannot take
        // it.
        Assert.Equal(HttpStatusCode.BadRequest, (await stranger.SendAsync(HttpMethod.Post, "/link/google", "true:ann")).Status);
        Assert.Equal(ServerProtocol.GoogleNotAccepted, (await google.LogInAsync("google", "false:ann")).Refusal.Message);

        await google.LogInAsync("google", "true:ann", create: false);
        Assert.Equal(device.User, google.User);
        Assert.Equal("ann", (await device.AccountAsync()).GoogleId);
    }

    [Fact]
    public async Task A_session_lasts_until_it_is_over_or_logged_out()
    {
        await using var server = await TestServer.StartAsync();
        var device = await server.LogInAsync();
        var other = await server.LogInAsync();

        // After seven days the access token is over but the refresh token still works, and the
        // reply to it replaces both.
        server.Clock.Now += TimeSpan.FromDays(7);
        Assert.Equal(HttpStatusCode.Unauthorized, (await device.CallAsync("rpc_get_evolve")).Status);

        device.Tokens = WireJson.Read<SessionReply>((await device.SendAsync(HttpMethod.Post, "/refresh", device.Tokens.Refresh)).Text);
        Assert.Equal(HttpStatusCode.OK, (await device.CallAsync("rpc_get_evolve")).Status);

        // Logging out ends the session with both its tokens. The other login of the same player is
        // a session of its own and can still be refreshed.
        await device.SendAsync(HttpMethod.Post, "/logout");
        Assert.Equal(HttpStatusCode.Unauthorized, (await device.CallAsync("rpc_get_evolve")).Status);
        var refused = await device.SendAsync(HttpMethod.Post, "/refresh", device.Tokens.Refresh);
        Assert.Equal(ServerProtocol.SessionOver, refused.Refusal.Message);
        Assert.Equal(HttpStatusCode.OK, (await other.SendAsync(HttpMethod.Post, "/refresh", other.Tokens.Refresh)).Status);
    }

    [Fact]
    public async Task A_player_keeps_his_last_twenty_sessions()
    {
        await using var server = await TestServer.StartAsync();
        var devices = new List<TestDevice>();
        for (var login = 0; login < 22; login++)
        {
            devices.Add(await server.LogInAsync());
            // Each login gets a later time, so it is clear which sessions are the oldest.
            server.Clock.Now += TimeSpan.FromMinutes(1);
        }

        var answers = await Task.WhenAll(devices.Select(static device => device.CallAsync("rpc_get_evolve")));

        // WhenAll keeps the order of the logins, so the refused ones must be the first 22 - 20 =
        // 2.
        Assert.Equal(2, answers.TakeWhile(static answer => answer.Status == HttpStatusCode.Unauthorized).Count());
        Assert.All(answers.Skip(2), static answer => Assert.Equal(HttpStatusCode.OK, answer.Status));
    }

    [Fact]
    public async Task A_token_is_good_for_nothing_else_than_it_says()
    {
        await using var server = await TestServer.StartAsync();
        var device = await server.LogInAsync();
        var (auth, refresh) = device.Tokens;
        var stranger = await server.LogInAsync("stranger");

        // Each character is changed in turn, to 'b' or, where it is one already, to 'c', so the
        // token differs in exactly one place each time.
        for (var i = 0; i < auth.Length; i++)
            await IsRefused(auth[..i] + (auth[i] == 'b' ? 'c' : 'b') + auth[(i + 1)..]);
        await IsRefused(refresh);
        // The user's id stands readable in the token; putting in another one must not open that
        // account.
        await IsRefused(auth.Replace(device.User, stranger.User));
        Assert.Equal(HttpStatusCode.Unauthorized, (await device.SendAsync(HttpMethod.Post, "/refresh", auth)).Status);

        // The device keeps the bad token after this, which is why the true ones were copied to
        // auth and refresh beforehand.
        async Task IsRefused(string token)
        {
            device.Tokens = new(token, "");
            Assert.Equal(HttpStatusCode.Unauthorized, (await device.CallAsync("rpc_get_evolve")).Status);
        }
    }

    private sealed class Verifier : IIdentityVerifier
    {
        /// <summary>
        /// Takes what follows "true:" as the verified id, so "true:ann" gives "ann", and answers
        /// null for every other proof.
        /// </summary>
        public Task<string?> VerifyAsync(string proof, CancellationToken cancellation) =>
            Task.FromResult(proof.StartsWith("true:", StringComparison.Ordinal) ? proof[5..] : null);
    }
}
