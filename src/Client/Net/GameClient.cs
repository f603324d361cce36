using System.Net;
using System.Net.Http.Headers;
using System.Text;
using System.Text.Json;
using Gloamfield.Shared.Schema.Protocol;

namespace Gloamfield.Client.Net;

/// <summary>
/// Speaks to one game server. Every request fails with a <see cref="GameClientException"/> or does what it says; a
/// call whose answer got lost is sent again until it is answered, and the server takes care that nothing is done twice.
/// </summary>
public sealed class GameClient : IDisposable
{
    private static readonly TimeSpan LongestDelay = TimeSpan.FromMilliseconds(200);
    private static readonly TimeSpan AskAgainAfter = TimeSpan.FromMilliseconds(500);

    private readonly HttpClient _http = Utils.NewWebClient(System.Threading.Timeout.InfiniteTimeSpan); // each try has its own
    private readonly string _serverKey;
    private Task _lastTurn = Task.CompletedTask;
    private int _retries;
    private int _underWay;
    private volatile string? _inDoubt; // the call that may have been done without our knowing
    private volatile bool _isClosed;

    public GameClient(string scheme, string host, int port, string serverKey)
    {
        _http.BaseAddress = new UriBuilder(scheme, host, port).Uri;
        _serverKey = serverKey;
        Socket = new GameSocket(_http.BaseAddress);
    }

    /// <summary>Brings what the server tells, be it by itself or along with a reply.</summary>
    public GameSocket Socket { get; }

    /// <summary>A request waits for its answer.</summary>
    public bool IsBusy => Volatile.Read(ref _underWay) > 0 || !_lastTurn.IsCompleted;

    /// <summary>Ends when all calls made so far are answered.</summary>
    public Task Answered => _lastTurn;

    public TimeSpan Timeout { get; set; } = TimeSpan.FromSeconds(15);

    /// <summary>How often a broken connection is tried again, and the first wait. The waits double, up to a fifth of a second.</summary>
    public (TimeSpan BaseDelay, int MaxRetries) RetryRules { get; set; } = (TimeSpan.FromMilliseconds(1), 5);

    public Task<GameSession> LogInByDeviceAsync(string deviceId, bool create) =>
        LogInAsync(ServerProtocol.DeviceIdentity, deviceId, create);

    public Task<GameSession> LogInByGoogleAsync(string token, bool create) =>
        LogInAsync(ServerProtocol.GoogleIdentity, token, create);

    /// <param name="identity">The fields of the identity record, as JSON.</param>
    public Task<GameSession> LogInByGameCenterAsync(string identity, bool create) =>
        LogInAsync(ServerProtocol.GameCenterIdentity, identity, create);

    public Task LinkGoogleAsync(GameSession session, string token) => LinkAsync(session, ServerProtocol.GoogleIdentity, token);

    public Task LinkGameCenterAsync(GameSession session, string identity) =>
        LinkAsync(session, ServerProtocol.GameCenterIdentity, identity);

    /// <summary>Gives the session a new auth token. Fails when the session is over.</summary>
    public async Task RefreshAsync(GameSession session)
    {
        var reply = await SendAsync(HttpMethod.Post, ServerProtocol.Refresh, session.RefreshToken).ConfigureAwait(false);
        session.Renew(Read<SessionReply>(reply).Auth);
    }

    /// <summary>Ends the session once the calls made before are answered, so that none of them is lost.</summary>
    public Task LogOutAsync(GameSession session) => InTurnAsync(() => SendAsync(HttpMethod.Post, ServerProtocol.Logout, "", session));

    /// <summary>Takes its turn among the calls: what comes late would undo what a call has changed since.</summary>
    public Task<GameAccount> ReadAccountAsync(GameSession session) => InTurnAsync(() => ReadAccountAtOnceAsync(session));

    /// <summary>
    /// Makes a named call and gives the reply's text. Calls go out one after another in the order made, and the news that
    /// a call causes reach <see cref="GameSocket.ReceivedNotification"/> before its caller goes on.
    /// </summary>
    public async Task<string> CallAsync(GameSession session, string name, string payload)
    {
        if (_inDoubt == $"{name} {payload}")
            throw Failure(ApiResponseException.NoData); // the player tries once more, but the first try still stands
        var id = ++session.LastCall;
        var reply = await InTurnAsync(() => SendCallAsync(session, name, payload, id)); // back on the caller's thread
        Socket.Deliver(reply.Pushes);
        return reply.Payload;
    }

    /// <summary>
    /// One page of a player's stored objects, in its turn like an account. The cursor of the page leads to the next one.
    /// </summary>
    public Task<StoragePage> ListObjectsAsync(GameSession session, string collection, string userId, int limit, string? cursor = null)
    {
        var path = $"{ServerProtocol.Storage}{collection}?owner={userId}&limit={limit}&cursor={Uri.EscapeDataString(cursor ?? "")}";
        return InTurnAsync(async () =>
            Read<StoragePage>(await SendAsync(HttpMethod.Get, path, null, session).ConfigureAwait(false)));
    }

    public void Dispose()
    {
        _isClosed = true;
        Socket.Close();
        _http.Dispose();
    }

    private async Task<GameSession> LogInAsync(string kind, string proof, bool create)
    {
        var request = WireJson.WriteText(new LoginRequest(proof, create));
        try
        {
            var tokens = Read<SessionReply>(await SendAsync(HttpMethod.Post, ServerProtocol.Login + kind, request).ConfigureAwait(false));
            return GameSession.Restore(tokens.Auth, tokens.Refresh) ?? throw Failure(ApiResponseException.Unknown);
        }
        catch (GameClientException e) when (e.InnerException is ApiResponseException)
        {
            throw new GameClientException(e.Message); // the player is told the reason itself
        }
    }

    private async Task LinkAsync(GameSession session, string kind, string proof)
    {
        var reply = await SendAsync(HttpMethod.Post, ServerProtocol.Link + kind, proof, session);
        Socket.Deliver(Read<CallReply>(reply).Pushes);
    }

    private async Task<GameAccount> ReadAccountAtOnceAsync(GameSession session)
    {
        var reply = Read<AccountReply>(await SendAsync(HttpMethod.Get, ServerProtocol.Account, null, session).ConfigureAwait(false));
        session.LastCall = Math.Max(session.LastCall, reply.LastCall);
        return new GameAccount(new GameUser(reply.UserId, reply.UserName, reply.GoogleId, reply.CreateTime), reply.Wallet, reply.LastCall);
    }

    private async Task<CallReply> SendCallAsync(GameSession session, string name, string payload, long id)
    {
        var retries = _retries;
        try
        {
            return await InsistAsync(session, name, payload, id).ConfigureAwait(false);
        }
        catch (GameClientException e) when (e.Message == ServerProtocol.CallIdPassed && _retries == retries)
        {
            // Another run of the game plays in this session, too. The call was sent once and not done, so it may go again.
            await ReadAccountAtOnceAsync(session).ConfigureAwait(false);
            return await InsistAsync(session, name, payload, ++session.LastCall).ConfigureAwait(false);
        }
    }

    /// <summary>A call that may have been done has not failed: it goes again under its id until the server answers.</summary>
    private async Task<CallReply> InsistAsync(GameSession session, string name, string payload, long callId)
    {
        try
        {
            while (true)
            {
                try
                {
                    var reply = await SendAsync(HttpMethod.Post, ServerProtocol.Call + name, payload, session, callId)
                        .ConfigureAwait(false);
                    return Read<CallReply>(reply);
                }
                catch (GameClientException e) when (e.IsAnswerLost || (_inDoubt != null && e.IsFromElsewhere))
                {
                    _inDoubt = $"{name} {payload}";
                    Interlocked.Increment(ref _retries);
                    await Task.Delay(AskAgainAfter).ConfigureAwait(false);
                    if (_isClosed)
                        throw;
                }
            }
        }
        finally
        {
            _inDoubt = null;
        }
    }

    private async Task<T> InTurnAsync<T>(Func<Task<T>> work)
    {
        var before = _lastTurn;
        var turn = new TaskCompletionSource(TaskCreationOptions.RunContinuationsAsynchronously);
        _lastTurn = turn.Task;
        await before.ConfigureAwait(false);
        try
        {
            return await work().ConfigureAwait(false);
        }
        finally
        {
            turn.SetResult();
        }
    }

    private async Task<byte[]> SendAsync(HttpMethod method, string path, string? body, GameSession? session = null, long callId = 0)
    {
        var (status, reply) = await TrySeveralTimesAsync(method, path, body, session, callId).ConfigureAwait(false);
        if (status == HttpStatusCode.Unauthorized && session is not null)
        {
            await RefreshAsync(session).ConfigureAwait(false);
            (status, reply) = await TrySeveralTimesAsync(method, path, body, session, callId).ConfigureAwait(false);
        }

        if (status == HttpStatusCode.OK)
            return reply;
        if (status is HttpStatusCode.BadGateway or HttpStatusCode.ServiceUnavailable or HttpStatusCode.GatewayTimeout)
            throw Failure(ApiResponseException.NoData); // whoever stands before the server has lost it
        if (status == HttpStatusCode.Unauthorized)
            throw new GameClientException(ServerProtocol.SessionOver);

        throw new GameClientException(Read<Refusal>(reply).Message, new ApiResponseException(Encoding.UTF8.GetString(reply)));
    }

    private async Task<(HttpStatusCode Status, byte[] Reply)> TrySeveralTimesAsync(
        HttpMethod method, string path, string? body, GameSession? session, long callId)
    {
        var delay = RetryRules.BaseDelay;
        var mayHaveArrived = false;
        for (var tries = 0; ; tries++)
        {
            try
            {
                return await TryAsync(method, path, body, session, callId).ConfigureAwait(false);
            }
            catch (HttpRequestException e)
            {
                mayHaveArrived |= e.HttpRequestError is not (HttpRequestError.NameResolutionError or HttpRequestError.ConnectionError
                    or HttpRequestError.SecureConnectionError);
                if (tries >= RetryRules.MaxRetries)
                {
                    throw mayHaveArrived
                        ? Failure(ApiResponseException.NoData)
                        : new GameClientException(e.Message, new IOException(GameClientException.Unreachable, e));
                }

                Interlocked.Increment(ref _retries);
                await Task.Delay(delay).ConfigureAwait(false);
                delay = delay * 2 < LongestDelay ? delay * 2 : LongestDelay;
            }
            catch (ObjectDisposedException) // a new login has taken over
            {
                throw Failure(ApiResponseException.NoData);
            }
            catch (OperationCanceledException)
            {
                throw Failure(ApiResponseException.TimedOut);
            }
        }
    }

    private async Task<(HttpStatusCode Status, byte[] Reply)> TryAsync(
        HttpMethod method, string path, string? body, GameSession? session, long callId)
    {
        using var request = new HttpRequestMessage(method, path);
        if (body is not null)
            request.Content = new StringContent(body);
        if (session is not null)
            request.Headers.Authorization = new AuthenticationHeaderValue("Bearer", session.AuthToken);
        else
            request.Headers.Add(ServerProtocol.ClientKeyHeader, _serverKey);
        if (callId > 0)
            request.Headers.Add(ServerProtocol.CallIdHeader, callId.ToString());

        using var patience = new CancellationTokenSource(Timeout);
        Interlocked.Increment(ref _underWay);
        try
        {
            using var response = await _http.SendAsync(request, patience.Token).ConfigureAwait(false);
            return (response.StatusCode, await response.Content.ReadAsByteArrayAsync(patience.Token).ConfigureAwait(false));
        }
        finally
        {
            Interlocked.Decrement(ref _underWay);
        }
    }

    private static T Read<T>(byte[] reply)
    {
        try
        {
            return WireJson.Read<T>(reply);
        }
        catch (JsonException) // something else than our server answers there
        {
            throw Failure(ApiResponseException.Unknown);
        }
    }

    private static GameClientException Failure(string reason) => new(reason, new ApiResponseException(reason));
}
