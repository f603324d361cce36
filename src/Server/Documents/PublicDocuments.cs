using System.Text.Json;
using Microsoft.AspNetCore.Http;

namespace Gloamfield.Server.Documents;

/// <summary>
/// What the title screen fetches before anybody logs in: which server to play on and what there is to announce.
/// </summary>
public sealed class PublicDocuments(string? folder)
{
    /// <summary>The names that clients ask for. An iOS client has documents of its own.</summary>
    public static readonly string[] Names =
        ["serverState.json", "serverStateIos.json", "announcement.json", "announcementIos.json"];

    public async Task SendAsync(string name, HttpContext context)
    {
        context.Response.ContentType = "application/json";
        context.Response.Headers.CacheControl = "no-store";

        if (folder is not null && File.Exists(Path.Combine(folder, name)))
            await context.Response.SendFileAsync(Path.Combine(folder, name), context.RequestAborted).ConfigureAwait(false);
        else
            await context.Response.WriteAsync(name.StartsWith("serverState", StringComparison.Ordinal)
                ? OwnState(context.Request.Host)
                : "{}", context.RequestAborted).ConfigureAwait(false);
    }

    /// <summary>Sends players to this server, under the address that they have just reached it by.</summary>
    private static string OwnState(HostString host) => JsonSerializer.Serialize(new
    {
        Here = new { Ip = host.Host, Port = host.Port ?? 80, Version = (int[])[0, int.MaxValue], MaintainEndTime = 0 },
    });
}
