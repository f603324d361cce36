using System.Text;
using System.Text.Json;
using Gloamfield.Server.Accounts;
using Microsoft.AspNetCore.Connections;
using Microsoft.AspNetCore.Http;
using Microsoft.Data.Sqlite;
using Microsoft.Extensions.DependencyInjection;
using Microsoft.Extensions.Logging;

namespace Gloamfield.Server.Http;

/// <summary>Reads what comes in with suspicion, and turns every failure into a refusal that the client understands.</summary>
public static class Edge
{
    private static readonly UTF8Encoding StrictUtf8 = new(false, throwOnInvalidBytes: true);

    public static async Task AnswerAsync(HttpContext context, Func<HttpContext, Task<Answer>> answer)
    {
        var result = await TryAsync(context, answer).ConfigureAwait(false);
        if (result == Answer.Sent)
            return;

        var (status, body) = result;
        context.Response.StatusCode = status;
        context.Response.ContentType = "application/json";
        context.Response.ContentLength = body.Length;
        await context.Response.Body.WriteAsync(body, context.RequestAborted).ConfigureAwait(false);
    }

    public static async Task<string> ReadTextAsync(HttpContext context)
    {
        var body = new MemoryStream();
        await context.Request.Body.CopyToAsync(body, context.RequestAborted).ConfigureAwait(false);
        return StrictUtf8.GetString(body.GetBuffer(), 0, (int)body.Length);
    }

    private static async Task<Answer> TryAsync(HttpContext context, Func<HttpContext, Task<Answer>> answer)
    {
        // A page in some browser has no business here, not even with the server inside the player's own game.
        if (context.Request.Headers.Origin.Count > 0)
            return Answer.Refuse(err.NotAllowed, nameof(err.NotAllowed), StatusCodes.Status403Forbidden);

        try
        {
            return await answer(context).ConfigureAwait(false);
        }
        catch (SessionOver over)
        {
            return Answer.Refuse(err.NotAllowed, over.Message, StatusCodes.Status401Unauthorized);
        }
        catch (CallRefused refusal)
        {
            return Answer.Refuse(refusal.Code, refusal.Message);
        }
        catch (BadHttpRequestException bad) // too large, or cut off
        {
            return Answer.Refuse(err.BadInput, nameof(err.BadInput), bad.StatusCode);
        }
        catch (Exception e) when (e is JsonException or DecoderFallbackException)
        {
            return Answer.Refuse(err.BadInput, nameof(err.BadInput));
        }
        catch (Exception e) when (e is ConnectionResetException || context.RequestAborted.IsCancellationRequested)
        {
            context.Abort(); // whoever has asked is gone
            return Answer.Sent;
        }
        catch (SqliteException e) // a full disk, say: the player is told, as he is of a call that fails
        {
            context.RequestServices.GetRequiredService<ILogger<Endpoints>>().LogError(e, "{Path} failed", context.Request.Path);
            return Answer.Refuse(err.SystemError, ServerProtocol.NotStored, StatusCodes.Status500InternalServerError);
        }
    }
}
