/*
 * Maps each route to a method that reads the request, hands the work to a service and returns an
 * Answer. Except for the public documents, requests run inside Edge.AnswerAsync, which writes that
 * Answer and turns exceptions into refusals, so the methods here throw CallRefused or SessionOver
 * instead of setting a status. Apart from login and refresh, they begin with Session, so a request
 * without a valid token ends before its body is read.
 */
using System.Globalization;
using Gloamfield.Server.Accounts;
using Gloamfield.Server.ClientStorage;
using Gloamfield.Server.Documents;
using Gloamfield.Server.Pushes;
using Gloamfield.Server.Storage;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.Routing;

namespace Gloamfield.Server.Http;

/// <summary>Every address of the server and what answers there.</summary>
public sealed class Endpoints(
    ServerOptions options, GameDatabase database, TokenSigner signer, Sessions sessions, AccountBook accounts,
    ObjectListing objects, CallGate gate, PushHub pushes, PublicDocuments documents, LoginLimits limits)
{
    private const long HighestCallId = 1L << 53;
    /// <summary>
    /// Used twice for a push socket: a ping goes out after 15 s, and a peer that leaves it
    /// unanswered for another 15 s is dropped.
    /// </summary>
    private static readonly TimeSpan SocketPatience = TimeSpan.FromSeconds(15);

    public void Map(IEndpointRouteBuilder routes)
    {
        Post(ServerProtocol.Login + "{kind}", LogInAsync);
        Post(ServerProtocol.Link + "{kind}", LinkAsync);
        Post(ServerProtocol.Refresh, RefreshAsync);
        Post(ServerProtocol.Logout, LogOutAsync);
        Get(ServerProtocol.Account, async context => Answer.Of(await accounts.ReadAsync(Session(context)).ConfigureAwait(false)));
        Get(ServerProtocol.Storage + "{collection}", ListObjectsAsync);
        Post(ServerProtocol.Call + "{name}", CallAsync);
        Get(ServerProtocol.Pushes, ServePushesAsync);
        // SendAsync writes the response itself, so these routes return no Answer and skip Edge
        // with its Origin check.
        foreach (var name in PublicDocuments.Names)
            routes.MapGet("/" + name, (RequestDelegate)(context => documents.SendAsync(name, context)));

        void Post(string route, Func<HttpContext, Task<Answer>> answer) =>
            routes.MapPost(route, (RequestDelegate)(context => Edge.AnswerAsync(context, answer)));

        void Get(string route, Func<HttpContext, Task<Answer>> answer) =>
            routes.MapGet(route, (RequestDelegate)(context => Edge.AnswerAsync(context, answer)));
    }

    private async Task<Answer> LogInAsync(HttpContext context)
    {
        var address = context.Connection.RemoteIpAddress;
        // Counted before the key and the body are looked at, so failed attempts use up the limit
        // too.
        limits.CountLogin(address);
        if (options.ClientKey.Length > 0 && context.Request.Headers[ServerProtocol.ClientKeyHeader] != options.ClientKey)
            throw new CallRefused(err.NotAllowed, "Client key not accepted");

        var request = WireJson.Read<LoginRequest>(await Edge.ReadTextAsync(context).ConfigureAwait(false));
        return Answer.Of(await accounts.LogInAsync(
            Route(context, "kind"), request, () => limits.CountNewAccount(address), context.RequestAborted).ConfigureAwait(false));
    }

    private async Task<Answer> LinkAsync(HttpContext context)
    {
        var session = Session(context);
        var proof = await Edge.ReadTextAsync(context).ConfigureAwait(false);
        await accounts.LinkAsync(session, Route(context, "kind"), proof, context.RequestAborted).ConfigureAwait(false);

        // The caller gets the news in the reply, the player's other connections by push. Both
        // happen only once LinkAsync has succeeded.
        List<Push> news = [new((int)GameNoticeCode.AccountUpdate, "{}")];
        pushes.SendToOthers(session, news);
        return Answer.Of(new CallReply("", news));
    }

    private async Task<Answer> RefreshAsync(HttpContext context)
    {
        var token = await Edge.ReadTextAsync(context).ConfigureAwait(false);
        return Answer.Of(await database.Run(db => sessions.Refresh(db, token)).ConfigureAwait(false));
    }

    private async Task<Answer> LogOutAsync(HttpContext context)
    {
        var session = Session(context);
        // The stored session is closed first: if the database fails, the exception leaves the push
        // connection open along with the session.
        await database.Run(db => sessions.Close(db, session)).ConfigureAwait(false);
        pushes.Close(session);
        return Answer.Of(new CallReply(""));
    }

    private async Task<Answer> ListObjectsAsync(HttpContext context)
    {
        var query = context.Request.Query;
        // A missing limit is refused like a malformed one, and the upper bound keeps the cast to
        // int from overflowing. A missing owner or cursor is passed on as empty text.
        var page = await objects.ReadAsync(Session(context), Route(context, "collection"), query["owner"].ToString(),
            (int)Number(query["limit"].ToString(), int.MaxValue), query["cursor"].ToString()).ConfigureAwait(false);
        return Answer.Of(page);
    }

    private async Task<Answer> CallAsync(HttpContext context)
    {
        var session = Session(context);
        var id = Number(context.Request.Headers[ServerProtocol.CallIdHeader].ToString(), HighestCallId);
        var payload = await Edge.ReadTextAsync(context).ConfigureAwait(false);
        return await gate.AnswerAsync(session, id, Route(context, "name"), payload).ConfigureAwait(false);
    }

    private async Task<Answer> ServePushesAsync(HttpContext context)
    {
        var session = Session(context);
        // Both checks must come before the socket is accepted, while a refusal can still be sent
        // as a plain HTTP answer.
        await database.Run(db => sessions.Require(db, session)).ConfigureAwait(false);
        if (!context.WebSockets.IsWebSocketRequest)
            throw new CallRefused(err.BadInput);

        await pushes.ServeAsync(session, () => context.WebSockets.AcceptWebSocketAsync(new WebSocketAcceptContext
        {
            KeepAliveInterval = SocketPatience,
            KeepAliveTimeout = SocketPatience,
        })).ConfigureAwait(false);
        // The socket has used up the response; this value keeps Edge from writing a status and
        // body after it.
        return Answer.Sent;
    }

    /// <summary>Who sends the request, as far as the token tells. The work itself asks whether the session still stands.</summary>
    private SessionToken Session(HttpContext context)
    {
        const string scheme = "Bearer ";
        var header = context.Request.Headers.Authorization.ToString();
        // The scheme must match in case, with one space after it. A missing header reads as empty
        // text and ends in SessionOver as well.
        return header.StartsWith(scheme, StringComparison.Ordinal) && signer.Verify(SessionToken.Auth, header[scheme.Length..]) is { } token
            ? token
            : throw new SessionOver();
    }

    /// <summary>
    /// The part must be a placeholder in the route's own template, or the result is null despite
    /// the return type.
    /// </summary>
    private static string Route(HttpContext context, string part) => (string)context.GetRouteValue(part)!;

    /// <summary>
    /// Takes plain digits from 1 up to the given highest. "12" gives 12, while "", "0", "+7", " 7"
    /// and anything too large for a long are refused.
    /// </summary>
    private static long Number(string text, long highest) =>
        long.TryParse(text, NumberStyles.None, CultureInfo.InvariantCulture, out var number) && number >= 1 && number <= highest
            ? number
            : throw new CallRefused(err.BadInput);
}
