/*
 * Sends raw requests to a running server and hands back status and text without judging them, so
 * that tests can also look at refusals. LogInAsync stores the tokens, and later requests and the
 * push socket carry them. Until then requests go out without authorization.
 */
using System.Net;
using System.Net.Http.Headers;
using System.Net.WebSockets;
using System.Text;

namespace Gloamfield.Server.Tests;

/// <summary>Speaks the protocol without the manners of the real client.</summary>
public sealed class TestDevice(string url)
{
    private static readonly HttpClient Http = new();

    /// <summary>
    /// Incremented atomically, so parallel calls get different ids, from 1 on. A call with an id of
    /// its own leaves the counter alone, which lets a test repeat an id.
    /// </summary>
    private long _calls;

    public SessionReply Tokens { get; set; } = new("", "");

    /// <summary>
    /// Needs a login first, as there is no token to read before it.
    /// </summary>
    public string User => SessionToken.Read(Tokens.Auth)!.User;

    public async Task<Reply> LogInAsync(string kind, string proof, bool create = true, string key = "")
    {
        var reply = await SendAsync(HttpMethod.Post, ServerProtocol.Login + kind, WireJson.WriteText(new LoginRequest(proof, create)),
            (ServerProtocol.ClientKeyHeader, key));
        // A refused login keeps the earlier tokens, so the device stays who it was.
        if (reply.Status == HttpStatusCode.OK)
            Tokens = WireJson.Read<SessionReply>(reply.Text);
        return reply;
    }

    /// <param name="id">The call id; 0 takes the next one.</param>
    public Task<Reply> CallAsync(string name, string payload = "", long id = 0) => SendAsync(HttpMethod.Post, ServerProtocol.Call + name,
        payload, (ServerProtocol.CallIdHeader, (id == 0 ? Interlocked.Increment(ref _calls) : id).ToString()));

    public async Task<AccountReply> AccountAsync() =>
        WireJson.Read<AccountReply>((await SendAsync(HttpMethod.Get, ServerProtocol.Account)).Text);

    /// <summary>
    /// An item missing from the wallet counts as 0.
    /// </summary>
    public async Task<long> ItemsAsync(int item) =>
        WireJson.Read<Dictionary<string, long>>((await AccountAsync()).Wallet).GetValueOrDefault(item.ToString());

    public async Task<Reply> SendAsync(HttpMethod method, string path, string? body = null, params (string Name, string Value)[] headers)
    {
        using var request = new HttpRequestMessage(method, url + path);
        request.Headers.ExpectContinue = body?.Length > 10_000; // else a refusal can be lost: the server hangs up on what is too long
        if (body is not null)
            request.Content = new ByteArrayContent(Encoding.UTF8.GetBytes(body));
        if (Tokens.Auth.Length > 0)
            request.Headers.Authorization = new AuthenticationHeaderValue("Bearer", Tokens.Auth);
        // Added without validation, so that malformed values reach the server too.
        foreach (var (name, value) in headers)
            request.Headers.TryAddWithoutValidation(name, value);

        using var response = await Http.SendAsync(request);
        return new Reply(response.StatusCode, await response.Content.ReadAsStringAsync());
    }

    public async Task<ClientWebSocket> ListenAsync()
    {
        var socket = new ClientWebSocket();
        socket.Options.SetRequestHeader("Authorization", $"Bearer {Tokens.Auth}");
        // The replacement turns http into ws and https into wss. The caller owns the socket and
        // has to dispose of it.
        await socket.ConnectAsync(new Uri(url.Replace("http", "ws") + ServerProtocol.Pushes), CancellationToken.None);
        return socket;
    }
}

/// <summary>What came back, read as whatever it should be.</summary>
public sealed record Reply(HttpStatusCode Status, string Text)
{
    /// <summary>
    /// Parsed only when asked for, so a test picks the property that fits the status.
    /// </summary>
    public CallReply Call => WireJson.Read<CallReply>(Text);

    public Refusal Refusal => WireJson.Read<Refusal>(Text);
}
