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

    /// <summary>Announced until whoever runs the server has something to say. It waits for a click.</summary>
    private static readonly string Welcome = JsonSerializer.Serialize(new
    {
        Welcome = new
        {
            EN = "Welcome to Gloamfield!\n\nThe harvest woke up at dusk, and it is in a bad mood. "
                + "Keep moving, pick up what glitters, and come home stronger after every battle.",
            CN = "欢迎来到 Gloamfield！\n\n庄稼在黄昏醒来了，而且心情很差。不要停下，捡起发光的东西，每次战斗后都变得更强。",
            Version = (int[])[0, int.MaxValue],
            Type = 1,
        },
    });

    public async Task SendAsync(string name, HttpContext context)
    {
        context.Response.ContentType = "application/json";
        context.Response.Headers.CacheControl = "no-store";

        if (folder is not null && File.Exists(Path.Combine(folder, name)))
        {
            await context.Response.SendFileAsync(Path.Combine(folder, name), context.RequestAborted).ConfigureAwait(false);
            return;
        }

        var text = name.StartsWith("serverState", StringComparison.Ordinal) ? OwnState(context.Request) : Welcome;
        await context.Response.WriteAsync(text, context.RequestAborted).ConfigureAwait(false);
    }

    /// <summary>Sends players to this server, under the address that they have just reached it by.</summary>
    private static string OwnState(HttpRequest request) => JsonSerializer.Serialize(new
    {
        Here = new
        {
            Ip = request.Host.Host, Port = request.Host.Port ?? (request.IsHttps ? 443 : 80),
            Version = (int[])[0, int.MaxValue], MaintainEndTime = 0,
        },
    });
}
